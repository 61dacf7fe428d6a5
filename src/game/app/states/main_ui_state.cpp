/*
 * Returns the player to the main menu: it drops what a battle left behind, then either loads the
 * "Main" level or, if the scene root still stands, sets the existing windows right. Steps that
 * take several frames run as routines that carry the entry number and stop once IsCurrent rejects
 * it.
 */
#include "game/app/states/main_ui_state.h"

#include "game/account/main_scene_root.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/app/global_mgr.h"
#include "game/app/level_load_controller.h"
#include "game/core/assets/zq_loader.h"
#include "game/match/game_mgr.h"
#include "game/match/matching/match_state.h"
#include "game/match/matching/matching_panel_controller.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_game_ui.h"
#include "game/profile/arena_controller.h"
#include "game/social/friend_ui_controller.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {
namespace {

void ReOpenWhereTheMatchBegan() {
    // The pointer is compared and not followed, so the window it names need not be alive. An
    // origin other than the championship's window leads to the arena.
    const UIBaseWindow* origin = MatchState::TakeReturnWindow();
    const auto championship = ChampionshipController::instance;
    if (origin && championship && origin == championship->championshipGameUI())
        championship->OpenChampionUI();
    else if (ArenaController::instance)
        ArenaController::instance->OpenArenaUI(MainUIController::instance->mainUI());
}

}  // namespace

void MainUIState::OnEnter() {
    // Read and cleared before the branch, so a request serves one entry and cannot come up again
    // later, even if this entry loads the whole scene.
    const bool reOpenMatchUI = std::exchange(_reOpenMatchUI, false);
    ClearBattleState();
    if (!MainSceneRoot::instance) {
        CoroutineHelper::StartCoroutineBehaviour(LoadMainScene(entry()));
    } else {
        const auto matching = MatchingPanelController::instance;
        if (matching) matching->HideUI();
        if (reOpenMatchUI)
            ReOpenWhereTheMatchBegan();
        else if (matching)
            matching->OnClose();
    }
    CoroutineHelper::StartCoroutineBehaviour(HandlePendingFriendNumberIDCorotine(entry()));
}

void MainUIState::ClearBattleState() {
    PomeloStatueMgr::Disconnect(PomeloClientType::FightServer, "EnterMainUI");
    if (GameMgr::Instance) GameMgr::Instance->DestroyUI();
}

engine::Routine MainUIState::LoadMainScene(long long entry) {
    co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    ZQLoader::GC();
    // With no menu to stand in, a level that cannot start sends the player to the login.
    if (!LevelLoadController::LoadLevelAsync("Main")) GlobalMgr::instance->BackToLogin();
}

// The controller may not exist yet while the main scene loads, so this looks for it each frame
// until it appears or the state is left.
engine::Routine MainUIState::HandlePendingFriendNumberIDCorotine(long long entry) {
    while (IsCurrent(entry) && !FriendUIController::instance) co_await engine::NextFrame{};
    if (IsCurrent(entry)) FriendUIController::instance->CheckPendingFriendBattleInvitation();
}

}  // namespace ZQ
