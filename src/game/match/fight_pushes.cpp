/*
 * Connects the fight server's pushes with the game. Pushes about the match being formed become
 * changes of the game state, while key frames and the end of the battle go to handlers of their
 * own. RegisterFightPushes has to run before such pushes can arrive here.
 */
#include "game/match/fight_pushes.h"

#include "base/zq_logger.h"
#include "battle/frame/on_key_frame_msg_handler.h"
#include "game/app/game_state_controller.h"
#include "game/match/game_mgr.h"
#include "game/match/matching/on_all_player_ready_state.h"
#include "game/match/result/on_game_over_msg_handler.h"
#include "net/messages/fight.h"
#include "net/registry.h"

namespace ZQ {
namespace {

namespace FightPush = Protocol::ServerPushInterface;

void OnPlayerLeaveMsgHandler(const FightPush::OnLeave&) {
    ZQLogger::Log(LogModule::Debug, "On Player Leave");
    GameStateController& states = *GameStateController::instance;
    // Matters only while a match is being formed; in other states, such as a running battle, the
    // push is just logged.
    if (states.curStateType() == GameStateType::OnMatched || states.curStateType() == GameStateType::Match)
        states.SetNextState(GameStateType::Match, true);
}

void OnMatchedMsgHandler(const FightPush::OnMatched&) {
    ZQLogger::Log(LogModule::Debug, "All Player matched");
    GameStateController::instance->SetNextState(GameStateType::OnMatched);
}

void OnAllPlayersReadyMsgHandler(const FightPush::OnAllPlayersReady& push) {
    ZQLogger::Log(LogModule::Debug, "All Player Ready");
    // Stored before the change of state, so that the new state finds the message when it begins.
    OnAllPlayerReadyState::SetAllPlayerReadyMsg(push);
    GameStateController::instance->SetNextState(GameStateType::OnAllPlayerReady);
}

void OnKeyFramePushed(const FightPush::OnKeyFrame& push) {
    // Key frames that come while there is no battle are dropped.
    if (GameMgr::Instance) OnKeyFrameMsgHandler({push.nextKeyFrame, push.commands}).ExecuteMsg();
}

void OnGameOverPushed(const FightPush::OnGameOver& push) { OnGameOverMsgHandler(push).ExecuteMsg(); }

}  // namespace

// "onAdd" tells nothing that the game needs.
void RegisterFightPushes() {
    constexpr auto fight = PomeloClientType::FightServer;
    OnPush<FightPush::OnLeave>(fight, OnPlayerLeaveMsgHandler);
    OnPush<FightPush::OnMatched>(fight, OnMatchedMsgHandler);
    OnPush<FightPush::OnAllPlayersReady>(fight, OnAllPlayersReadyMsgHandler);
    OnPush<FightPush::OnKeyFrame>(fight, OnKeyFramePushed);
    OnPush<FightPush::OnGameOver>(fight, OnGameOverPushed);
}

}  // namespace ZQ
