/*
 * Picks the class and the matching type tag for each move, while the local Make puts frame and
 * player number in front of the fields that belong to that kind alone. The result is only
 * returned: nothing is queued or sent until the caller does so.
 */
#include "battle/frame/battle_msg_creator.h"

#include "battle/frame/lock_step_helper.h"

namespace ZQ {

namespace {

// The fields go to the constructor of T behind type, frame and number, in the order given, so a
// list that fits no constructor does not compile.
template <class T, class... Fields>
std::shared_ptr<PlayerCommand> Make(PlayerCommandType type, int numberID, const Fields&... fields) {
    // The frame is read at this call: a command that is made early and sent later still bears the
    // earlier one.
    return std::make_shared<T>(type, LockStepHelper::curFrame(), numberID, fields...);
}

}  // namespace

BattleMsgCreator::Made BattleMsgCreator::GenerateCreateBuilding(const std::string& cardID, int subStrateID,
                                                                int numberID) {
    // Slot before card, unlike the arguments: CommanderMgr reads parameter 0 as the slot and
    // parameter 1 as the card.
    return Make<CreateBuildingCmd>(PlayerCommandType::CreateBuilding, numberID, subStrateID, cardID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateUpgradeBuilding(const std::string& cardID, int subStrateID,
                                                                 int numberID) {
    return Make<UpgradeBuildingCmd>(PlayerCommandType::UpgradeBuilding, numberID, subStrateID, cardID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateSoldBuilding(int subStrateID, int numberID) {
    return Make<SoldBuildingCmd>(PlayerCommandType::SoldBuilding, numberID, subStrateID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateRefreshCard(int numberID) {
    return Make<RefreshCardCmd>(PlayerCommandType::RefreshCard, numberID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateRushCmd(int numberID) {
    return Make<RushCmd>(PlayerCommandType::Rush, numberID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateWait(int numberID) {
    return Make<WaitCmd>(PlayerCommandType::Wait, numberID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateSkillCmd(int numberID, int skillCardID, Vector2Int releaseNode,
                                                          int rangeEffectID) {
    return Make<ReleaseSkillCmd>(PlayerCommandType::ReleaseSkill, numberID, skillCardID, releaseNode, rangeEffectID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateUpgradeCrystal(int numberID) {
    return Make<UpgradeCrystalCmd>(PlayerCommandType::UpgradeCrystalCmd, numberID);
}

BattleMsgCreator::Made BattleMsgCreator::GenerateChatCmd(int numberID, int msgID) {
    return Make<ChatCmd>(PlayerCommandType::ChatCmd, numberID, msgID);
}

}  // namespace ZQ
