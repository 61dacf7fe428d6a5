// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/match/building_mgr.h"

namespace ZQ {

bool BuildingMgr::CreateBuilding(int subStrateID, const std::string& cardID) { return {}; }

bool BuildingMgr::UpgradeBuilding(int subStrateID, const std::string& cardID) { return {}; }

int BuildingMgr::SoldBuilding(int subStrateID) { return {}; }

void BuildingMgr::RemoveBuilding(int subStrateID) {}

std::string BuildingMgr::GetBuildingCardID(int subStrateID) const { return {}; }

bool BuildingMgr::GetBuildingIsOriginCost(int subStrateID) const { return {}; }

}  // namespace ZQ
