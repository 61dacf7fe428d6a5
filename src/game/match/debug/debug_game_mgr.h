#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// For developers: a battle on this device against a second player who does nothing.
class DebugGameMgr : public GameMgr {
public:
    void Init() override { BeginAgainst(2, false); }

protected:
    void BeginAgainst(int numberID, bool isAI);

    BOOST_DESCRIBE_CLASS(DebugGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
