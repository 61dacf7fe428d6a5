/*
 * Puts buildings on slots, upgrades them and takes them off again. Each operation finds the slot
 * by id, tests that it is free or taken as needed, and leaves the rest to the SubStrate. Gold,
 * population and ownership are not checked here; Player does that before it calls. The list of
 * standing buildings is kept in step with the slots, since waves are sent out from it.
 */
#include "battle/match/building_mgr.h"

#include "base/log.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/view.h"
#include "data/tables/cards.h"

namespace ZQ {

namespace {

SubStrate* FindSlot(int subStrateID) {
    SubStrate* slot = SubStrateGroupData::Find(subStrateID);
    if (!slot) EngineLog("Can not find substrate ", subStrateID);
    return slot;
}

// A card that can stand on a slot, or none.
const SDCard* FindCard(const std::string& cardID) {
    return SDHeroCard::GetElement(cardID) ? SDCard::GetElement(cardID) : nullptr;
}

}  // namespace

bool BuildingMgr::CreateBuilding(int subStrateID, const std::string& cardID) {
    SubStrate* slot = FindSlot(subStrateID);
    if (!slot || slot->currentBuilding()) return false;
    Player* owner = PlayerMgr::instance->GetPlayerBySeat(slot->seat());
    const SDCard* card = FindCard(cardID);
    if (!owner || !card) return false;
    // _all owns the object and is never trimmed, so a pointer held by a delayed RemoveBuilding
    // call stays valid after a sale.
    Building* building = _all.emplace_back(std::make_unique<Building>(slot, owner, *card)).get();
    _buildingList.push_back(building);
    slot->OnBuildingCreate(building);
    return true;
}

bool BuildingMgr::UpgradeBuilding(int subStrateID, const std::string& cardID) {
    SubStrate* slot = FindSlot(subStrateID);
    const SDCard* card = FindCard(cardID);
    if (!slot || !slot->currentBuilding() || !card) return false;
    slot->OnBuildingUpgrade(*card);
    return true;
}

int BuildingMgr::SoldBuilding(int subStrateID) {
    SubStrate* slot = FindSlot(subStrateID);
    if (!slot || !slot->currentBuilding()) return 0;
    // Refund, look and list entry are dealt with while the slot still names the building;
    // OnBuildingSold comes last.
    const int refund = slot->GetCostOncurrentBuliding();
    slot->currentBuilding()->look().Sold(refund);
    std::erase(_buildingList, slot->currentBuilding());
    slot->OnBuildingSold();
    return refund;
}

void BuildingMgr::RemoveBuilding(int subStrateID) {
    SubStrate* slot = FindSlot(subStrateID);
    if (!slot || !slot->currentBuilding()) return;
    std::erase(_buildingList, slot->currentBuilding());
    slot->UnResisterBuilding();
}

// Unlike the other lookups this one does not log an unknown slot.
std::string BuildingMgr::GetBuildingCardID(int subStrateID) const {
    const SubStrate* slot = SubStrateGroupData::Find(subStrateID);
    return slot && slot->currentBuilding() ? slot->currentBuilding()->cardID() : "";
}

bool BuildingMgr::GetBuildingIsOriginCost(int subStrateID) const {
    const SubStrate* slot = FindSlot(subStrateID);
    // An unknown slot counts as unused.
    return !slot || slot->IsCurrentBuildingOriginPrice();
}

}  // namespace ZQ
