#pragma once
#include "game/activities/missions/goal_list.h"
#include "game/activities/missions/goal_window.h"

namespace ZQ {

// The missions alone.
class MissionUI : public GoalWindow {
public:
    static constexpr const char* UI_NAME = "MissionListPanel";

    void Refresh() { list->ShowMissions(TellIn(missionInfoObj)); }

private:
    engine::Ref<GoalList> list;

    BOOST_DESCRIBE_CLASS(MissionUI, (GoalWindow), (), (), (list))
};

}  // namespace ZQ
