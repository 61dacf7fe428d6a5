/*
 * Ties a slot on the map to the building that stands on it and reports each change to the view.
 * Creation and upgrade end in Show, sale and removal in Leave. All but creation need a building to
 * be there already.
 */
#include "battle/match/sub_strate.h"

#include "battle/frame/a_star_node.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/state_hash.h"
#include "battle/match/building.h"
#include "battle/view.h"

namespace ZQ {

// Node x 12 and y 7 give id 12007; ids stay distinct while y is between 0 and 999.
SubStrate::SubStrate(PlayerSeat seat, AStarNode* node, SubStrateType type, TeamNum teamNum)
    : _seat(seat),
      _teanNum(teamNum),
      _row(node->x),
      _col(node->y),
      _id(node->x * 1000 + node->y),
      _subStrateType(type),
      _astarNode(node) {}

void SubStrate::OnBuildingCreate(Building* building) {
    _currentBuilding = building;
    Show(SlotChange::Built);
}

void SubStrate::OnBuildingUpgrade(const SDCard& cardData) {
    _currentBuilding->Upgrade(cardData);
    Show(SlotChange::Upgraded);
}

void SubStrate::OnBuildingSold() { Leave(SlotChange::Sold); }

void SubStrate::UnResisterBuilding() { Leave(SlotChange::Removed); }

void SubStrate::Show(SlotChange change) {
    _currentBuilding->look().Animated("idle");
    FightCommonMgr::instance->view().SlotChanged(*this, change);
}

// The pointer is cleared before the view is told, so the view finds an empty slot and learns only
// from the change whether it was a sale.
void SubStrate::Leave(SlotChange change) {
    _currentBuilding->Destroy();
    _currentBuilding = nullptr;
    FightCommonMgr::instance->view().SlotChanged(*this, change);
}

int SubStrate::GetCostOncurrentBuliding() const { return _currentBuilding ? _currentBuilding->GetSoldGold() : 0; }

bool SubStrate::IsCurrentBuildingOriginPrice() const {
    return _currentBuilding && _currentBuilding->CheckIsOriginCost();
}

void SubStrate::AddTo(StateHash& hash) const {
    if (!_currentBuilding) return;
    // The slot's id goes in ahead of its building, so where a building stands counts too; empty
    // slots add nothing.
    hash.Add(_id);
    _currentBuilding->AddTo(hash);
}

}  // namespace ZQ
