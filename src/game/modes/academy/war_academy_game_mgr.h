#pragma once
#include "game/guide/scripted_game_mgr.h"

namespace ZQ {

struct SDTraining;

// A battle of the war academy. A win is reported to the server, and the battle stands still without it.
class WarAcademyGameMgr : public ScriptedGameMgr {
public:
    static WarAcademyGameMgr* Current();  // none in every other battle

    void SetWarStageData(int chapter, int stage);
    const SDTraining* training() const { return _training; }  // of that stage
    bool isFirstChallenge() const { return _isFirstChallenge; }

    void OnOnceAgainBtnClick();
    void DestroyUI() override;
    void OpenGameEndUIDirectly(const GameResultModel& result) override;

protected:
    void Created() override;
    void Started() override;
    void FinishTraining(BattleResult result) override;

private:
    void OnDisconnect();
    void OnReconnect();
    engine::Routine OpenBattlePanel();
    void ShowResultUI(const GameResultModel& result);
    void EndFirstBattle(const GameResultModel& result);

    const SDTraining* _training = nullptr;
    bool _isFirstChallenge = true;
    engine::Ref<engine::Node> _warAcademyBattlePanel;

    BOOST_DESCRIBE_CLASS(WarAcademyGameMgr, (ScriptedGameMgr), (), (), ())
};

}  // namespace ZQ
