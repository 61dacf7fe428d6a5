/*
 * Runs one battle scene from its creation to the return to the main screen. Create joins a view,
 * the simulation and the manager component; the component's scene callbacks then start the battle,
 * step it every frame and clear it at the end. The simulation hands its result to OnBattleResult,
 * which passes it to a method per outcome, and a later call opens the end window. Longer waits are
 * routines that look at flags such as _recvGameOver, which other calls set meanwhile. _battle is
 * null until Create has filled it and again after Clear, so starting and stepping test it first.
 */
#include "game/match/game_mgr.h"

#include <limits>

#include "base/clock.h"
#include "base/convert_helper.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/player_command.h"
#include "battle/frame/time_mgr.h"
#include "battle/match/player_mgr.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/account/login_scene_mgr.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/app/load_ui.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/device/mesh_combine_helper.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/hp_bar.h"
#include "game/hud/input_mgr.h"
#include "game/match/fight_pushes.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/match/matching/vs_panel_controller.h"
#include "game/match/result/game_end_ui.h"
#include "game/match/result/game_result_model.h"
#include "game/match/scene_battle_view.h"
#include "game/match/sub_strate_group.h"
#include "game/match/sub_strate_home_base.h"
#include "game/modes/academy/war_academy_game_mgr.h"
#include "game/modes/tower/tower_climb_battle_mgr.h"
#include "game/profile/player_info_controller.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "net/messages/fight.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

constexpr float castleFallSeconds = 3;     // between the battle's end and its window
constexpr float resultPatience = 3;        // seconds, until the player is told that the server's result is awaited
constexpr float resultDeadline = 15;       // seconds; the server waits ten for the other player's
constexpr long long towerPatience = 5000;  // ms

GameStateType CurrentState() { return GameStateController::instance->curStateType(); }

void AllowCameraMoves(bool isAllowed) {
    if (CameraMgr::instance) CameraMgr::instance->SetAllowMoveByPlayer(isAllowed);
}

void ShowNetwork(bool isBad) {
    if (BattleUIMgr::instance) BattleUIMgr::instance->ShowNetwork(isBad);
}

}  // namespace

GameMgr::GameMgr() : beganUnder(Accout::statementNumber()) {}
// Defined here and not in the header, where SceneBattleView and GameResultModel are only declared:
// the unique_ptr members need the complete types to delete them.
GameMgr::~GameMgr() = default;

// The battle is made with a bare pointer to the view, so the manager takes both and must keep the
// view for as long as the battle. An unknown battle gives null, but the manager before it has been
// destroyed by then. Adding the component already runs Created, at a time when _battle is still
// empty.
GameMgr* GameMgr::Create(const std::string& battleID, GameMgr* (*addTo)(engine::Node*)) {
    if (Instance) engine::Node::Destroy(Instance->node());  // later it would take the new battle's pools with it
    auto view = std::make_unique<SceneBattleView>();
    auto battle = FightCommonMgr::Create(battleID, view.get());
    if (!battle) return nullptr;
    GameMgr* manager = addTo(engine::Node::Create("Mgr"));
    battle->host(manager);
    // The bare pointer will do, since the manager owns the battle that calls back.
    battle->ResgisterGameResult([manager](BattleResult result, int frame) { manager->OnBattleResult(result, frame); });
    manager->_view = std::move(view);
    manager->_battle = std::move(battle);
    return manager;
}

bool GameMgr::isGuide() const { return _battle && _battle->battleType() == BattleType::guide; }

// One-versus-one is told by the battle's enum, a championship by the type in its table row. A
// single-player battle gets no waiting window from ShowBattleWaitUI because of this.
bool GameMgr::multiPlayerMode() const {
    return _battle && (_battle->battleType() == BattleType::oneVersusOne ||
                       FightCommonMgr::isChampionShips(sdbattle()->BattleType));
}

bool GameMgr::isReconneting() const { return CurrentState() == GameStateType::Reconneting; }

