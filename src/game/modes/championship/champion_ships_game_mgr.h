#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// A battle of the championship, through the fight server. Its result counts for the run as its end window opens.
class ChampionShipsGameMgr : public GameMgr {
public:
    void OnLoadClose() override { OpenVSPanel(); }
    void OpenGameEndUIDirectly(const GameResultModel& result) override;

protected:
    void Frame() override;

    BOOST_DESCRIBE_CLASS(ChampionShipsGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
