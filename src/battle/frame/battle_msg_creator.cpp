// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/battle_msg_creator.h"

namespace ZQ {

BattleMsgCreator::Made BattleMsgCreator::GenerateCreateBuilding(const std::string& cardID, int subStrateID,
                                                                int numberID) {
    return {};
}

BattleMsgCreator::Made BattleMsgCreator::GenerateUpgradeBuilding(const std::string& cardID, int subStrateID,
                                                                 int numberID) {
    return {};
}

BattleMsgCreator::Made BattleMsgCreator::GenerateSoldBuilding(int subStrateID, int numberID) { return {}; }

BattleMsgCreator::Made BattleMsgCreator::GenerateRefreshCard(int numberID) { return {}; }

BattleMsgCreator::Made BattleMsgCreator::GenerateRushCmd(int numberID) { return {}; }

BattleMsgCreator::Made BattleMsgCreator::GenerateWait(int numberID) { return {}; }

BattleMsgCreator::Made BattleMsgCreator::GenerateSkillCmd(int numberID, int skillCardID, Vector2Int releaseNode,
                                                          int rangeEffectID) {
    return {};
}

BattleMsgCreator::Made BattleMsgCreator::GenerateUpgradeCrystal(int numberID) { return {}; }

BattleMsgCreator::Made BattleMsgCreator::GenerateChatCmd(int numberID, int msgID) { return {}; }

}  // namespace ZQ
