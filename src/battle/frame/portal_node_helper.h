#pragma once
#include <deque>

#include "base/fixed_vector3.h"
#include "battle/frame/a_star_node.h"
#include "battle/frame/battle_singleton.h"

namespace ZQ {

enum class TeamNum;

// A side's own gate: the cell that the other side's units walk to.
class PortalNode {
public:
    PortalNode(TeamNum teamNum, AStarNode* node) : _teamNum(teamNum), _node(node) {}
    TeamNum teamNum() const { return _teamNum; }
    AStarNode* node() const { return _node; }

private:
    TeamNum _teamNum;
    AStarNode* _node;
};

class PortalNodeHelper : public BattleSingleton<PortalNodeHelper> {
public:
    void InitPortral(TeamNum teamNum, AStarNode* node);  // the first of a side counts
    PortalNode* GetPortalNode(TeamNum teamNum);          // none where the map has none
    FixedVector3 GetProtalNodePos(TeamNum teamNum);      // of a side that has one
    static bool CheckIfArrivalPortal(const PortalNode* portalNode, const AStarNode* curNode);  // only the column counts

private:
    std::deque<PortalNode> _portralNodeList;  // its elements stay where they are
};

}  // namespace ZQ
