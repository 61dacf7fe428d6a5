#pragma once
#include <memory>
#include <vector>

#include "data/command.h"

namespace ZQ {

class PlayerCommand;
enum class BattleResult;

// Brings commands and the result where they belong: to the fight server in a multiplayer battle, else to the battle
// itself.
class BattleMsgMgr {
public:
    static void SendCommandMsg(std::shared_ptr<PlayerCommand> command);
    static void SendGameOver(BattleResult result, int endFrame);
    static void ReSendGameOver();  // after a reconnection: the battle may have ended meanwhile

    // From a key frame or a record, to the queue of its player's kind.
    static void RecvCommand(const Command& command);
    // After a reconnection. Puts the history before what arrived meanwhile, so that this client runs the commands of a
    // frame in the same order as the others.
    static void RecvHistory(const std::vector<Command>& history);
};

}  // namespace ZQ
