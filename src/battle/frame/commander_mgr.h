#pragma once
#include <memory>
#include <vector>

#include "battle/frame/battle_singleton.h"
#include "battle/frame/player_command.h"

namespace ZQ {

// The commands of human players, sorted by frame. Those of one frame run newest first.
class CommanderMgr : public BattleSingleton<CommanderMgr> {
public:
    CommanderMgr();  // takes over the engine's command hook

    // None, with a log line, for a type or player that does not exist or with too few parameters.
    static std::shared_ptr<PlayerCommand> GenerateCommand(const Command& command);
    static bool IsCommandSame(const PlayerCommand& a, const PlayerCommand& b);  // parameters are not compared

    void PushCommand(const Command& command);
    void PushCommandInHistoryQueue(const Command& command);  // drops what this client has already run
    void PushcommandIntoWaitQueue(std::shared_ptr<PlayerCommand> command);
    std::vector<std::shared_ptr<PlayerCommand>> TakeWaiting();  // out of the queue, oldest arrival first

    void DoCommandAtFrame(int frame);

private:
    std::vector<std::shared_ptr<PlayerCommand>> _waitExecuteQueue;  // those that ran stay
    int _nextCommandIndex = 0;
    int _nextFrame = 0;  // the first one whose commands did not run yet
    int _arrivals = 0;
};

}  // namespace ZQ
