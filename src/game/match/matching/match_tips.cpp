/*
 * Shows a row of tip pictures that the player can leaf through in both directions. Pictures are
 * made only when the player moves past either end of the row; once no more can be made, the row
 * goes round in a circle. _index is the picture on show, and Disabled empties the row.
 */
#include "game/match/matching/match_tips.h"

#include "base/convert_helper.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "game/core/assets/zq_loader.h"
#include "game/match/matching/match_tips_cell.h"

namespace ZQ {

void MatchTips::Started() {
    _maxMatchTipCellCnt = ConvertHelper::ConvertToInt(SDConstant::GetValue("maxMatchTipCellCnt"));
}

void MatchTips::Enabled() {
    for (int number = 1; number <= _maxMatchTipCellCnt; ++number) _tipsPicNames.push_back(Str("TipsPic_", number));
    _index = 0;
    if (MatchTipsCell* first = CreateCell()) {
        _matchTips.push_back(first);
        ShowHint();
    }
}

void MatchTips::Disabled() {
    for (const auto& cell : std::exchange(_matchTips, {}))
        if (cell) ZQLoader::DestroyGameObject(cell->node());
    _tipsPicNames.clear();
}

MatchTipsCell* MatchTips::CreateCell() {
    if (_tipsPicNames.empty() || count() >= _maxMatchTipCellCacheCnt) return nullptr;
    const auto chosen = _tipsPicNames.begin() + engine::RandomInt(0, static_cast<int>(_tipsPicNames.size()));
    const std::string path = Str(Constant::UI_MATCH_PATH, *chosen);
    // A name is used up when drawn, so no picture appears twice until Enabled fills the list
    // again.
    _tipsPicNames.erase(chosen);
    const engine::Node* picture = ZQLoader::Instantiate(path, node()->Below<engine::ScrollView>(true)->node());
    return picture ? picture->Get<MatchTipsCell>() : nullptr;
}

// Accepts one click a second at most. Refusing an empty row also keeps the callers from dividing
// by a count of zero.
bool MatchTips::TakeClick() {
    if (_matchTips.empty() || engine::Time().now - _lastClickTime < 1) return false;
    _lastClickTime = engine::Time().now;
    return true;
}

void MatchTips::GetNext() {
    if (!TakeClick()) return;
    if (MatchTipsCell* made = _index + 1 == count() ? CreateCell() : nullptr) _matchTips.push_back(made);
    // On the last of 5 pictures, a new one gives (4 + 1) % 6 = 5; without one, (4 + 1) % 5 = 0
    // leads back to the first.
    RollTo((_index + 1) % count(), 1, "rollleft");
}

void MatchTips::GetPrevious() {
    if (!TakeClick()) return;
    if (MatchTipsCell* made = _index == 0 ? CreateCell() : nullptr) {
        _matchTips.insert(_matchTips.begin(), made);
        // The insertion has moved the shown picture up by one, and _index must follow it.
        ++_index;
    }
    // Adding count() keeps the value from going negative: from 0 of 5 it leads to 4.
    RollTo((_index + count() - 1) % count(), -1, "rollright");
}

void MatchTips::RollTo(int index, int side, const std::string& clip) {
    // With a single picture the target is the one on show; nothing rolls, only the hint is drawn
    // anew.
    if (index != _index) {
        _matchTips[_index]->Roll(0, clip);
        _matchTips[index]->Roll(static_cast<float>(side * _matchTips[index]->width()), clip);
        _index = index;
    }
    ShowHint();
}

void MatchTips::ShowHint() {
    const std::vector<std::string>& hints = _matchTips[_index]->tipsInBottom;
    if (!hints.empty()) tip->text(IDSHelper::GetText(hints[engine::RandomInt(0, static_cast<int>(hints.size()))]));
}

}  // namespace ZQ
