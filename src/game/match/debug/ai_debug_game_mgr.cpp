/*
 * Sets up the battle first, then queues the recorded commands of the computer player.
 */
#include "game/match/debug/ai_debug_game_mgr.h"

#include "base/files.h"
#include "base/json.h"
#include "battle/frame/ai_commad_mgr.h"
#include "battle/frame/record.h"

namespace ZQ {

Record AIDebugGameMgr::LoadRecord() {
    return FromJson<Record>(LoadText("Record/AI", ".json").value_or("")).value_or(Record{});
}

void AIDebugGameMgr::PushComputerCommands(const Record& record) {
    // A record can hold several players' commands; those of other numbers are passed over.
    for (const Command& command : record.records)
        if (command.numberID == computerNumber) AICommadMgr::instance->PushAICommands(command);
}

void AIDebugGameMgr::Init() {
    BeginAgainst(computerNumber, true);
    PushComputerCommands(LoadRecord());
}

}  // namespace ZQ
