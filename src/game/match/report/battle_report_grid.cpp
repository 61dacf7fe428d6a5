/*
 * Spawns a pooled cell for each card of a side and orders the cells by one of their whole numbers.
 * SortBy stores column and direction before Reposition, because Sort is handed only the cells and
 * reads both from the fields.
 */
#include "game/match/report/battle_report_grid.h"

#include <algorithm>

#include "base/text.h"
#include "battle/match/player_report.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/tools.h"

namespace ZQ {

void BattleReportGrid::Fill(const PlayerReport* report, const char* cellName) {
    if (report) {
        for (const CharacterReport& card : report->characterReports()) {
            if (!SDCard::GetElement(card.cardID())) continue;
            engine::Node* cell = PoolMgr::instance->Spawn(Str(Constant::BATTLE_UI_PATH, cellName), Constant::UI_POOL);
            if (!cell) continue;
            Tools::SetParentAndReposition(cell, node());
            cell->Get<BattleReportCharacterInfoCell>()->Init(*report, card);
        }
    }
    // This goes by the cells really present, so the note also appears when there is no report or
    // each card was skipped.
    emptyNote->active(node()->children().empty());
}

void BattleReportGrid::SortBy(Column column, bool isIncreasing) {
    _column = column;
    _isIncreasing = isIncreasing;
    Reposition();
    if (auto* list = node()->Above<engine::ScrollView>()) list->ToStart();
}

void BattleReportGrid::Sort(std::vector<engine::Node*>& cells) const {
    // Negation turns the ascending sort round: 30 and 10 become -30 and -10, so 30 comes first.
    // Equal values keep their order.
    std::ranges::stable_sort(cells, {}, [this](const engine::Node* cell) {
        const int value = cell->Get<BattleReportCharacterInfoCell>()->*_column;
        return _isIncreasing ? value : -value;
    });
}

}  // namespace ZQ
