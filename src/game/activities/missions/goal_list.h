#pragma once
#include <string>
#include <vector>

#include "engine/lists.h"
#include "engine/node.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

class GoalCell;

// A list of today's missions or of the achievements, in whichever window. Its cells are used again in their order.
class GoalList : public engine::Component {
public:
    void ShowMissions(const HoldHandler& onHold);
    void ShowAchievements(const HoldHandler& onHold);

protected:
    void Enabled() override { scrollView->ToStart(); }

private:
    template <class Cell, class Records>
    void Show(const Records& records, const std::string& cellPath, const HoldHandler& onHold);

    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Node> emptyNote;
    std::vector<engine::Ref<GoalCell>> _cellList;

    BOOST_DESCRIBE_CLASS(GoalList, (), (), (), (grid, scrollView, emptyNote))
};

}  // namespace ZQ
