/*
 * A one-list window filled from the mission model at each refresh; holding an award in a row
 * reports through MissionController back to OnShowTaskInfo, which shows or hides its details.
 */
#pragma once
#include "game/activities/missions/mission_controller.h"
#include "game/activities/missions/single_goal_window.h"

namespace ZQ {

// The missions alone.
class MissionUI : public SingleGoalWindow {
public:
    static constexpr const char* UI_NAME = "MissionListPanel";

    void RefreshUI() override { list().ShowMissions(TellThrough(&MissionController::OnShowAwardInfo)); }
    void OnShowTaskInfo(BattlePressedBtns* btn, bool visible) { OnShowInfo(btn, visible); }

private:
    BOOST_DESCRIBE_CLASS(MissionUI, (SingleGoalWindow), (), (), ())
};

}  // namespace ZQ
