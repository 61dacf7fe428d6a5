/*
 * Queues commands of computer players and runs them from a hook in the lock step engine, which
 * must exist first. Each call retries the front of both waiting lists, then takes at most one due
 * command from the main list. Building and skill commands that fail move to their waiting list;
 * the index passes them either way.
 */
#include "battle/frame/ai_commad_mgr.h"

#include <algorithm>

#include "battle/frame/commander_mgr.h"
#include "battle/frame/lock_step_engine.h"

namespace ZQ {

AICommadMgr::AICommadMgr() {
    LockStepEngine::instance->DoAICommandAtFrame = [this](int frame) { DoAICommands(frame); };
}

void AICommadMgr::PushAICommands(const Command& command) {
    auto made = CommanderMgr::GenerateCommand(command);
    if (!made) return;
    made->SetExecuteFrame(command.executeFrame);
    PushAICommands(std::move(made));
}

void AICommadMgr::PushAICommands(std::shared_ptr<PlayerCommand> command) {
    // Commands that ran are still listed, so a repeat of one of them is dropped as well.
    const auto isSame = [&](const auto& listed) { return CommanderMgr::IsCommandSame(*listed, *command); };
    if (std::ranges::none_of(_AICommands, isSame)) _AICommands.push_back(std::move(command));
}

std::vector<std::shared_ptr<PlayerCommand>> AICommadMgr::TakeListed() {
    // With 5 listed and the index at 2, the last three are taken; the index then equals the size,
    // and new commands continue from there.
    const auto next = _AICommands.begin() + _index;
    std::vector taken(next, _AICommands.end());
    _AICommands.erase(next, _AICommands.end());
    return taken;
}

void AICommadMgr::DoAICommands(int frame) {
    // Only the front is tried, so a blocked command holds back those behind it.
    if (!_waitBuildingCommands.empty() && _waitBuildingCommands.front()->Execute())
        _waitBuildingCommands.erase(_waitBuildingCommands.begin());
    if (!_waitSkillCommands.empty() && _waitSkillCommands.front()->ExecuteAISkillCmd())
        _waitSkillCommands.erase(_waitSkillCommands.begin());

    // Arrival order counts: a command due at frame 90 holds back a later arrival due at 60.
    if (_index == static_cast<int>(_AICommands.size()) || _AICommands[_index]->executedFrame > frame) return;
    // A copy of the pointer, not a reference, stays valid even if the list grows during execution.
    const std::shared_ptr<PlayerCommand> command = _AICommands[_index++];
    switch (command->commandType) {
        case PlayerCommandType::CreateBuilding:
        case PlayerCommandType::UpgradeBuilding:
        case PlayerCommandType::SoldBuilding:
        case PlayerCommandType::UpgradeCrystalCmd:
            if (!command->Execute()) _waitBuildingCommands.push_back(command);
            break;
        case PlayerCommandType::ReleaseSkill: {
            const auto skill = std::static_pointer_cast<ReleaseSkillCmd>(command);
            if (!skill->ExecuteAISkillCmd()) _waitSkillCommands.push_back(skill);
            break;
        }
        default:
            // Other kinds get one attempt; their result is ignored.
            command->Execute();
    }
}

}  // namespace ZQ
