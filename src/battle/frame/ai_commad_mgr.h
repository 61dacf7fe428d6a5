#pragma once
#include <memory>
#include <vector>

#include "battle/frame/battle_singleton.h"
#include "battle/frame/player_command.h"

namespace ZQ {

// The commands of computer players: one a frame, and what cannot act yet is tried again until it can.
class AICommadMgr : public BattleSingleton<AICommadMgr> {
public:
    AICommadMgr();  // takes over the engine's hook for computer commands

    void PushAICommands(const Command& command);
    void PushAICommands(std::shared_ptr<PlayerCommand> command);
    std::vector<std::shared_ptr<PlayerCommand>> TakeListed();  // those that did not run yet, in their order

    void DoAICommands(int frame);

private:
    std::vector<std::shared_ptr<PlayerCommand>> _AICommands;  // in arrival order; those that ran stay
    std::vector<std::shared_ptr<PlayerCommand>> _waitBuildingCommands;
    std::vector<std::shared_ptr<ReleaseSkillCmd>> _waitSkillCommands;
    int _index = 0;  // of the next listed command
};

}  // namespace ZQ
