// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/binary_heap_utils.h"

namespace ZQ {

void BinaryHeapUtils::InsertNode(AStarNode* data) {}

AStarNode* BinaryHeapUtils::PopNode() { return {}; }

}  // namespace ZQ
