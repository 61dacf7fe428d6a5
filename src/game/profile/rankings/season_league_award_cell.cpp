/*
 * Shows one tier of the season's awards: its name, the least points it needs and a cell for each
 * award. Holding an award goes through the ranking controller to the award window.
 */
#include "game/profile/rankings/season_league_award_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/profile/ranking_controller.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/dan_cell.h"

namespace ZQ {

void SeasonLeagueAwardCell::Init(const LeagueList& tier) {
    // Negated so that an ascending index puts higher tiers first: -2000 comes before -1500.
    index = -static_cast<long long>(tier.leagueIntegral);
    nameLabel->text(IDSHelper::GetText(tier.name));
    minScoreLabel->text(Str(tier.leagueIntegral, "+"));
    _awardCellList.Clear();
    for (const Protocol::Award& award : tier.awardList) {
        DanCell* cell = _awardCellList.Add(Str(Constant::UI_DANCELL_PATH, DanCell::DAN_CELL_NAME), awardGrid->node());
        if (!cell) continue;
        cell->InitSeasonLeagueAward(award, tier.boxGrade);
        SetHoldHandler(cell->node(), [](BattlePressedBtns* held, bool isVisible) {
            // Looked up when the hold happens, as the controller may be gone by then.
            if (const auto rankings = RankingController::instance) rankings->ShowSeasonLeagueAwardInfo(held, isVisible);
        });
    }
    awardGrid->Reposition();
}

}  // namespace ZQ
