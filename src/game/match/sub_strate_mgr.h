#pragma once
#include <string>
#include <vector>

#include "battle/frame/battle_singleton.h"
#include "engine/node.h"

namespace ZQ {

class Player;
class PlayerCommand;
class SubStrate;
class SubStrateComponent;

// The slots on the board, and the one that the player has selected. Cards are built, upgraded and sold there: whatever
// can be refused at once is, with a note; the rest travels as a command.
class SubStrateMgr : public BattleSingleton<SubStrateMgr> {
public:
    SubStrateMgr() = default;

    void LoadSubStrateModel();                              // a scene object for each slot of the map
    SubStrateComponent* Find(const SubStrate& slot) const;  // or none

    SubStrateComponent* currentSelectedSubstrate() const { return _current; }
    void OnSubstrateSelected(SubStrateComponent* slot);
    void OnSubstrateUnSelected();
    void SetCurrentDirty() { _isCurrentSubstrateDirty = true; }  // selecting the same slot again counts
    static bool ChecekSubstrateCanSelect(const SubStrateComponent*) { return true; }
    void RefreshSubstrateSelected(const SubStrate* slot);
    bool IsWaiting() const;  // the selected one, for what was ordered

    void OnBuildBarrack(const std::string& cardID);
    bool CheckCanBuildBarrack(const std::string& cardID) const;
    void OnUpgradeBarrack(const std::string& cardID);
    bool CheckCanUpgrade(const std::string& cardID) const;
    void OnBarrackSold();
    bool CheckCanSold() const;
    bool IsForSale() const;  // heroes and mercenaries never are

    // What a sale of the selected building gives back, and whether that is all that was paid.
    int GetCurrentSubstrateBuildingSoldGold() const;
    bool CheckSoldGoldIsOrigin() const;

    void ShowGreenGrid();  // where a card can be dropped
    void RevertGreenGrid();
    static bool IsFree(const SubStrateComponent* slot);  // and of the own side
    // Of the free slots, that on whose ground a point of the screen lies: the box of a building in front may cover it.
    SubStrateComponent* FreeSlotOnGroundAt(engine::Vec2 at) const;

private:
    // What the owner's orders will take before the next one runs.
    struct Ordered {
        int gold = 0, places = 0;
        bool hero = false;
    };

    SubStrate* slot() const;  // the selected one
    Player* owner() const;
    Ordered ordered() const;
    bool HasMoney(const std::string& cardID) const;
    void Send(std::shared_ptr<PlayerCommand> command, const std::string& iconName, const std::string& cardID = "");

    std::vector<engine::Ref<SubStrateComponent>> _slots;
    engine::Ref<SubStrateComponent> _current;
    bool _isCurrentSubstrateDirty = false;
};

}  // namespace ZQ
