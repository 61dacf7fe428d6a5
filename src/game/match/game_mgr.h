#pragma once
#include <memory>
#include <string>

#include "battle/frame/battle_host.h"
#include "battle/frame/fight_common_mgr.h"
#include "engine/node.h"

namespace ZQ {

class SceneBattleView;
struct GameResultModel;
namespace Protocol::ServerResponseInterFace::Fight::FightHandler {
struct GetActionsHistory;
}

// Runs the battle of the scene, from the loading screen to the end window; every mode has a manager of its own.
//
//     auto* manager = GameMgr::Create<OneVersusOneGameMgr>(battleID);  // view, battle, manager: Created has run
//     ... players and cards, here or in the mode's Init ...
//     before its first frame: Started, and in it Init; when the loading screen is gone: OnLoadClose
//     at the end: one of Win to PerfectLost, then OpenGameEndUI, then OnGameEndClose or OnGameEndBtnClick
//
// A mode that overrides Created or Destroyed calls the base.
class GameMgr : public engine::Component, public BattleHost {
public:
    static inline GameMgr* Instance = nullptr;

    // The manager of a mode with its battle, on a new node "Mgr", which comes and goes with the scene. None when there
    // is no such battle.
    template <class Manager>
    static Manager* Create(const std::string& battleID) {
        return static_cast<Manager*>(Create(battleID, [](engine::Node* on) -> GameMgr* { return on->Add<Manager>(); }));
    }
    GameMgr();
    ~GameMgr() override;

    const int beganUnder;  // which of the account's statements, for the Credit of its awards

    bool gameStart() const { return _battle && _battle->gameStart(); }
    bool gameOver() const { return _battle && _battle->gameOver(); }
    bool recvGameOver() const { return _recvGameOver; }  // the server has told the result
    const SDBattle* sdbattle() const { return _battle ? _battle->sdBattle() : nullptr; }
    bool isGuide() const;
    bool isTowerClimb() const override { return _isTowerClimb; }
    bool isRecord() const override { return _record; }
    bool multiPlayerMode() const override;
    bool isReconneting() const override;
    bool towerCanOpenGameEnd() const;

    virtual void DestroyUI();  // all windows of the battle
    virtual void DoBattleReuslt() {}
    virtual void PlayDeadAnim(BattleResult result);
    virtual void Init();
    virtual void Clear();
    virtual void Win(int endFrame);
    virtual void Lose(int endFrame);
    virtual void Draw(int endFrame);
    virtual void PerfectWin(int endFrame);
    virtual void PerfectLost(int endFrame);
    virtual void OnLoadClose();  // the loading screen is gone
    virtual void OpenGameEndUIDirectly(const GameResultModel& result);
    virtual void OnGameEndBtnClick();  // leaves for the main screen

    bool isBattleUIOpen() const;  // InitBattleUI has run
    void SetRecord() { _record = true; }
    void SetInitBattleUIAfterInit() { _initBattleUIWhenInit = true; }
    void InitBattleUI();  // HUD, fog and picking; each only once
    void OpenVSPanel();   // the versus screen for a while, then InitBattleUI

    void SetNextKeyFrame(int nextKeyFrame);
    // After Init, where no server releases frames. So many ms of the battle are due at once.
    void BeginLocalClock(long long headStart = 0);

    // The end window opens once the castle has been seen to fall.
    void OpenGameEndUI(BattleResult result) override;
    void OpenGameEndUI(BattleResult result, int changeIntergral, int finalIntergral);
    void OpenGameEndUI(const GameResultModel& result);
    void OnGameEndClose();  // leaves, and the account takes the points of the result

    // To and from the fight server
    void SendCommand(const PlayerCommand& command) override;
    void SendResult(BattleResult result, int endFrame, bool isAsAI) override;
    void OnKeyFrame() override;
    void EnterInBattle() override;
    void OnGameOverMsgHandler() { _recvGameOver = true; }
    void DoRecvGameOverMsg(const GameResultModel& result);

protected:
    void Created() override { OnSceneStart(); }
    void Started() override { OnSceneReady(); }
    void Frame() override { OnRenderFrame(); }
    void Destroyed() override { OnSceneEnd(); }

    void OnSceneStart();
    void OnSceneReady();
    void OnRenderFrame();
    void OnRenderFrameIfConnected();  // the Frame of battles over the network, which stand still without their server
    void OnSceneEnd();

    static engine::Node* OpenBattleWindow(std::string_view name);  // of the battle's folder, as the current one
    engine::Routine ShowBattleWaitUI();

    std::unique_ptr<FightCommonMgr> _battle;
    engine::Ref<engine::Node> _gameEndUI;
    bool _isTowerClimb = false;

private:
    using History = Protocol::ServerResponseInterFace::Fight::FightHandler::GetActionsHistory;

    static GameMgr* Create(const std::string& battleID, GameMgr* (*addTo)(engine::Node*));
    void OnBattleResult(BattleResult result, int endFrame);
    void OnHistory(const History& reply);
    void DoHistory(const History& reply);
    engine::Routine WaitForHistoryFinish();
    engine::Routine AwaitResult(int report);
    engine::Routine DelayOpenGameEndUI(GameResultModel result);
    engine::Routine ShowVSPanel();
    void InitVSPanel();
    void LeaveForMainUI();

    std::unique_ptr<SceneBattleView> _view;
    std::unique_ptr<GameResultModel> _gameResult;  // what the server told
    engine::Ref<engine::Node> _vsPanel, _recoveryHistoryWindow, _battleWaitUI;
    double _battleEndTime = 0;  // game time
    int _reports = 0;           // of the result, to the server
    bool _record = false, _initBattleUIWhenInit = false;
    bool _getHistroy = false;  // its request is on the way
    bool _recvGameOver = false, _doRecvGameoverMsg = false;
    bool _accumulateTimeComed = false;  // the tower has waited long enough for the awards of its last wave

    BOOST_DESCRIBE_CLASS(GameMgr, (), (), (), ())
};

}  // namespace ZQ
