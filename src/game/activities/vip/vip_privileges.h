#pragma once
#include <vector>

#include "engine/lists.h"
#include "engine/node.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

class AwardCell;
struct SDVipExp;

// What every window of the VIP grade tells about one grade: its limits and its weekly award.
struct VipPrivileges {
    static constexpr const char* WeekAwardCellPath = "GradeAwardCell";
    using AwardCells = std::vector<engine::Ref<AwardCell>>;

    engine::Ref<engine::Label> timekeysCnt, tavernNormalCnt, tavernRareCnt;
    engine::Ref<engine::Grid> awardGrid;
    AwardCells weekAwardCellList;

    void ShowPrivileges(const SDVipExp& grade, engine::Label& towerLabel, const HoldHandler& onHold);
    // One cell for each row of SDAward; cells are made as they are needed, and hidden when they are not.
    static void ShowAwards(const std::vector<int>& awardIDs, engine::Grid& grid, AwardCells& cells,
                           const HoldHandler& onHold);
};
BOOST_DESCRIBE_STRUCT(VipPrivileges, (), (timekeysCnt, tavernNormalCnt, tavernRareCnt, awardGrid))

}  // namespace ZQ
