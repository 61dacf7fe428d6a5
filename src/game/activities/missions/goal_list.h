#pragma once
#include <vector>

#include "engine/lists.h"
#include "engine/node.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

class GoalCell;
using GoalCells = std::vector<engine::Ref<GoalCell>>;

// The parts of a window that list today's missions or the achievements. The cells are used again in their order.
struct GoalList {
    engine::Grid& grid;
    engine::Node& emptyNote;
    GoalCells& cells;

    void ShowMissions(const HoldHandler& onHold) const;
    void ShowAchievements(const HoldHandler& onHold) const;
};

}  // namespace ZQ
