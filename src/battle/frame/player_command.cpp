/*
 * Turns each player action into an object that is built from a Command or from local input,
 * flattened to integers by GetParams and carried out by Execute. Execute passes a lambda to Run,
 * which looks up the player by number, lets the lambda act on him and reports the outcome to the
 * view. Local construction computes the frame in which the command is due, while construction from
 * a Command leaves the frame fields at 0. GetParams must list its integers in the order in which
 * the Command constructor of the same class reads paramsList, or the two ends disagree.
 */
#include "battle/frame/player_command.h"

#include "base/text.h"
#include "battle/frame/battle_host.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/on_key_frame_msg_handler.h"
#include "battle/match/player_mgr.h"
#include "battle/view.h"
#include "data/tables/cards.h"

namespace ZQ {

namespace {

// Parameters are integers, so a card id that does not parse goes out as 0.
int ToNumber(const std::string& cardID) { return ParseNumber<int>(cardID).value_or(0); }

// Lets the command's player do something and tells the view whether he could.
template <class Act>
bool Run(const PlayerCommand& command, Act act, int rangeEffectID = 0) {
    // A number that belongs to no player ends the command here: nothing acts and the view hears
    // nothing. A player who was found but could not act is still reported, with acted false.
    Player* player = PlayerMgr::instance->GetPlayerByNumberID(command.numberID);
    if (!player) return false;
    const bool acted = act(*player);
    FightCommonMgr::instance->view().CommandRan(command.commandType, *player, acted, rangeEffectID);
    return acted;
}

}  // namespace

// Takes over only type and player. executedFrame stays 0 until it is set from outside, for example
// with SetExecuteFrame.
PlayerCommand::PlayerCommand(const Command& command)
    : commandType(static_cast<PlayerCommandType>(command.type)), numberID(command.numberID) {}

PlayerCommand::PlayerCommand(PlayerCommandType type, int createdFrame, int numberID)
    : commandType(type), frameId(createdFrame), numberID(numberID) {
    // Reads frameId, which the initialiser list has set by now.
    SetCostFrame();
}

void PlayerCommand::SetCostFrame() {
    // The cost is the sum of three delays. With a start delay of 2, a key frame interval of 5 and
    // a network delay of 3, a command made in frame 100 costs 10 and is due in frame 110.
    costFrame = WrapAdd(WrapAdd(OnKeyFrameMsgHandler::clientStartDelayFrame(), LockStepEngine::keyFrameInterval()),
                        OnKeyFrameMsgHandler::networkDelayFrame());
    executedFrame = WrapAdd(frameId, costFrame);
}

// The card comes in as a number but is kept as text, the form in which Execute hands it to the
// player.
CreateBuildingCmd::CreateBuildingCmd(const Command& command)
    : PlayerCommand(command), subStrateID(command.paramsList[0]), cardID(Str(command.paramsList[1])) {}

CreateBuildingCmd::CreateBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateID,
                                     std::string cardID)
    : PlayerCommand(type, createdFrame, numberID), subStrateID(subStrateID), cardID(std::move(cardID)) {}

List<int> CreateBuildingCmd::GetParams() const { return {subStrateID, ToNumber(cardID)}; }

bool CreateBuildingCmd::Execute() {
    return Run(*this, [this](Player& player) { return player.CreateBuilding(subStrateID, cardID); });
}

UpgradeBuildingCmd::UpgradeBuildingCmd(const Command& command)
    : PlayerCommand(command), subStrateId(command.paramsList[0]), cardID(Str(command.paramsList[1])) {}

UpgradeBuildingCmd::UpgradeBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateId,
                                       std::string cardID)
    : PlayerCommand(type, createdFrame, numberID), subStrateId(subStrateId), cardID(std::move(cardID)) {}

List<int> UpgradeBuildingCmd::GetParams() const { return {subStrateId, ToNumber(cardID)}; }

