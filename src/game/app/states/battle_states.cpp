/*
 * Decides where the player goes when a network battle loses its server, and loads recorded
 * battles. InBatteState sorts a loss by its error into main UI, login or reconnecting, while
 * DisconnectedState halts the lock step and moves on to reconnecting. RecordState works through a
 * coroutine that carries the number of its entry, so that it stops once the state has been left.
 */
#include "game/app/states/battle_states.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "data/constant.h"
#include "engine/clock.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"
#include "game/app/level_load_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/match/game_mgr.h"
#include "game/profile/record_controller.h"
#include "net/network_helper.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

void InBatteState::OnEnter() {
    // It ended while the player was away.
    if (GameMgr::Instance && GameMgr::Instance->gameOver()) BattleMsgMgr::ReSendGameOver();
}

void InBatteState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    GameState::OnDisconnect(pcType, error);
    // Only the fight server's loss matters here, and once the game-over message has come there is
    // nothing left to reconnect for.
    if (pcType != PomeloClientType::FightServer || !GameMgr::Instance || GameMgr::Instance->recvGameOver()) return;
    GameStateController& states = *GameStateController::instance;
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        // After these four no reconnect is tried; the player goes straight to the main UI.
        case DisconnectError::GameOver:
        case DisconnectError::InvalidRequest:
        case DisconnectError::NoOneSendResult:
        case DisconnectError::InvalidGameOver:
            return states.SetNextState(GameStateType::MainUI);
        case DisconnectError::DupLogin:
            return GlobalMgr::instance->BackToLogin();
        case DisconnectError::ServerBusy:
            states.SetNextState(GameStateType::MainUI);
            return NoteController::ShowNote(Constant::SERVER_BUSY_ERROR);
        // An error without a case of its own leads to a reconnect attempt.
        default:
            states.SetNextState(GameStateType::Reconneting);
    }
}

void DisconnectedState::OnEnter() {
    // Without a started battle there is nothing to resume, so the error is logged and no other
    // state is asked for.
    if (!GameMgr::Instance || !GameMgr::Instance->gameStart())
        return ZQLogger::LogError(LogModule::Debug, "Disconnect and game is not start, need relogin");
    ZQLogger::LogError(LogModule::Pomelo, "Disconnected by battle server diconnet handler");
    LockStepEngine::Disconnect();
    GameStateController::instance->SetNextState(GameStateType::Reconneting);
}

void RecordState::OnEnter() {
    ZQLogger::Log(LogModule::Debug, "begin load record ", engine::Time().number);
    // The scene in between holds LoadSceneRoot, which brings up the loading screen before the
    // battle scene is loaded.
    LevelLoadController::LoadLevel("Load");
    CoroutineHelper::StartCoroutineBehaviour(DelayLoadLevel(entry()));
}

engine::Routine RecordState::DelayLoadLevel(long long entry) {
    co_await engine::Seconds{0.3f};
    // The player may have left during the wait, so the entry is checked before the battle scene is
    // loaded and again after the next frame. If the scene cannot be loaded, the playback is not
    // started.
    if (!IsCurrent(entry) || !LoadBattleScene(RecordController::instance->recordBattleID())) co_return;
    co_await engine::NextFrame{};
    if (IsCurrent(entry)) CoroutineHelper::StartCoroutineBehaviour(RecordController::instance->LoadCallBack());
}

}  // namespace ZQ
