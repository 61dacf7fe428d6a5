#pragma once
#include "battle/match/view/game_mgr.h"
#include "data/tables/modes.h"

namespace ZQ {

// A battle of the war academy.
class WarAcademyGameMgr : public GameMgr {
public:
    void SetWarStageData(int /*chapter*/, int /*stage*/) {}
    const SDTraining* training() const { return nullptr; }  // of that stage

    BOOST_DESCRIBE_CLASS(WarAcademyGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
