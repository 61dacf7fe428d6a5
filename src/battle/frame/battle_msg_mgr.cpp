// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/battle_msg_mgr.h"

namespace ZQ {

void BattleMsgMgr::SendCommandMsg(std::shared_ptr<PlayerCommand> command) {}

void BattleMsgMgr::SendGameOver(BattleResult result, int endFrame) {}

void BattleMsgMgr::ReSendGameOver() {}

void BattleMsgMgr::RecvCommand(const Command& command) {}

void BattleMsgMgr::RecvHistory(const std::vector<Command>& history) {}

}  // namespace ZQ
