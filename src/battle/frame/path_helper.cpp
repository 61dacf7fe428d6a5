#include "battle/frame/path_helper.h"

#include "battle/frame/portal_node_helper.h"

namespace ZQ {

AStarNode* PathHelper::GetAstarNode(const FixedVector3& pos) {
    // Both truncate toward zero, so row 0 and column 0 reach half a cell further out.
    const int row = ((-pos.z + AStarUtil::GRID_RADIUS) * AStarUtil::GRID_NUMER_PER_MENTER).NormalizeToInt();
    const int column = ((pos.x + AStarUtil::GRID_RADIUS) * AStarUtil::GRID_NUMER_PER_MENTER).NormalizeToInt();
    return AStarUtil::GetAStarNode(row, column);
}

void PathHelper::SetPortalNode(TeamNum teamNum, AStarNode* node) {
    PortalNodeHelper::instance->InitPortral(teamNum, node);
}

}  // namespace ZQ
