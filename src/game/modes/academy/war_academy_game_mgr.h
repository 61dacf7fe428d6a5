#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

struct SDTraining;

// A battle of the war academy.
class WarAcademyGameMgr : public GameMgr {
public:
    static WarAcademyGameMgr* Current();  // none in every other battle

    void SetWarStageData(int chapter, int stage);
    const SDTraining* training() const { return _training; }  // of that stage
    bool isFirstChallenge() const { return _isFirstChallenge; }

    void OnOnceAgainBtnClick();

private:
    const SDTraining* _training = nullptr;
    bool _isFirstChallenge = true;

    BOOST_DESCRIBE_CLASS(WarAcademyGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