// Polled by DelayOpenGameEndUI: true once the data of the finished wave has come or the wait for
// it has run out.
bool GameMgr::towerCanOpenGameEnd() const {
    return _accumulateTimeComed || TowerClimbBattleMgr::getFinishTowerWaveDataSucess();
}

engine::Node* GameMgr::OpenBattleWindow(std::string_view name) {
    return UIManager::OpenUI(Str(Constant::BATTLE_UI_PATH, name), true);
}

// ---- The beginning

void GameMgr::OnSceneStart() {
    if (LoginSceneMgr::instacne) LoginSceneMgr::instacne->CloseRenderFog();
    Instance = this;
}

void GameMgr::OnSceneReady() {
    if (!_battle) return;
    if (LoadUI::instance) {
        // Held as a Ref, because the loading screen may close after the manager has gone.
        LoadUI::instance->OnLoadUIClose = [manager = engine::Ref<GameMgr>(this)] {
            if (manager) manager->OnLoadClose();
        };
    }
    // Must come before the loading screen closes: OnLoadClose leads to InitBattleUI, which gives
    // up on a battle that is not inited, and the HUD would be missing.
    Init();
    // Only now: a bar that is full already closes the screen inside this call.
    if (LoadUI::instance) LoadUI::instance->DestroyUICoroutine();
}

// When the battle can't be initialised, music, camera and HUD are left alone. Only the first entry
// of the music list is played, the same one that OnSceneEnd stops.
void GameMgr::Init() {
    if (!_battle->Init()) return;
    if (const auto& music = sdbattle()->BattleFirstMusicID; !music.empty()) AudioMgr::instance->PlayMusic(music[0]);
    if (CameraMgr::instance) CameraMgr::instance->InitCameraPos();
    if (_initBattleUIWhenInit) InitBattleUI();
}

void GameMgr::OnLoadClose() { InitBattleUI(); }

// InputMgr serves as the mark because InitBattleUI adds it last.
bool GameMgr::isBattleUIOpen() const { return node()->Get<InputMgr>() != nullptr; }

// Can be reached from Init, OnLoadClose and ShowVSPanel. The HUD and the InputMgr are looked for
// first, so a second call doesn't add them again.
void GameMgr::InitBattleUI() {
    if (!_battle || !_battle->inited()) return;
    if (!BattleUIMgr::instance) OpenBattleWindow("BattleUI");
    if (FogOfWarMgr* fog = FogOfWarMgr::instance) {
        fog->Init();
        if (sdbattle()->OpenWarFog == 0) fog->CloseFogOfWar();
    }
    if (!isBattleUIOpen()) node()->Add<InputMgr>();
}

void GameMgr::OpenVSPanel() { Start(ShowVSPanel()); }

engine::Routine GameMgr::ShowVSPanel() {
    AllowCameraMoves(false);
    _vsPanel = OpenBattleWindow(VSPanelController::name);
    InitVSPanel();
    // The constant is in milliseconds: 2500 would keep the panel for 2.5 seconds.
    co_await engine::Seconds{ConvertHelper::ConvertToInt(SDConstant::GetValue("VS_ANIM_TIME")) * 0.001f};
    if (!isGuide()) OpenBattleWindow("BattleBegin");
    engine::Node::Destroy(_vsPanel);
    // The player may have left for the login or the main screen during the wait; a HUD must not
    // open there.
    if (CurrentState() == GameStateType::Login || CurrentState() == GameStateType::MainUI) co_return;
    InitBattleUI();
    AllowCameraMoves(true);
}

void GameMgr::InitVSPanel() {
    if (!_vsPanel) return;
    VSPlayerData own, other;
    for (const Player* player : PlayerMgr::instance->playerList()) {
        // Whoever isn't the own player lands in other, so among several opponents the last in the
        // list is shown.
        VSPlayerData& side = player == PlayerMgr::instance->ownPlayer() ? own : other;
        side = {player->nickName(), player->intergral(), Str(player->portraitID())};
    }
    const VSPanelData battle{IDSHelper::GetText(sdbattle()->BattleGrade), IDSHelper::GetText(sdbattle()->SceneName)};
    _vsPanel->Get<VSPanelController>()->InitData(battle, own, other);
}

