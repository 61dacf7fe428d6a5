/*
 * Brings a player back into a running battle: connect to the fight server, re-enter the fight area
 * and, if no game manager is left, fetch the battle's starting data and rebuild the scene. A
 * failed step sets _failed, which OnUpdate turns into a delayed new entry of this same state. A
 * lost fight connection enters it again directly or, when the battle is over, goes to the main
 * menu.
 */
#include "game/app/states/reconnecing_state.h"

#include "base/convert_helper.h"
#include "base/event_mgr.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/match/game_mgr.h"
#include "game/match/matching/all_player_ready_data.h"
#include "net/messages/fight.h"
#include "net/network_helper.h"

namespace ZQ {

void ReconnecingState::OnEnter() {
    // Clears a failure left from the last entry. _reconnectDelay is kept on purpose: it has to
    // grow from one attempt to the next.
    _failed = false;
    // Without the scene connection there is no way to a gate. Once that is back, it brings this state in again.
    if (PomeloStatueMgr::IsServerConnected()) ConnectFightServer();
}

void ReconnecingState::ConnectFightServer() {
    PomeloStatueMgr::ConnectServer(PomeloClientType::FightServer, [this](const PomeloResult& result) {
        if (!IsCurrent(entry())) return;
        if (NetworkHelper::CheckPomeloCodeIsSuccess(result.code))
            ReturnToFightArea();
        else
            _failed = true;
    });
}

void ReconnecingState::ReturnToFightArea() {
    using Reply = Protocol::ServerResponseInterFace::GameConnector::EntryHandler::ReconnectFightArea;
    // With a game manager still alive the sequence ends at this reply, since the scene and its
    // data are still there.
    PomeloMsgSender::SendReconnectFightChannel(Accout::token(), [this, entry = entry()](const Reply& reply) {
        if (!IsCurrent(entry)) return;
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code))
            _failed = true;
        else if (!GameMgr::Instance)  // a running one asks for what it missed
            RecallBattle();
    });
}

void ReconnecingState::RecallBattle() {
    using Reply = Protocol::ServerResponseInterFace::Fight::FightHandler::RecallOnAllPlayersReadyMessage;
    // Asks for the message that all players were ready, which holds what is needed to set up the
    // battle from nothing.
    PomeloMsgSender::SendRecallPlayerReady([this, entry = entry()](const Reply& reply) {
        if (!IsCurrent(entry)) return;
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code))
            _failed = true;
        else
            Rebuild({reply});
    });
}

void ReconnecingState::Rebuild(const AllPlayerReadyData& battle) {
    // The server has answered every step, so the next loss starts again with no wait.
    _reconnectDelay = 0;
    // The menu is there when the player comes from it and not straight from a battle scene. It is
    // cleared a frame later, in a routine of its own, while the battle scene is already being
    // asked for.
    if (MainUIController::instance) {
        if (!LoginController::instance->isUseLoginUILoad()) LevelLoadController::LoadLevel("Load");
        CoroutineHelper::StartCoroutineBehaviour(WaitOneFrameClearMainui(entry()));
    }
    if (LoadBattleScene(Str(battle.battleID)))
        CoroutineHelper::StartCoroutineBehaviour(WaitLevelLoadFinish(entry(), battle));
}

engine::Routine ReconnecingState::WaitOneFrameClearMainui(long long entry) {
    co_await engine::NextFrame{};
    // Looked up again after the wait, as the menu may have gone in that frame.
    if (IsCurrent(entry) && MainUIController::instance) MainUIController::instance->Clear(false);
}

// The battle is taken by value: Rebuild gets a temporary that ends with the reply handler, while
// this routine lives on for many frames.
engine::Routine ReconnecingState::WaitLevelLoadFinish(long long entry, AllPlayerReadyData battle) {
    while (IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    battle.Init();
    EventMgr::instance->TriggerAction(EventName::OnReconnectBattleFinish);
    LevelLoadController::SetLoadFinish();
    // Rebuild is reached without a game manager, so one found here has come up since. That is why
    // it is looked for after Init and not before the load.
    if (GameMgr::Instance) GameMgr::Instance->SetInitBattleUIAfterInit();
}

void ReconnecingState::OnUpdate() {
    // Taking the flag back at once makes one failure start one routine, though this runs each
    // frame.
    if (std::exchange(_failed, false)) CoroutineHelper::StartCoroutineBehaviour(DisonnectDelay(entry()));
}

// The delay is raised after the wait, so repeated failures wait 0, 2, 4 and then 4 seconds again:
// 4 + 2 is cut to _maxReconnectDelay. The wait counts real seconds.
engine::Routine ReconnecingState::DisonnectDelay(long long entry) {
    co_await engine::RealSeconds{static_cast<float>(_reconnectDelay)};
    if (!IsCurrent(entry)) co_return;
    _reconnectDelay = std::min(_reconnectDelay + 2, _maxReconnectDelay);
    GameStateController::instance->SetNextState(GameStateType::Reconneting, true);
}

void ReconnecingState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    GameState::OnDisconnect(pcType, error);
    // Losses of other connections are left to the base class.
    if (pcType != PomeloClientType::FightServer) return;
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        case DisconnectError::GameOver:
        case DisconnectError::InvalidRequest:
            _reconnectDelay = 0;
            return GameStateController::instance->SetNextState(GameStateType::MainUI);
        case DisconnectError::DupLogin:  // the scene connection's loss leads to the login
            _reconnectDelay = 0;
            return;
        default:
            // Entered again without the delay. If the server cannot be reached then,
            // ConnectFightServer fails and the growing delay takes over.
            GameStateController::instance->SetNextState(GameStateType::Reconneting, true);
    }
}

}  // namespace ZQ
