#pragma once
#include "game/match/debug/debug_game_mgr.h"

namespace ZQ {

struct Record;

// The same against a computer player, who repeats what he did in content/Record/AI.json.
class AIDebugGameMgr : public DebugGameMgr {
public:
    static constexpr int computerNumber = 1000625;

    static Record LoadRecord();  // an empty one when the file cannot be read
    static void PushComputerCommands(const Record& record);

    void Init() override;

    BOOST_DESCRIBE_CLASS(AIDebugGameMgr, (DebugGameMgr), (), (), ())
};

}  // namespace ZQ