// ---- While it runs

void GameMgr::SetNextKeyFrame(int nextKeyFrame) { LockStepEngine::SetNextKeyFrame(nextKeyFrame); }

// Puts the start of the lock step into the past. With a headStart of 3000 the time since the start
// is about 3000 ms at once, and the next Update has that much battle to catch up with.
void GameMgr::BeginLocalClock(long long headStart) {
    if (!_battle->inited()) return;
    TimeMgr::instance->BeginLockStep(SteadyNow() - headStart);
    // No server will name the next key frame, so the limit is moved out of reach and the
    // simulation never stops to wait for one.
    SetNextKeyFrame(std::numeric_limits<int>::max());
}

void GameMgr::OnRenderFrame() {
    if (!_battle || !_battle->inited() || gameOver()) return;
    // Updated before gameStart is asked, so the clock also runs while the battle has yet to begin.
    TimeMgr::instance->Update();
    if (!gameStart()) return;
    LockStepEngine::Update(TimeMgr::instance->GetTimeSinceLockStep());
    ShowNetwork(LockStepHelper::isBadNetwork());
}

void GameMgr::OnRenderFrameIfConnected() {
    // A record needs no connection. Other battles aren't stepped at all while it is down; only the
    // network sign is shown.
    if (isRecord() || GameStateController::instance->isConnected())
        OnRenderFrame();
    else
        ShowNetwork(true);
}

void GameMgr::SendCommand(const PlayerCommand& command) {
    PomeloMsgSender::SendBattleCommand(command.executedFrame, static_cast<int>(command.CommandType()),
                                       command.GetParams());
}

void GameMgr::EnterInBattle() {
    // The state is asked for only when it isn't the current one, so that a running battle doesn't
    // enter it again.
    if (CurrentState() != GameStateType::InBattle) GameStateController::instance->SetNextState(GameStateType::InBattle);
}

// ---- Back after a loss

void GameMgr::OnKeyFrame() {
    const bool hasCaughtUp = GameStateController::instance->nextStateType() == GameStateType::InBattle;
    // The exchange has to stay last: it sets _getHistroy only when the other tests have let the
    // call through. Key frames that arrive while the request is on its way find it true and
    // return, so there is one request at a time.
    if (!isReconneting() || hasCaughtUp || std::exchange(_getHistroy, true)) return;
    if (!_recoveryHistoryWindow && !LoginController::instance->isLoginUIShow())
        _recoveryHistoryWindow = UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, "RecoveryHistory"), true);
    // Both callbacks hold a Ref, since the answer or the loss may come after the scene has ended.
    const engine::Ref<GameMgr> manager = this;
    const SendHandle request = PomeloMsgSender::SendGetHistory([manager](const History& reply) {
        if (manager) manager->OnHistory(reply);
    });
    // Clearing the flag lets the next key frame ask again.
    request.OnLost([manager] {
        if (manager) manager->_getHistroy = false;
    });
}

void GameMgr::OnHistory(const History& reply) {
    // Cleared before the state is tested; otherwise a reply that comes too late would block the
    // request of the next reconnection.
    _getHistroy = false;
    if (!isReconneting()) return;
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
        DoHistory(reply);
    else
        GameStateController::instance->SetNextState(GameStateType::Reconneting, true);
}

void GameMgr::DoHistory(const History& reply) {
    if (reply.commands.present()) {
        // The engine is put into reconnecting before it gets the commands. WaitForHistoryFinish
        // then watches that condition to know when the past has been replayed.
        LockStepEngine::Reconnect();
        BattleMsgMgr::RecvHistory(reply.commands);
    }
    GameStateController::instance->SetNextState(GameStateType::InBattle);
    Start(WaitForHistoryFinish());
}

// Also ends when the server has told the result, so the recovery window can't stay over the end of
// the battle.
engine::Routine GameMgr::WaitForHistoryFinish() {
    while (LockStepHelper::isReConnect() && !_recvGameOver) co_await engine::NextFrame{};
    engine::Node::Destroy(_recoveryHistoryWindow);
}

