#pragma once
#include <string>

#include "base/fixed_num.h"
#include "base/list.h"
#include "battle/match/player_seat.h"

namespace ZQ {

class BuildingLook;
class Player;
class StateHash;
class SubStrate;
enum class TeamNum;
struct SDCard;
struct SDHeroCard;

// A card on a slot. At each wave it sends out one unit of the card.
class Building {
public:
    Building(SubStrate* subStrate, Player* owner, const SDCard& cardData);  // of a card that has a hero row
    void CreateCharacter();
    void Upgrade(const SDCard& cardData);
    void RemoveBuilding();  // a mercenary's, when its only unit is out
    void Destroy();         // the figure goes

    int GetSoldGold() const;         // what a sale gives back
    bool CheckIsOriginCost() const;  // no wave has used anything that was paid yet
    bool CheckCanUpgrade(const std::string& cardID) const;
    const List<std::string>& GetUpgradeBranchList() const;
    void HideBuilding();
    void ShowBuilding();

    const SDCard& cardData() const { return *_cardData; }
    const SDHeroCard& heroCardData() const { return *_sdHeroCard; }
    const std::string& cardID() const;
    SubStrate* subStrate() const { return _subStrate; }
    TeamNum teamNum() const;
    BuildingLook& look() const { return *_look; }
    void AddTo(StateHash& hash) const;

private:
    SubStrate* _subStrate;
    Player* _owner;
    const SDCard* _cardData;
    const SDHeroCard* _sdHeroCard;
    int _originCost;  // all that was paid
    int _deltaCost;   // of that, since the last wave
    int _cost = 0;    // half of what waves have used
    bool _isCrystal;  // sends out nothing
    BuildingLook* _look;
};

}  // namespace ZQ
