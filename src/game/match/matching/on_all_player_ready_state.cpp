/*
 * Carries a pushed battle from its message to its start. The push waits in a function's static
 * variable until OnEnter takes it and begins LoadBattle; when the scene stands, the build step
 * initialises the battle and starts the routine that asks the server to begin. The state can be
 * left during a wait, so the entry number is compared again before the work goes on.
 */
#include "game/match/matching/on_all_player_ready_state.h"

#include "base/convert_helper.h"
#include "base/text.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/match/game_mgr.h"
#include "game/match/matching/all_player_ready_data.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

AllPlayerReadyData& PushedBattle() {
    static AllPlayerReadyData battle;
    return battle;
}

}  // namespace

void OnAllPlayerReadyState::SetAllPlayerReadyMsg(const Protocol::AllPlayersReady& push) { PushedBattle() = {push}; }

void OnAllPlayerReadyState::OnEnter() {
    // The exchange leaves an empty battle behind, so a push is used for one entry only; the
    // closure carries its own copy through the loading.
    const AllPlayerReadyData battle = std::exchange(PushedBattle(), {});
    const auto build = [this, battle] {
        battle.Init();
        if (GameMgr::Instance) CoroutineHelper::StartCoroutineBehaviour(StartFight(entry()));
    };
    CoroutineHelper::StartCoroutineBehaviour(LoadBattle(Str(battle.battleID), build));
}

// Both parameters are taken by value, because the routine goes on after OnEnter and its locals are
// gone.
engine::Routine OnAllPlayerReadyState::LoadBattle(std::string battleID, std::function<void()> build) {
    const GameState& state = *GameStateController::instance->curState();
    const long long entry = state.entry();
    LevelLoadController::LoadLevel("Load");
    co_await engine::NextFrame{};
    if (!state.IsCurrent(entry)) co_return;
    if (const auto mainUI = MainUIController::instance) mainUI->Clear(false);
    if (!LoadBattleScene(battleID)) co_return;
    while (state.IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    // The loop above ends when loading is done but also when the state was left, so the entry is
    // tested once more before building.
    if (state.IsCurrent(entry)) build();
}

engine::Routine OnAllPlayerReadyState::StartFight(long long entry) {
    co_await engine::Seconds{0.5f};
    if (!IsCurrent(entry)) co_return;
    PomeloMsgSender::SendStartFight([this, entry](const Protocol::PlainReply& reply) {
        // A late reply to an entry that has been left is ignored, and success needs no further
        // step here.
        if (!IsCurrent(entry) || NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return;
        NoteController::ShowNote(reply.errorMsg);
        GameStateController::instance->SetNextState(GameStateType::Reconneting);
    });
}

void OnAllPlayerReadyState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    GameState::OnDisconnect(pcType, error);
    // A break of any other connection gets the base class's handling alone.
    if (pcType != PomeloClientType::FightServer) return;
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        case DisconnectError::GameOver:
        case DisconnectError::InvalidRequest:
            return GameStateController::instance->SetNextState(GameStateType::MainUI);
        case DisconnectError::DupLogin:
            return;
        default:
            GameStateController::instance->SetNextState(GameStateType::Reconneting);
    }
}

}  // namespace ZQ
