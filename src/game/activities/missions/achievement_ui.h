#pragma once
#include "game/activities/missions/goal_list.h"
#include "game/activities/missions/goal_window.h"

namespace ZQ {

// The achievements alone.
class AchievementUI : public GoalWindow {
public:
    static constexpr const char* UI_NAME = "AchievementPanel";

    void Refresh() { list->ShowAchievements(TellIn(missionInfoObj)); }

private:
    engine::Ref<GoalList> list;

    BOOST_DESCRIBE_CLASS(AchievementUI, (GoalWindow), (), (), (list))
};

}  // namespace ZQ
