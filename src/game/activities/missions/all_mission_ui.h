#pragma once
#include "game/activities/missions/goal_list.h"
#include "game/activities/missions/goal_window.h"

namespace ZQ {

// Missions and achievements on two tabs.
class AllMissionUI : public GoalWindow {
public:
    static constexpr const char* UI_NAME = "MissionPanel";

    void MissionRefresh() { missionList->ShowMissions(TellIn(missionInfoObj)); }
    void AchievementRefresh() { achievementList->ShowAchievements(TellIn(missionInfoObj)); }
    void InitDefaultUI();  // the missions, unless only an achievement waits to be claimed

protected:
    void Enabled() override { InitDefaultUI(); }

private:
    engine::Ref<engine::Toggle> missionBtn, achievementBtn;
    engine::Ref<GoalList> missionList, achievementList;

    BOOST_DESCRIBE_CLASS(AllMissionUI, (GoalWindow), (), (), (missionBtn, achievementBtn, missionList, achievementList))
};

}  // namespace ZQ
