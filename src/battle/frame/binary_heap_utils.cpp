/*
 * Keeps the cells in a flat array as a binary heap ordered by ff, so the front is the smallest.
 * Both operations move a hole along one path and write the travelling cell once, at the end.
 */
#include "battle/frame/binary_heap_utils.h"

namespace ZQ {

// The children of position p stand at 2p + 1 and 2p + 2.

void BinaryHeapUtils::InsertNode(AStarNode* data) {
    std::size_t hole = _nodes.size();
    _nodes.push_back(data);
    while (hole > 0) {
        const std::size_t parent = (hole - 1) / 2;
        if (data->ff > _nodes[parent]->ff) break;
        _nodes[hole] = _nodes[parent];
        hole = parent;
    }
    _nodes[hole] = data;
}

AStarNode* BinaryHeapUtils::PopNode() {
    AStarNode* const first = _nodes.front();
    AStarNode* const last = _nodes.back();
    _nodes.pop_back();
    if (_nodes.empty()) return first;
    std::size_t hole = 0;
    for (std::size_t child = 1; child < _nodes.size(); child = 2 * hole + 1) {
        // Of two equal children the left one rises, as the right one is taken only if smaller.
        if (child + 1 < _nodes.size() && _nodes[child + 1]->ff < _nodes[child]->ff) ++child;
        if (_nodes[child]->ff >= last->ff) break;
        _nodes[hole] = _nodes[child];
        hole = child;
    }
    _nodes[hole] = last;
    return first;
}

}  // namespace ZQ
