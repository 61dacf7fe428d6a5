#pragma once
#include "game/guide/scripted_game_mgr.h"

namespace ZQ {

// A battle of the old training list. Nobody is told how it ended.
class GuideGameMgr : public ScriptedGameMgr {
public:
    void OpenGameEndUIDirectly(const GameResultModel& result) override;

protected:
    void FinishTraining(BattleResult result) override { OpenGameEndUI(result); }

    BOOST_DESCRIBE_CLASS(GuideGameMgr, (ScriptedGameMgr), (), (), ())
};

}  // namespace ZQ
