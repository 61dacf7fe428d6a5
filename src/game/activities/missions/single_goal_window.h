#pragma once
#include "game/activities/missions/goal_window.h"

namespace ZQ {

// Base of the two windows that have one list.
class SingleGoalWindow : public GoalWindow {
protected:
    void Created() override {
        GoalWindow::Created();
        RefreshUI();
    }
    GoalList list() { return {*grid, *emptyNote, _cellList}; }

private:
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::Node> emptyNote;
    GoalCells _cellList;

    BOOST_DESCRIBE_CLASS(SingleGoalWindow, (GoalWindow), (), (), (grid, emptyNote))
};

}  // namespace ZQ
