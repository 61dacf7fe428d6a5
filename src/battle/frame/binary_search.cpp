// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/binary_search.h"

namespace ZQ {

AStarNode* BinarySearch::SearchWithSize(AStarNode* start, AStarNode* end, int nowCheckNum, int sourceCapacity,
                                        int targetCapcaity, FixedNum distance) {
    return {};
}

void BinarySearch::UpdateNode(AStarNode* node, int nowCheckNum, AStarNode* currentNode, AStarNode* end, FixedNum cost) {
}

}  // namespace ZQ
