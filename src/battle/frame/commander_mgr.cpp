// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/commander_mgr.h"

namespace ZQ {

void CommanderMgr::Init() {}

void CommanderMgr::Clear() {}

std::shared_ptr<PlayerCommand> CommanderMgr::GenerateCommand(const Command& command) { return {}; }

bool CommanderMgr::IsCommandSame(const PlayerCommand& a, const PlayerCommand& b) { return {}; }

void CommanderMgr::PushCommand(const Command& command) {}

void CommanderMgr::PushCommandInHistoryQueue(const Command& command) {}

void CommanderMgr::PushcommandIntoWaitQueue(std::shared_ptr<PlayerCommand> command) {}

std::vector<std::shared_ptr<PlayerCommand>> CommanderMgr::TakeWaiting() { return {}; }

void CommanderMgr::DoCommandAtFrame(int frame) {}

}  // namespace ZQ
