/*
 * A mission row on top of GoalCell, which calls back into OnGetAwardClick and LeadsTo for what
 * differs between missions and achievements.
 */
#pragma once
#include "game/activities/missions/goal_cell.h"
#include "game/activities/missions/mission_model.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

class MissionCell : public GoalCell {
public:
    static constexpr const char* MISSION_CELL = "MissionCell";

    void InitData(std::shared_ptr<const MissionModel::Task> data, const HoldHandler& onHold);

private:
    void OnGetAwardClick() override;
    // For these two places OnGoForwardClick returns early and the window stays open.
    bool LeadsTo(EnterBtnType place) const override {
        return place != EnterBtnType::ShopButton && place != EnterBtnType::aristocratBtn;
    }

    engine::Ref<engine::Label> taskName, taskDesc;
    engine::Ref<engine::Sprite> taskIcon;
    // Shared with the model, so the task stays valid after a new list replaces it.
    std::shared_ptr<const MissionModel::Task> _data;

    BOOST_DESCRIBE_CLASS(MissionCell, (GoalCell), (), (), (taskName, taskDesc, taskIcon))
};

}  // namespace ZQ