bool UpgradeBuildingCmd::Execute() {
    // The left side decides first: for an unknown card UpgradeBuilding is not called, yet Run
    // reports success to the view.
    return Run(*this, [this](Player& player) {
        // One to a card that does not exist counts as done: a computer player would try it for ever.
        return !SDCard::GetElement(cardID) || player.UpgradeBuilding(subStrateId, cardID);
    });
}

SoldBuildingCmd::SoldBuildingCmd(const Command& command) : PlayerCommand(command), subStrateID(command.paramsList[0]) {}

SoldBuildingCmd::SoldBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateID)
    : PlayerCommand(type, createdFrame, numberID), subStrateID(subStrateID) {}

List<int> SoldBuildingCmd::GetParams() const { return {subStrateID}; }

bool SoldBuildingCmd::Execute() {
    return Run(*this, [this](Player& player) { return player.SoldBuilding(subStrateID); });
}

bool RefreshCardCmd::Execute() {
    // The check stands apart because it alone decides the outcome. A refused refresh leaves the
    // cards alone and is reported as false.
    return Run(*this, [](Player& player) {
        if (!player.CheckCanRefresh()) return false;
        player.RefrehCard();
        return true;
    });
}

bool RushCmd::Execute() {
    return Run(*this, [](Player& player) {
        if (!player.CheckRushCD()) return false;
        player.Rush();
        return true;
    });
}

bool WaitCmd::Execute() {
    // Asks the same CheckRushCD as RushCmd, so a change to that condition affects both commands.
    return Run(*this, [](Player& player) {
        if (!player.CheckRushCD()) return false;
        player.Wait();
        return true;
    });
}

// Reads card, row, column and marker in this order: 7, 3, 12, 0 is skill card 7 at row 3, column
// 12 with marker 0.
ReleaseSkillCmd::ReleaseSkillCmd(const Command& command)
    : PlayerCommand(command),
      skillCardID(command.paramsList[0]),
      releaseNode{command.paramsList[1], command.paramsList[2]},
      rangeEffectID(command.paramsList[3]) {}

ReleaseSkillCmd::ReleaseSkillCmd(PlayerCommandType type, int createdFrame, int numberID, int skillCardID,
                                 Vector2Int releaseNode, int rangeEffectID)
    : PlayerCommand(type, createdFrame, numberID),
      skillCardID(skillCardID),
      releaseNode(releaseNode),
      rangeEffectID(rangeEffectID) {}

List<int> ReleaseSkillCmd::GetParams() const { return {skillCardID, releaseNode.x, releaseNode.y, rangeEffectID}; }

bool ReleaseSkillCmd::Execute() {
    // The player gets the whole command and takes card and cell from it. The marker goes to Run as
    // well, so the view receives it whether or not the skill was released.
    return Run(
        *this, [this](Player& player) { return player.ReleaseSkill(*this, false); }, rangeEffectID);
}

// Differs from Execute only in the flag given to ReleaseSkill, so both report to the view in the
// same way.
bool ReleaseSkillCmd::ExecuteAISkillCmd() {
    return Run(
        *this, [this](Player& player) { return player.ReleaseSkill(*this, true); }, rangeEffectID);
}

bool UpgradeCrystalCmd::Execute() {
    return Run(*this, [](Player& player) { return player.UpgradeCrystal(); });
}

ChatCmd::ChatCmd(const Command& command) : PlayerCommand(command), messageID(command.paramsList[0]) {}

ChatCmd::ChatCmd(PlayerCommandType type, int createdFrame, int numberID, int messageID)
    : PlayerCommand(type, createdFrame, numberID), messageID(messageID) {}

List<int> ChatCmd::GetParams() const { return {messageID}; }

bool ChatCmd::Execute() {
    return Run(*this, [this](Player& player) {
        // The own player saw it when he sent it, unless this is a replay.
        const bool seen = &player == PlayerMgr::instance->ownPlayer() && !FightCommonMgr::instance->host().isRecord();
        if (!seen) player.RecvChatMsg(messageID);
        // True in either case: a message that was not delivered again still counts as run, and the
        // view is told so.
        return true;
    });
}

}  // namespace ZQ
