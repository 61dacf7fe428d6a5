#pragma once
// What a player can do in a battle. All clients run the same commands in the same frames, in the same order.

#include <string>

#include "battle/frame/vector2_int.h"
#include "data/command.h"

namespace ZQ {

enum class PlayerCommandType {
    CreateBuilding,
    UpgradeBuilding,
    SoldBuilding,
    RefreshCard,
    Rush,
    Wait,
    ReleaseSkill,
    UpgradeCrystalCmd,
    ChatCmd,
};

class PlayerCommand {
public:
    explicit PlayerCommand(const Command& command);
    PlayerCommand(PlayerCommandType type, int createdFrame, int numberID);  // runs after the usual delays
    virtual ~PlayerCommand() = default;

    virtual List<int> GetParams() const { return List<int>{std::vector<int>()}; }
    virtual bool Execute() { return true; }  // whether it acted

    PlayerCommandType CommandType() const { return commandType; }
    void SetExecuteFrame(int frame) { executedFrame = frame; }

    PlayerCommandType commandType;
    int frameId = 0;    // in which a local command was made
    int costFrame = 0;  // until it runs
    int executedFrame = 0;
    int numberID = 0;
    int arrival = 0;  // counts the commands as they were queued

private:
    void SetCostFrame();
};

// Each is made from a Command whose parameters are known to be there, or by the own player's hand.

class CreateBuildingCmd : public PlayerCommand {
public:
    explicit CreateBuildingCmd(const Command& command);
    CreateBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateID, std::string cardID);
    List<int> GetParams() const override;
    bool Execute() override;

    int subStrateID = 0;
    std::string cardID;
};

class UpgradeBuildingCmd : public PlayerCommand {
public:
    explicit UpgradeBuildingCmd(const Command& command);
    UpgradeBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateId, std::string cardID);
    List<int> GetParams() const override;
    bool Execute() override;

    int subStrateId = 0;
    std::string cardID;
};

class SoldBuildingCmd : public PlayerCommand {
public:
    explicit SoldBuildingCmd(const Command& command);
    SoldBuildingCmd(PlayerCommandType type, int createdFrame, int numberID, int subStrateID);
    List<int> GetParams() const override;
    bool Execute() override;

    int subStrateID = 0;
};

class RefreshCardCmd : public PlayerCommand {
public:
    using PlayerCommand::PlayerCommand;
    bool Execute() override;
};

class RushCmd : public PlayerCommand {
public:
    using PlayerCommand::PlayerCommand;
    bool Execute() override;
};

class WaitCmd : public PlayerCommand {
public:
    using PlayerCommand::PlayerCommand;
    bool Execute() override;
};

class ReleaseSkillCmd : public PlayerCommand {
public:
    explicit ReleaseSkillCmd(const Command& command);
    ReleaseSkillCmd(PlayerCommandType type, int createdFrame, int numberID, int skillCardID, Vector2Int releaseNode,
                    int rangeEffectID);
    List<int> GetParams() const override;
    bool Execute() override;
    bool ExecuteAISkillCmd();  // chooses the cell itself

    int skillCardID = 0;
    Vector2Int releaseNode;
    int rangeEffectID = 0;  // the aim marker of the client that sent it
};

class UpgradeCrystalCmd : public PlayerCommand {
public:
    using PlayerCommand::PlayerCommand;
    bool Execute() override;
};

class ChatCmd : public PlayerCommand {
public:
    explicit ChatCmd(const Command& command);
    ChatCmd(PlayerCommandType type, int createdFrame, int numberID, int messageID);
    List<int> GetParams() const override;
    bool Execute() override;

    int messageID = 0;
};

}  // namespace ZQ
