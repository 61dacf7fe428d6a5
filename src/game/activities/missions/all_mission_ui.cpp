#include "game/activities/missions/all_mission_ui.h"

#include "game/account/main_ui_controller.h"

namespace ZQ {

void AllMissionUI::InitDefaultUI() {
    const auto hub = MainUIController::instance;
    const bool showsAchievements = hub && hub->isNewAchievemetnAward() && !hub->isNewTaskAward();
    missionBtn->on(!showsAchievements);
    achievementBtn->on(showsAchievements);
    MissionRefresh();
    AchievementRefresh();
}

}  // namespace ZQ
