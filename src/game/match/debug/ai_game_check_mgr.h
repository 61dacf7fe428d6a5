#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// For developers: a manager that adds nothing. Whoever makes it brings players and clock.
class AIGameCheckMgr : public GameMgr {
    BOOST_DESCRIBE_CLASS(AIGameCheckMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
