#include "battle/frame/commander_mgr.h"

#include <algorithm>

#include "battle/frame/lock_step_engine.h"
#include "battle/match/player_mgr.h"
#include "core/base/log.h"

namespace ZQ {

namespace {

struct Kind {
    std::size_t parameters;  // at least
    std::shared_ptr<PlayerCommand> (*make)(const Command& command);
};

template <class T>
std::shared_ptr<PlayerCommand> Make(const Command& command) {
    return std::make_shared<T>(command);
}

constexpr Kind KINDS[] = {
    // by PlayerCommandType
    {2, Make<CreateBuildingCmd>}, {2, Make<UpgradeBuildingCmd>},
    {1, Make<SoldBuildingCmd>},   {0, Make<RefreshCardCmd>},
    {0, Make<RushCmd>},           {0, Make<WaitCmd>},
    {4, Make<ReleaseSkillCmd>},   {0, Make<UpgradeCrystalCmd>},
    {1, Make<ChatCmd>},
};

}  // namespace

CommanderMgr::CommanderMgr() {
    LockStepEngine::instance->DoCommandAtFrame = [this](int frame) { DoCommandAtFrame(frame); };
}

std::shared_ptr<PlayerCommand> CommanderMgr::GenerateCommand(const Command& command) {
    const bool known = command.type >= 0 && command.type < static_cast<int>(std::size(KINDS));
    if (known && command.paramsList.size() >= KINDS[command.type].parameters &&
        PlayerMgr::instance->GetPlayerByNumberID(command.numberID))
        return KINDS[command.type].make(command);
    EngineLog("Refused command of type ", command.type, " with ", command.paramsList.size(), " parameters of player ",
              command.numberID);
    return nullptr;
}

bool CommanderMgr::IsCommandSame(const PlayerCommand& a, const PlayerCommand& b) {
    return a.frameId == b.frameId && a.executedFrame == b.executedFrame && a.numberID == b.numberID &&
           a.commandType == b.commandType;
}

void CommanderMgr::PushCommand(const Command& command) {
    const auto made = GenerateCommand(command);
    if (!made) return;
    made->SetExecuteFrame(command.executeFrame);
    PushcommandIntoWaitQueue(made);
}

void CommanderMgr::PushCommandInHistoryQueue(const Command& command) {
    if (command.executeFrame >= _nextFrame) PushCommand(command);
}

void CommanderMgr::PushcommandIntoWaitQueue(std::shared_ptr<PlayerCommand> command) {
    if (command->executedFrame < _nextFrame)
        return EngineLog("Dropped a command of player ", command->numberID, " for frame ", command->executedFrame,
                         ": frame ", _nextFrame, " is next");
    auto place = _waitExecuteQueue.end();
    for (; place != _waitExecuteQueue.begin(); --place) {
        const PlayerCommand& former = **(place - 1);
        if (former.executedFrame < command->executedFrame) break;
        if (IsCommandSame(former, *command)) return;
    }
    command->arrival = _arrivals++;
    _waitExecuteQueue.insert(place, std::move(command));
}

std::vector<std::shared_ptr<PlayerCommand>> CommanderMgr::TakeWaiting() {
    const auto waiting = _waitExecuteQueue.begin() + _nextCommandIndex;
    std::vector taken(waiting, _waitExecuteQueue.end());
    _waitExecuteQueue.erase(waiting, _waitExecuteQueue.end());
    std::ranges::sort(taken, {}, &PlayerCommand::arrival);
    return taken;
}

void CommanderMgr::DoCommandAtFrame(int frame) {
    _nextFrame = frame + 1;
    while (_nextCommandIndex < static_cast<int>(_waitExecuteQueue.size())) {
        const std::shared_ptr<PlayerCommand> command = _waitExecuteQueue[_nextCommandIndex];
        if (command->executedFrame != frame) break;
        ++_nextCommandIndex;
        command->Execute();
    }
}

}  // namespace ZQ
