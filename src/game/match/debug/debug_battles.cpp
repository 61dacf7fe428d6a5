/*
 * Ties each developer button to a battle ID and a function that builds the battle. A press first
 * moves the game into the state of a running battle, then gives that function to the loader which
 * real matches use. Some managers set up their own players; for the others, players and commands
 * come from the recorded file. Where no battle can be built, it is left again.
 */
#include "game/match/debug/debug_battles.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/frame/record.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/login_helper.h"
#include "game/core/developer/developer_buttons.h"
#include "game/match/debug/ai_debug_game_mgr.h"
#include "game/match/debug/ai_game_check_mgr.h"
#include "game/match/friend_match_game_mgr.h"
#include "game/match/matching/on_all_player_ready_state.h"

namespace ZQ {
namespace {

constexpr const char* friendMatchBattleID = "20";  // SDBattle; the server never picks it

using Build = void (*)(const std::string& battleID);

bool StandsOnMainScreen() {
    return MainUIController::instance && MainUIController::instance->mainUI() &&
           GameStateController::instance->curStateType() == GameStateType::MainUI;
}

// In the state of a running battle, so that leaving it is a change of state.
engine::Routine EnterDebugBattle(std::string battleID, Build build) {
    // The change is only requested here; the loop below waits until it is no longer pending.
    GameStateController::instance->SetNextState(GameStateType::InBattle);
    while (GameStateController::instance->nextStateType() == GameStateType::InBattle) co_await engine::NextFrame{};
    // The connection can be lost during the wait, and then nothing is loaded.
    if (!GameStateController::instance->isConnected()) co_return;
    const auto buildThisOne = [battleID, build] { build(battleID); };
    CoroutineHelper::StartCoroutineBehaviour(OnAllPlayerReadyState::LoadBattle(battleID, buildThisOne));
}

template <class Manager>
void BuildWithOwnPlayers(const std::string& battleID) {
    if (!GameMgr::Create<Manager>(battleID)) LeaveMissingBattle();
}

// The reference turns empty when the manager is destroyed, which ends the loop and takes the flag
// back.
engine::Routine BeSinglePlayerWhile(engine::Ref<GameMgr> manager) {
    LoginHelper::instance->isSingePlayer(true);
    while (manager) co_await engine::NextFrame{};
    LoginHelper::instance->isSingePlayer(false);
}

void BuildSinglePlayer(const std::string& battleID) {
    BuildWithOwnPlayers<DebugGameMgr>(battleID);
    CoroutineHelper::StartCoroutineBehaviour(BeSinglePlayerWhile(GameMgr::Instance));
}

// The record is a copy, because the builder's own is gone before the wait ends. Clock and commands
// have to wait for the fight to be initialised.
engine::Routine BeginAfterInit(Record record) {
    while (!FightCommonMgr::instance->inited()) co_await engine::NextFrame{};
    GameMgr::Instance->BeginLocalClock();
    AIDebugGameMgr::PushComputerCommands(record);
}

template <class Manager>
void BuildWithRecordedPlayers(const std::string& battleID) {
    const Record record = AIDebugGameMgr::LoadRecord();
    GameMgr* manager = GameMgr::Create<Manager>(battleID);
    if (!manager || !FightCommonMgr::instance->LoadRecordData(record, record.mainPlayerNumberID)) {
        // The manager already exists when the record proves unusable, so it must go before the
        // battle is left.
        if (manager) engine::Node::Destroy(manager->node());
        return LeaveMissingBattle();
    }
    CardDataMgr::instance->InitPlayerCards();
    manager->Start(BeginAfterInit(record));
}

void OfferDebugBattle(const std::string& title, const std::string& battleID, Build build) {
    const auto enter = [=] { CoroutineHelper::StartCoroutineBehaviour(EnterDebugBattle(battleID, build)); };
    RegisterDeveloperButton(title, enter, StandsOnMainScreen);
}

}  // namespace

void RegisterDebugBattles() {
    OfferDebugBattle("Debug battle", Constant::DEBUG_BATTLE_ID, BuildSinglePlayer);
    OfferDebugBattle("AI debug battle", Constant::DEBUG_BATTLE_ID, BuildWithOwnPlayers<AIDebugGameMgr>);
    OfferDebugBattle("Friend match battle", friendMatchBattleID, BuildWithRecordedPlayers<FriendMatchGameMgr>);
    OfferDebugBattle("AI check battle", friendMatchBattleID, BuildWithRecordedPlayers<AIGameCheckMgr>);
}

}  // namespace ZQ
