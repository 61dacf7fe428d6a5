#pragma once
#include <memory>
#include <vector>

#include "battle/frame/a_star_node.h"

namespace ZQ {

// A found path. Copies count down on their own but share one list of nodes, into which the next search writes: a unit
// whose search fails goes on along what is there.
struct TargetPath {
    int pathLen = 0;
    std::shared_ptr<std::vector<AStarNode*>> path = std::make_shared<std::vector<AStarNode*>>();  // start comes last
    bool isMoveToProtal = false;

    void Init() { *this = {}; }
    AStarNode* GetNextNode() { return pathLen < 1 ? nullptr : (*path)[--pathLen]; }
    AStarNode* GetNode(int index) const { return index < 0 || index >= pathLen ? nullptr : (*path)[index]; }
};

}  // namespace ZQ
