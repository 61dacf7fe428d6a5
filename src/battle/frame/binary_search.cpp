/*
 * Searches the grid from start toward end, going on each time from the queued cell with the lowest
 * score. SearchWithSize tries eight steps from the current cell, UpdateNode records cost, score
 * and parent of new cells and queues them, and the heap gives the next. These records live in the
 * shared AStarNodes, so two searches over one map must not overlap; the way is read back over
 * parentNode.
 */
#include "battle/frame/binary_search.h"

#include "battle/frame/a_star_util.h"

namespace ZQ {

namespace {

constexpr int MAX_DEPTH = 300;
// With a way of 10 and an estimate of 5 the score is 0.6 * 10 + 0.4 * 5 = 8.
constexpr FixedNum WEIGHT{60, FixedNumRatio::Percentage};  // of the way so far; the rest is that of the estimate

// The straight line between two cells, in world units.
FixedNum HeuristicF(const AStarNode* start, const AStarNode* end) {
    const int dx = start->x - end->x, dy = start->y - end->y;
    return FixedNum::Sqrt(dx * dx + dy * dy) * AStarUtil::GRID_DIAMETER;
}

}  // namespace

AStarNode* BinarySearch::SearchWithSize(AStarNode* start, AStarNode* end, int nowCheckNum, int sourceCapacity,
                                        int targetCapcaity, FixedNum distance) {
    static const FixedNum straight = AStarUtil::GRID_DIAMETER;
    static const FixedNum diagonal = FixedNum::Sqrt(2) * AStarUtil::GRID_DIAMETER;
    static const struct {
        bool (*canStep)(int size, const AStarNode* leftTop);
        int x, y;
        FixedNum cost;
    } directions[] = {
        // In this order: the first way found to a cell stays.
        {AStarUtil::CheckLeft, 0, -1, straight},     {AStarUtil::CheckRight, 0, 1, straight},
        {AStarUtil::CheckUp, -1, 0, straight},       {AStarUtil::CheckDown, 1, 0, straight},
        {AStarUtil::CheckLeftUp, -1, -1, diagonal},  {AStarUtil::CheckRightUp, -1, 1, diagonal},
        {AStarUtil::CheckLeftDown, 1, -1, diagonal}, {AStarUtil::CheckRightDown, 1, 1, diagonal},
    };

    if (start == end) return end;
    AStarNode* closest = nullptr;
    FixedNum closestDistance;
    _binaryHeapUtil.Reset();
    // parentNode of the start stays as it was, so a walk back along the way has to stop at the
    // start itself.
    start->gg = 0;
    AStarNode* current = start;
    for (int depth = 1; depth < MAX_DEPTH; ++depth) {
        for (const auto& direction : directions) {
            if (!direction.canStep(sourceCapacity, current)) continue;
            AStarNode* const next = AStarUtil::GetAStarNode(current->x + direction.x, current->y + direction.y);
            if (!next) continue;  // a unit without size may step over the edge
            UpdateNode(next, nowCheckNum, current, end, direction.cost);
            if (AStarUtil::CheckNodeNearEndByDistance(next, end, sourceCapacity, targetCapcaity, distance)) return next;
        }
        // closest is still null if the heap is empty after the start's own steps.
        if (_binaryHeapUtil.empty()) return closest;
        // Search 10 marks queued cells 10 and this one 11; both count as known until search 12
        // finds them lower.
        current->searchPathCheckNum = nowCheckNum + 1;
        const FixedNum currentDistance = HeuristicF(current, end);
        // The start is the first candidate, and of equally near cells the earlier one stays.
        if (!closest || closestDistance > currentDistance) {
            closest = current;
            closestDistance = currentDistance;
        }
        current = _binaryHeapUtil.PopNode();
        if (current == end) return end;
    }
    return closest;
}

void BinarySearch::UpdateNode(AStarNode* node, int nowCheckNum, AStarNode* currentNode, AStarNode* end, FixedNum cost) {
    if (node->searchPathCheckNum >= nowCheckNum) return;  // known to this search, which never improves a way
    node->gg = currentNode->gg + cost;
    node->ff = WEIGHT * node->gg + (1 - WEIGHT) * HeuristicF(node, end);
    node->parentNode = currentNode;
    node->searchPathCheckNum = nowCheckNum;
    // Last, because the heap orders by ff, which in turn needs gg.
    _binaryHeapUtil.InsertNode(node);
}

}  // namespace ZQ
