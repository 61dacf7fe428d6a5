/*
 * Declares one maker for each kind of player command; the caller gets a shared PlayerCommand and
 * need not know the concrete class.
 */
#pragma once
#include <memory>

#include "battle/frame/player_command.h"

namespace ZQ {

// Commands of the own player, stamped with the current frame. Send them with BattleMsgMgr.
class BattleMsgCreator {
public:
    using Made = std::shared_ptr<PlayerCommand>;

    static Made GenerateCreateBuilding(const std::string& cardID, int subStrateID, int numberID);
    static Made GenerateUpgradeBuilding(const std::string& cardID, int subStrateID, int numberID);
    static Made GenerateSoldBuilding(int subStrateID, int numberID);
    static Made GenerateRefreshCard(int numberID);
    static Made GenerateRushCmd(int numberID);
    static Made GenerateWait(int numberID);
    // The player's number stands first here and in GenerateChatCmd but last in
    // GenerateSoldBuilding; its neighbours are ints too, so swapped arguments still compile.
    static Made GenerateSkillCmd(int numberID, int skillCardID, Vector2Int releaseNode, int rangeEffectID);
    static Made GenerateUpgradeCrystal(int numberID);
    static Made GenerateChatCmd(int numberID, int msgID);
};

}  // namespace ZQ
