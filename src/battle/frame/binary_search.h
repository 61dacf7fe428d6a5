#pragma once
#include "battle/frame/binary_heap_utils.h"

namespace ZQ {

// Finds a way for a unit's block over the map.
class BinarySearch {
public:
    BinarySearch(int row, int col) : _binaryHeapUtil(row * col / 2) {}

    // The goal, or a cell that is near enough, or the closest one of all that can be reached, of 299 at most; none for
    // a unit that is walled in. `nowCheckNum` is higher by 2 in each search.
    AStarNode* SearchWithSize(AStarNode* start, AStarNode* end, int nowCheckNum, int sourceCapacity, int targetCapcaity,
                              FixedNum distance);

private:
    void UpdateNode(AStarNode* node, int nowCheckNum, AStarNode* currentNode, AStarNode* end, FixedNum cost);

    BinaryHeapUtils _binaryHeapUtil;
};

}  // namespace ZQ
