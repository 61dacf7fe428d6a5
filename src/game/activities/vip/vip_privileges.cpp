/*
 * Writes a grade's limits into labels and its awards into a grid of reusable cells. ShowPrivileges
 * fills the texts and passes the weekly awards to ShowAwards, which also serves other grids, as
 * the caller brings the grid and its cell list.
 */
#include "game/activities/vip/vip_privileges.h"

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/activities.h"
#include "data/tables/rewards.h"
#include "game/core/assets/zq_loader.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/show_award.h"

namespace ZQ {

void VipPrivileges::ShowPrivileges(const SDVipExp& grade, engine::Label& towerLabel, const HoldHandler& onHold) {
    const auto show = [](engine::Label* label, const char* textID, int count) {
        label->text(Format(IDSHelper::GetText(textID), count));
    };
    show(timekeysCnt, Constant::IDS_VIP_TIME_KEYS_CNT, grade.DailyMaxKeysCount);
    show(&towerLabel, Constant::IDS_VIP_TOWER_CNT, grade.TowerMaxCount);
    show(tavernNormalCnt, Constant::IDS_VIP_TAVERN_NORMAL_CNT, grade.NormalTavernCount);
    show(tavernRareCnt, Constant::IDS_VIP_TAVERN_RARE_CNT, grade.RareTavernCount);
    ShowAwards(grade.WeekAward, *awardGrid, weekAwardCellList, onHold);
}

void VipPrivileges::ShowAwards(const std::vector<int>& awardIDs, engine::Grid& grid, AwardCells& cells,
                               const HoldHandler& onHold) {
    // The list only grows, so turning pages reuses cells. The hold handler is attached when a cell
    // is made; a later call's handler reaches new cells only.
    while (cells.size() < awardIDs.size()) {
        engine::Node* made =
            ZQLoader::Instantiate(Str(Constant::UI_ARISTOCRAT_GRADE_PATH, WeekAwardCellPath), grid.node());
        if (!made) return;
        cells.emplace_back(made->Get<AwardCell>());
        SetHoldHandler(made, onHold);
    }
    // With 5 cells and 3 ids, cells 3 and 4 are hidden. An id without a row in SDAward hides its
    // cell too.
    for (std::size_t i = 0; i < cells.size(); ++i) {
        const SDAward* award = i < awardIDs.size() ? SDAward::GetElement(Str(awardIDs[i])) : nullptr;
        cells[i]->node()->active(award != nullptr);
        if (award) cells[i]->Init(*ShowAward::Of(*award));
    }
    grid.Reposition();
}

}  // namespace ZQ
