// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/player_command.h"

#include "core/base/text.h"

namespace ZQ {

PlayerCommand::PlayerCommand(const Command& command)
    : commandType(static_cast<PlayerCommandType>(command.type)), numberID(command.numberID) {}

PlayerCommand::PlayerCommand(PlayerCommandType type, int createdFrame, int numberID)
    : commandType(type), frameId(createdFrame), numberID(numberID) {
    SetCostFrame();
}

void PlayerCommand::SetCostFrame() {}

CreateBuildingCmd::CreateBuildingCmd(const Command& command)
    : PlayerCommand(command), subStrateID(command.paramsList[0]), cardID(Str(command.paramsList[1])) {}

CreateBuildingCmd::CreateBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateID,
                                     std::string cardID)
    : PlayerCommand(type, createdFrame, numberID), subStrateID(subStrateID), cardID(std::move(cardID)) {}

List<int> CreateBuildingCmd::GetParams() const { return {}; }

bool CreateBuildingCmd::Execute() { return {}; }

UpgradeBuildingCmd::UpgradeBuildingCmd(const Command& command)
    : PlayerCommand(command), subStrateId(command.paramsList[0]), cardID(Str(command.paramsList[1])) {}

UpgradeBuildingCmd::UpgradeBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateId,
                                       std::string cardID)
    : PlayerCommand(type, createdFrame, numberID), subStrateId(subStrateId), cardID(std::move(cardID)) {}

List<int> UpgradeBuildingCmd::GetParams() const { return {}; }

bool UpgradeBuildingCmd::Execute() { return {}; }

SoldBuildingCmd::SoldBuildingCmd(const Command& command) : PlayerCommand(command), subStrateID(command.paramsList[0]) {}

SoldBuildingCmd::SoldBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateID)
    : PlayerCommand(type, createdFrame, numberID), subStrateID(subStrateID) {}

List<int> SoldBuildingCmd::GetParams() const { return {}; }

bool SoldBuildingCmd::Execute() { return {}; }

bool RefreshCardCmd::Execute() { return {}; }

bool RushCmd::Execute() { return {}; }

bool WaitCmd::Execute() { return {}; }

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

List<int> ReleaseSkillCmd::GetParams() const { return {}; }

bool ReleaseSkillCmd::Execute() { return {}; }

bool ReleaseSkillCmd::ExecuteAISkillCmd() { return {}; }

bool UpgradeCrystalCmd::Execute() { return {}; }

ChatCmd::ChatCmd(const Command& command) : PlayerCommand(command), messageID(command.paramsList[0]) {}

ChatCmd::ChatCmd(PlayerCommandType type, int createdFrame, int numberID, int messageID)
    : PlayerCommand(type, createdFrame, numberID), messageID(messageID) {}

List<int> ChatCmd::GetParams() const { return {}; }

bool ChatCmd::Execute() { return {}; }

}  // namespace ZQ
