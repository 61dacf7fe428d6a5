#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// A battle of the ladder, or one between friends, through the fight server.
class OneVersusOneGameMgr : public GameMgr {
public:
    void DoBattleReuslt() override;
    void OnLoadClose() override;

protected:
    void Frame() override;

    BOOST_DESCRIBE_CLASS(OneVersusOneGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