// ---- The end

void GameMgr::OnBattleResult(BattleResult result, int endFrame) {
    ZQLogger::Log(LogModule::Debug, "end frame is ", endFrame);
    DoBattleReuslt();
    // DelayOpenGameEndUI counts the castle's fall from this moment, in game time, however late the
    // server's result comes.
    _battleEndTime = engine::Time().now;
    PlayDeadAnim(result);
    // Otherwise the castle that falls sends the HUD away.
    if (result == BattleResult::Draw && BattleUIMgr::instance) BattleUIMgr::instance->HideAll();
    // Each outcome has a virtual method, so a mode can replace what a single one does. Other
    // values report nothing.
    switch (result) {
        case BattleResult::Lose:
            return Lose(endFrame);
        case BattleResult::Win:
            return Win(endFrame);
        case BattleResult::Draw:
            return Draw(endFrame);
        case BattleResult::PerfectWin:
            return PerfectWin(endFrame);
        case BattleResult::PerfectLose:
            return PerfectLost(endFrame);
        default:
            return;
    }
}

// Lets the loser's castle fall. On a loss the own group passes the test (true != true is false);
// on a win the own group is skipped (true != false) and the first other group falls. Nothing falls
// on a draw.
void GameMgr::PlayDeadAnim(BattleResult result) {
    if (!IsWin(result) && !IsLoss(result)) return;
    const TeamNum own = PlayerMgr::instance->ownTeam()->teamNum();
    for (const SubStrateGroup* group : SubStrateGroup::subStateGroupList()) {
        if ((group->teamNum == own) != IsLoss(result)) continue;
        if (SubStrateHomeBase* castle = group->homeBaseModel()) castle->Dead();
        return;
    }
}

void GameMgr::Win(int endFrame) { BattleMsgMgr::SendGameOver(BattleResult::Win, endFrame); }
void GameMgr::Lose(int endFrame) { BattleMsgMgr::SendGameOver(BattleResult::Lose, endFrame); }
void GameMgr::Draw(int endFrame) { BattleMsgMgr::SendGameOver(BattleResult::Draw, endFrame); }
void GameMgr::PerfectWin(int endFrame) { BattleMsgMgr::SendGameOver(BattleResult::PerfectWin, endFrame); }
void GameMgr::PerfectLost(int endFrame) { BattleMsgMgr::SendGameOver(BattleResult::PerfectLose, endFrame); }

void GameMgr::SendResult(BattleResult result, int endFrame, bool isAsAI) {
    PomeloMsgSender::SendGameOver(static_cast<int>(result), endFrame, isAsAI);
    // Each report has its number, and a newer one makes the older deadline void. If report 1 is
    // followed by report 2 after 10 seconds, the routine of 1 wakes at 15, finds _reports at 2 and
    // does nothing; that of 2 wakes at 25.
    Start(AwaitResult(++_reports));
}

// A server that says nothing counts as gone. Once the player is back, the report is sent again.
engine::Routine GameMgr::AwaitResult(int report) {
    co_await engine::RealSeconds{resultDeadline};
    if (report == _reports && !_recvGameOver) PomeloStatueMgr::Disconnect(PomeloClientType::FightServer, "NoReply");
}

engine::Routine GameMgr::ShowBattleWaitUI() {
    if (!multiPlayerMode()) co_return;
    co_await engine::Seconds{resultPatience};
    // The result may have come during the wait, and then the window would have nobody to close it.
    if (!_doRecvGameoverMsg) _battleWaitUI = OpenBattleWindow("BattleWaitUI");
}

void GameMgr::DoRecvGameOverMsg(const GameResultModel& result) {
    // Set first, so that a ShowBattleWaitUI still waiting opens nothing. The copy of the result is
    // kept for OnGameEndClose.
    _doRecvGameoverMsg = true;
    engine::Node::Destroy(_battleWaitUI);
    _gameResult = std::make_unique<GameResultModel>(result);
    OpenGameEndUI(result);
}

void GameMgr::OpenGameEndUI(BattleResult result) { OpenGameEndUI(GameResultModel{.result = result}); }

