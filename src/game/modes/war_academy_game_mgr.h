#pragma once
#include "data/tables/modes.h"
#include "game/match/game_mgr.h"

namespace ZQ {

// A battle of the war academy.
class WarAcademyGameMgr : public GameMgr {
public:
    void SetWarStageData(int /*chapter*/, int /*stage*/) {}
    const SDTraining* training() const { return nullptr; }  // of that stage

    BOOST_DESCRIBE_CLASS(WarAcademyGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
