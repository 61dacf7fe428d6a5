/*
 * Turns received commands into objects and runs them at their frame. The wait queue is sorted by
 * executedFrame, within a frame the later arrival first, and _nextCommandIndex parts those already
 * run from those waiting. PushCommand checks, builds and queues; the engine's callback then leads
 * to DoCommandAtFrame. _nextFrame is the lowest frame still accepted, which keeps insertions out
 * of the part already run.
 */
#include "battle/frame/commander_mgr.h"

#include <algorithm>

#include "base/log.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/tables/cards.h"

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

// The position is the command type, so entries must follow the enum, and a parameter count must
// cover each index that NamesExist reads.
constexpr Kind KINDS[] = {
    // by PlayerCommandType
    {2, Make<CreateBuildingCmd>}, {2, Make<UpgradeBuildingCmd>},
    {1, Make<SoldBuildingCmd>},   {0, Make<RefreshCardCmd>},
    {0, Make<RushCmd>},           {0, Make<WaitCmd>},
    {4, Make<ReleaseSkillCmd>},   {0, Make<UpgradeCrystalCmd>},
    {1, Make<ChatCmd>},
};

// Whether the battle has the slot, card and cell that a command names. Its player is refused later, in the same frame
// on every client; here the reason is logged once.
bool NamesExist(const Command& command) {
    const auto& parameters = command.paramsList;
    switch (static_cast<PlayerCommandType>(command.type)) {
        case PlayerCommandType::CreateBuilding:
        case PlayerCommandType::UpgradeBuilding:
            return SubStrateGroupData::Find(parameters[0]) && SDHeroCard::GetElement(Str(parameters[1]));
        case PlayerCommandType::SoldBuilding:
            return SubStrateGroupData::Find(parameters[0]);
        case PlayerCommandType::ReleaseSkill:
            return SDSkillCard::GetElement(Str(parameters[0])) && AStarUtil::GetAStarNode(parameters[1], parameters[2]);
        default:
            return true;
    }
}

}  // namespace

CommanderMgr::CommanderMgr() {
    // The engine must exist before this manager and may not call back after it is gone, as the
    // callback holds `this`.
    LockStepEngine::instance->DoCommandAtFrame = [this](int frame) { DoCommandAtFrame(frame); };
}

std::shared_ptr<PlayerCommand> CommanderMgr::GenerateCommand(const Command& command) {
    const bool known = command.type >= 0 && command.type < static_cast<int>(std::size(KINDS));
    if (known && command.paramsList.size() >= KINDS[command.type].parameters &&
        PlayerMgr::instance->GetPlayerByNumberID(command.numberID)) {
        if (!NamesExist(command))
            EngineLog("A command of type ", command.type, " of player ", command.numberID,
                      " names a slot, card or cell that this battle does not have");
        return KINDS[command.type].make(command);
    }
    EngineLog("Refused command of type ", command.type, " with ", command.paramsList.size(), " parameters of player ",
              command.numberID);
    return nullptr;
}

// Parameters are not compared: two commands of one type that a player gives in one frame, for the
// same execution frame, count as one.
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
    // Frames already run are passed over without a log line: after frame 120, _nextFrame is 121
    // and a command for 120 is left out.
    if (command.executeFrame >= _nextFrame) PushCommand(command);
}

void CommanderMgr::PushcommandIntoWaitQueue(std::shared_ptr<PlayerCommand> command) {
    if (command->executedFrame < _nextFrame)
        return EngineLog("Dropped a command of player ", command->numberID, " for frame ", command->executedFrame,
                         ": frame ", _nextFrame, " is next");
    auto place = _waitExecuteQueue.end();
    // Walks back past commands of the same or a later frame: with 5, 7, 7 waiting, a new 7 lands
    // right behind the 5. On the way it meets all of its own frame, so a duplicate is found before
    // insertion.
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
    // Back to the order of arrival, so that pushing them again rebuilds the same order within a
    // frame.
    std::ranges::sort(taken, {}, &PlayerCommand::arrival);
    return taken;
}

void CommanderMgr::DoCommandAtFrame(int frame) {
    // Raised before anything runs, so a command that Execute pushes for this very frame is dropped
    // instead of being inserted before the index.
    _nextFrame = frame + 1;
    while (_nextCommandIndex < static_cast<int>(_waitExecuteQueue.size())) {
        // A pointer of its own keeps the command alive even if Execute changes the queue.
        const std::shared_ptr<PlayerCommand> command = _waitExecuteQueue[_nextCommandIndex];
        if (command->executedFrame != frame) break;
        ++_nextCommandIndex;
        command->Execute();
    }
}

}  // namespace ZQ
