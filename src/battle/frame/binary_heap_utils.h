#pragma once
#include <vector>

#include "battle/frame/a_star_node.h"

namespace ZQ {

// The cells that a search has still to look at, smallest score first. Which of equal ones comes first is part of the
// rules.
class BinaryHeapUtils {
public:
    explicit BinaryHeapUtils(int cacheSize) { _nodes.reserve(cacheSize); }

    void InsertNode(AStarNode* data);  // rises above a parent of equal score
    AStarNode* PopNode();              // never of an empty heap; sinks only below a smaller score
    void Reset() { _nodes.clear(); }
    bool empty() const { return _nodes.empty(); }

private:
    std::vector<AStarNode*> _nodes;
};

}  // namespace ZQ
