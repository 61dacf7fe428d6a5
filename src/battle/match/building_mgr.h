#pragma once
#include <memory>
#include <string>
#include <vector>

#include "battle/frame/battle_singleton.h"
#include "battle/match/building.h"

namespace ZQ {

// Buildings by the id of their slot. An unknown slot is logged and changes nothing.
class BuildingMgr : public BattleSingleton<BuildingMgr> {
public:
    bool CreateBuilding(int subStrateID, const std::string& cardID);  // false for a taken slot too
    bool UpgradeBuilding(int subStrateID, const std::string& cardID);
    int SoldBuilding(int subStrateID);     // what it gives back
    void RemoveBuilding(int subStrateID);  // gives nothing back

    std::string GetBuildingCardID(int subStrateID) const;  // "" for a free slot
    bool GetBuildingIsOriginCost(int subStrateID) const;
    const std::vector<Building*>& buildingList() const { return _buildingList; }  // in the order of building

private:
    std::vector<std::unique_ptr<Building>> _all;  // every one that was ever built
    std::vector<Building*> _buildingList;
};

}  // namespace ZQ
