// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/ai_commad_mgr.h"

namespace ZQ {

void AICommadMgr::Init() {}

void AICommadMgr::Clear() {}

void AICommadMgr::PushAICommands(const Command& command) {}

void AICommadMgr::PushAICommands(std::shared_ptr<PlayerCommand> command) {}

std::vector<std::shared_ptr<PlayerCommand>> AICommadMgr::TakeListed() { return {}; }

void AICommadMgr::DoAICommands(int frame) {}

}  // namespace ZQ
