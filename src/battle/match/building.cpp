// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/match/building.h"

namespace ZQ {

Building::Building(SubStrate* subStrate, const SDCard& cardData) {}

void Building::CreateCharacter() {}

void Building::Upgrade(const SDCard& cardData) {}

void Building::RemoveBuilding() {}

void Building::Destroy() {}

int Building::GetSoldGold() const { return {}; }

bool Building::CheckIsOriginCost() const { return {}; }

bool Building::CheckCanUpgrade(const std::string& cardID) const { return {}; }

const List<std::string>& Building::GetUpgradeBranchList() const {
    static List<std::string> none;
    return none;
}

void Building::HideBuilding() {}

void Building::ShowBuilding() {}

const std::string& Building::cardID() const {
    static std::string none;
    return none;
}

PlayerSeat Building::seat() const { return {}; }

TeamNum Building::teamNum() const { return {}; }

void Building::AddTo(StateHash& hash) const {}

}  // namespace ZQ
