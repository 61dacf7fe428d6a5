#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// A climb of the tower: wave after wave of computer units.
class TowerClimbGameMgr : public GameMgr {
    BOOST_DESCRIBE_CLASS(TowerClimbGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
