#pragma once
#include "base/fixed_vector3.h"
#include "battle/frame/a_star_util.h"

namespace ZQ {

enum class TeamNum;

// Between world positions and cells.
class PathHelper {
public:
    static AStarNode* GetAstarNode(const FixedVector3& pos);  // none outside the map
    static FixedVector3 GetAstarNodePos(const AStarNode* node) {
        return {node->y * AStarUtil::GRID_DIAMETER, 0, -node->x * AStarUtil::GRID_DIAMETER};
    }
    static bool CheckPosWalkable(const FixedVector3& pos, int capacity) {  // the block from there is free
        return AStarUtil::CheckNodeWalkable(GetAstarNode(pos), capacity);
    }
    static void SetPortalNode(TeamNum teamNum, AStarNode* node);
};

}  // namespace ZQ
