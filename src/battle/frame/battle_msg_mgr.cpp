/*
 * Routes by two questions: whether the host plays a multiplayer battle, and whether the player of
 * a command is a computer. The first decides where outgoing commands and results go, the second
 * which manager queues incoming ones. It keeps no state of its own, so the managers that it
 * reaches through their instance must exist.
 */
#include "battle/frame/battle_msg_mgr.h"

#include "battle/frame/ai_commad_mgr.h"
#include "battle/frame/battle_host.h"
#include "battle/frame/commander_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/player_mgr.h"

namespace ZQ {

namespace {

// An unknown number counts as no AI; its command then goes to CommanderMgr, which refuses it for
// want of such a player.
bool IsAI(int numberID) {
    const Player* player = PlayerMgr::instance->GetPlayerByNumberID(numberID);
    return player && player->isAI();
}

}  // namespace

void BattleMsgMgr::SendCommandMsg(std::shared_ptr<PlayerCommand> command) {
    BattleHost& host = FightCommonMgr::instance->host();
    if (host.multiPlayerMode())
        host.SendCommand(*command);  // runs once a key frame brings it back
    else
        CommanderMgr::instance->PushcommandIntoWaitQueue(std::move(command));
}

void BattleMsgMgr::SendGameOver(BattleResult result, int endFrame) {
    BattleHost& host = FightCommonMgr::instance->host();
    if (host.multiPlayerMode())
        host.SendResult(result, endFrame, BattleMgr::instance->CheckCanBeAI());
    else
        host.OpenGameEndUI(result);
}

void BattleMsgMgr::ReSendGameOver() {
    const FightCommonMgr& battle = *FightCommonMgr::instance;
    SendGameOver(battle.result(), battle.endFrame());
}

void BattleMsgMgr::RecvCommand(const Command& command) {
    if (IsAI(command.numberID))
        AICommadMgr::instance->PushAICommands(command);
    else
        CommanderMgr::instance->PushCommand(command);
}

void BattleMsgMgr::RecvHistory(const std::vector<Command>& history) {
    CommanderMgr& queue = *CommanderMgr::instance;
    AICommadMgr& computers = *AICommadMgr::instance;
    // Emptied first because CommanderMgr puts a newcomer ahead of those already waiting for its
    // frame. History A and waiting B of frame 50 thus run B, A, as if A had arrived first.
    const auto waiting = queue.TakeWaiting();
    const auto listed = computers.TakeListed();
    for (const Command& command : history)
        if (IsAI(command.numberID))
            computers.PushAICommands(command);
        else
            queue.PushCommandInHistoryQueue(command);
    // A waiting command that the history has just queued too is dropped here as the same one.
    for (const auto& command : waiting) queue.PushcommandIntoWaitQueue(command);
    for (const auto& command : listed) computers.PushAICommands(command);
}

}  // namespace ZQ
