/*
 * Switches between the list of missions and that of achievements. A list without cells is filled
 * when its tab is shown; later changes come through the two refresh methods, which also work on
 * the list that is hidden.
 */
#include "game/activities/missions/all_mission_ui.h"

#include "game/account/main_ui_controller.h"
#include "game/activities/missions/allmission_controller.h"

namespace ZQ {

void AllMissionUI::Created() {
    GoalWindow::Created();
    missionBtn->changed.Add(this, [this] {
        // The event comes without the new state, so the toggle is asked; one that went off must
        // not bring its list back.
        if (missionBtn->on()) ShowMissionList();
    });
    achievementBtn->changed.Add(this, [this] {
        if (achievementBtn->on()) ShowAchievementList();
    });
}

void AllMissionUI::InitDefaultUI() {
    const auto hub = MainUIController::instance;
    const bool showsAchievements = hub && hub->isNewAchievemetnAward() && !hub->isNewTaskAward();
    missionBtn->on(!showsAchievements);
    achievementBtn->on(showsAchievements);
    // Called directly too, because a toggle that already had the right state has no change to
    // report.
    if (showsAchievements)
        ShowAchievementList();
    else
        ShowMissionList();
}

void AllMissionUI::ShowMissionList() {
    HideAchievementList();
    missionList->active(true);
    // A list that is truly empty has no cells either, so it is refreshed each time its tab is
    // shown.
    if (_missonCellList.empty()) MissionRefresh();
    missionScrollView->ToStart();
}

void AllMissionUI::ShowAchievementList() {
    HideMissonList();
    achievementList->active(true);
    if (_achievementCellList.empty()) AchievementRefresh();
    achievementScrollView->ToStart();
}

void AllMissionUI::MissionRefresh() {
    const GoalList list{*missionGrid, *noMissionObj, _missonCellList};
    list.ShowMissions(TellThrough(&AllmissionController::OnShowMissionAwardInfo));
}

void AllMissionUI::AchievementRefresh() {
    const GoalList list{*achievementGrid, *noAchieveObj, _achievementCellList};
    list.ShowAchievements(TellThrough(&AllmissionController::OnShowAchieveAwardInfo));
}

}  // namespace ZQ
