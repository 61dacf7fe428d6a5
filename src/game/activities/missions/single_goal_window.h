#pragma once
#include <utility>

#include "game/activities/missions/goal_window.h"

namespace ZQ {

// Base of the two windows that have one list.
class SingleGoalWindow : public GoalWindow {
public:
    virtual void Refresh() = 0;
    bool isShow() const { return running(); }
    void SetNeedRefresh() { _needRefresh = true; }

protected:
    void Enabled() override {
        if (std::exchange(_needRefresh, false)) Refresh();
    }
    GoalList list() { return {*grid, *scrollView, *emptyNote, _cellList}; }

private:
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Node> emptyNote;
    GoalCells _cellList;
    bool _needRefresh = true;

    BOOST_DESCRIBE_CLASS(SingleGoalWindow, (GoalWindow), (), (), (grid, scrollView, emptyNote))
};

}  // namespace ZQ
