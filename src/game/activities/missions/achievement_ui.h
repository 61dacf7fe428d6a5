/*
 * A window with a single list, drawn anew on each refresh. Its cells report a held award to
 * AchievementController, which leads back to OnShowAchieveInfo here.
 */
#pragma once
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/single_goal_window.h"

namespace ZQ {

// The achievements alone.
class AchievementUI : public SingleGoalWindow {
public:
    static constexpr const char* UI_NAME = "AchievementPanel";

    void RefreshUI() override { list().ShowAchievements(TellThrough(&AchievementController::OnShowAwardInfo)); }
    void OnShowAchieveInfo(BattlePressedBtns* btn, bool visible) { OnShowInfo(btn, visible); }

private:
    BOOST_DESCRIBE_CLASS(AchievementUI, (SingleGoalWindow), (), (), ())
};

}  // namespace ZQ
