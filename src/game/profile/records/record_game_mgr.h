#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

namespace Protocol {
struct History1V1;
}

// A recorded battle, played again: without a server, without fog, and without consequences.
class RecordGameMgr : public GameMgr {
public:
    void SetIntergral(int changeIntergral, int finalIntergral);  // for the end window
    void TakeIntegralsFrom(const Protocol::History1V1& entry);   // those of the player whose side is watched

    void DestroyUI() override;
    void Init() override;
    void OnLoadClose() override;
    void Win(int) override { ShowResult(BattleResult::Win); }
    void Lose(int) override { ShowResult(BattleResult::Lose); }
    void Draw(int) override { ShowResult(BattleResult::Draw); }
    void PerfectWin(int) override { ShowResult(BattleResult::PerfectWin); }
    void PerfectLost(int) override { ShowResult(BattleResult::PerfectLose); }

private:
    void ShowResult(BattleResult result) { OpenGameEndUI(result, _changeIntergral, _finalIntergral); }

    int _changeIntergral = 0, _finalIntergral = 0;

    BOOST_DESCRIBE_CLASS(RecordGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
