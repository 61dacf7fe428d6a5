#pragma once
#include "battle/frame/a_star_node.h"
#include "battle/frame/battle_memory.h"

namespace ZQ {

// A found path. Copies count down on their own but share one list of nodes, into which the next search writes: a unit
// whose search fails goes on along what is there.
struct TargetPath {
    using Nodes = BattleList<AStarNode*>;

    int pathLen = 0;
    std::shared_ptr<Nodes> path = MakeInBattle<Nodes>();  // the start comes last

    AStarNode* GetNode(int index) const { return index < 0 || index >= pathLen ? nullptr : (*path)[index]; }
    AStarNode* GetNextNode() { return pathLen < 1 ? nullptr : (*path)[--pathLen]; }
};

}  // namespace ZQ