void GameMgr::OpenGameEndUI(BattleResult result, int changeIntergral, int finalIntergral) {
    OpenGameEndUI({.result = result, .changeIntergral = changeIntergral, .finalIntergral = finalIntergral});
}

void GameMgr::OpenGameEndUI(const GameResultModel& result) {
    engine::Time().scale = 1;  // a window that stopped it lies below the end's, out of reach
    Start(DelayOpenGameEndUI(result));
}

// Takes the result by value: the routine outlives the call that started it, and a reference could
// dangle after the first wait.
engine::Routine GameMgr::DelayOpenGameEndUI(GameResultModel result) {
    if (isTowerClimb()) {
        const long long deadline = SteadyNow() + towerPatience;
        while (!towerCanOpenGameEnd()) {
            co_await engine::NextFrame{};
            // At the deadline this makes towerCanOpenGameEnd true, so the loop ends after about 5
            // seconds even if the data never comes.
            _accumulateTimeComed = SteadyNow() >= deadline;
        }
        _accumulateTimeComed = false;
    } else if (WarAcademyGameMgr::Current()) {
        co_await engine::NextFrame{};
    } else if (result.result != BattleResult::Draw) {
        // A result 1.2 seconds after the battle's end waits another 1.8; one after 4 seconds gives
        // -1 and opens at once.
        const auto left = static_cast<float>(castleFallSeconds - (engine::Time().now - _battleEndTime));
        if (left > 0) co_await engine::Seconds{left};
    }
    // Several calls may have been waiting; the first opens the window and the others find it
    // there.
    if (!_gameEndUI) OpenGameEndUIDirectly(result);
}

void GameMgr::OpenGameEndUIDirectly(const GameResultModel& result) {
    _gameEndUI = OpenBattleWindow("GameEnd");
    if (_gameEndUI) _gameEndUI->Get<GameEndUI>()->InitResult(result);
}

// ---- Leaving

void GameMgr::OnGameEndBtnClick() { LeaveForMainUI(); }

void GameMgr::OnGameEndClose() {
    // _gameResult is set only by DoRecvGameOverMsg, so an end window opened without the server
    // leaves the account's points as they are. So do a negative final value and a friendMatch.
    if (_battle->battleType() != BattleType::friendMatch && _gameResult && _gameResult->finalIntergral >= 0)
        Accout::SetIntergral(_gameResult->finalIntergral);
    LeaveForMainUI();
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->DestroyTempBoxScene();
}

void GameMgr::LeaveForMainUI() {
    if (const auto guide = BattleGuideMgr::instance) guide->Clear();
    DestroyUI();
    LevelLoadController::LoadLevel("Load");
    GameStateController::instance->SetNextState(GameStateType::MainUI);
}

void GameMgr::DestroyUI() {
    if (BattleUIMgr::instance) BattleUIMgr::instance->DestroyUI();
    if (HpBarPanel::instance) engine::Node::Destroy(HpBarPanel::instance->node());
    if (FogOfWarMgr::instance) FogOfWarMgr::instance->DestroyUI();
    engine::Node::Destroy(_gameEndUI);
}

void GameMgr::OnSceneEnd() {
    // Has to precede Clear, which drops the battle and with it the table row that names the music.
    if (_battle && AudioMgr::instance && !sdbattle()->BattleFirstMusicID.empty())
        AudioMgr::instance->StopMusic(sdbattle()->BattleFirstMusicID[0]);
    Clear();
}

// Not left to the destructor, which may run when the next scene has its pools already.
void GameMgr::Clear() {
    LockStepHelper::Clear();
    // The battle goes before the view, to which it was given a bare pointer.
    _battle.reset();
    _view.reset();
    MeshCombineHelper::Clear();
    NoteController::Clear();
    if (CameraMgr::instance) CameraMgr::instance->Clear();
    if (const auto profile = PlayerInfoController::instance) profile->Clear(false);
    // A newer manager may have taken Instance already, and must keep it.
    if (Instance == this) Instance = nullptr;
}

}  // namespace ZQ
