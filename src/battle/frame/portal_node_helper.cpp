/*
 * Keeps at most one portal per side and judges whether a unit has got there. InitPortral has to
 * run for a side before its position is asked for.
 */
#include "battle/frame/portal_node_helper.h"

#include <algorithm>

#include "base/log.h"
#include "battle/frame/path_helper.h"
#include "battle/units/team.h"

namespace ZQ {

void PortalNodeHelper::InitPortral(TeamNum teamNum, AStarNode* node) {
    if (GetPortalNode(teamNum)) {
        EngineLog("The map has two portals for side ", static_cast<int>(teamNum), ": the first counts");
        return;
    }
    _portralNodeList.emplace_back(teamNum, node);
}

PortalNode* PortalNodeHelper::GetPortalNode(TeamNum teamNum) {
    const auto found = std::ranges::find(_portralNodeList, teamNum, &PortalNode::teamNum);
    return found != _portralNodeList.end() ? &*found : nullptr;
}

FixedVector3 PortalNodeHelper::GetProtalNodePos(TeamNum teamNum) {
    return PathHelper::GetAstarNodePos(GetPortalNode(teamNum)->node());
}

bool PortalNodeHelper::CheckIfArrivalPortal(const PortalNode* portalNode, const AStarNode* curNode) {
    if (!portalNode || !curNode) return false;
    // Passing the column counts too: with the right portal in column 20, columns 20 and 21 have
    // arrived and 19 has not. The left side mirrors this.
    if (portalNode->teamNum() == TeamNum::team_right) return curNode->y >= portalNode->node()->y;
    return portalNode->teamNum() == TeamNum::team_left && curNode->y <= portalNode->node()->y;
}

}  // namespace ZQ
