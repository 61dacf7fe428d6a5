#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// Runs a battle against a scripted opponent, on this device alone and under its tutorial.
class ScriptedGameMgr : public GameMgr {
public:
    // For the state of such a battle: the first before it loads the scene, the second last of all.
    static void LeaveMenus();
    void LoadLesson(const std::vector<std::string>& steps);  // rows of SDBattleGuide

    void Init() override;
    void DestroyUI() override;
    void OnLoadClose() override {}  // the HUD is there already
    void OnGameEndBtnClick() override;

    void Win(int) override { End(BattleResult::Win); }
    void PerfectWin(int) override { End(BattleResult::Win); }
    void Draw(int) override { End(BattleResult::Draw); }
    void Lose(int) override { End(BattleResult::Lose); }
    void PerfectLost(int) override { End(BattleResult::PerfectLose); }

protected:
    void Created() override;
    void Started() override;
    void Destroyed() override;

    virtual void FinishTraining(BattleResult result) = 0;

private:
    void End(BattleResult result);
    void OnNewCardsSeen() { OnGameEndBtnClick(); }
    engine::Routine CloseLoadUI();
    static void ClearTutorial();

    BOOST_DESCRIBE_CLASS(ScriptedGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
