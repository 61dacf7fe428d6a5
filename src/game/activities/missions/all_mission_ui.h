/*
 * Declares a window whose two tabs each have a toggle, a list, a grid, a scroll view, a note for
 * the empty case and their own cells. InitDefaultUI picks the tab at each opening, while the
 * refresh methods leave that choice alone.
 */
#pragma once
#include "game/activities/missions/goal_window.h"

namespace ZQ {

// Missions and achievements on two tabs.
class AllMissionUI : public GoalWindow {
public:
    static constexpr const char* UI_NAME = "MissionPanel";

    void MissionRefresh();
    void AchievementRefresh();
    void InitDefaultUI();  // the missions, unless only an achievement waits to be claimed

protected:
    void Created() override;

private:
    void ShowMissionList();
    void ShowAchievementList();
    void HideMissonList() { missionList->active(false); }
    void HideAchievementList() { achievementList->active(false); }

    engine::Ref<engine::Toggle> missionBtn, achievementBtn;
    engine::Ref<engine::Node> missionList, achievementList, noMissionObj, noAchieveObj;
    engine::Ref<engine::Grid> missionGrid, achievementGrid;
    engine::Ref<engine::ScrollView> missionScrollView, achievementScrollView;
    // Kept apart, so that refreshing one tab does not touch the other's cells.
    GoalCells _missonCellList, _achievementCellList;

    BOOST_DESCRIBE_CLASS(AllMissionUI, (GoalWindow), (), (),
                         (missionBtn, achievementBtn, missionList, achievementList, noMissionObj, noAchieveObj,
                          missionGrid, achievementGrid, missionScrollView, achievementScrollView))
};

}  // namespace ZQ
