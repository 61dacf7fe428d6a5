// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/match/sub_strate.h"

#include "battle/frame/a_star_node.h"

namespace ZQ {

SubStrate::SubStrate(PlayerSeat seat, AStarNode* node, SubStrateType type, TeamNum teamNum)
    : _seat(seat),
      _teanNum(teamNum),
      _row(node->x),
      _col(node->y),
      _id(node->x * 1000 + node->y),
      _subStrateType(type),
      _astarNode(node) {}

void SubStrate::OnBuildingCreate(Building* building) {}

void SubStrate::OnBuildingUpgrade(const std::string& cardID) {}

void SubStrate::OnBuildingSold() {}

void SubStrate::UnResisterBuilding() {}

int SubStrate::GetCostOncurrentBuliding() const { return {}; }

bool SubStrate::IsCurrentBuildingOriginPrice() const { return {}; }

void SubStrate::AddTo(StateHash& hash) const {}

}  // namespace ZQ
