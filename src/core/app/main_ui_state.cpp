/*
 * Brings the player back to the main screen: drops the fight connection and the battle UI, then
 * loads the main scene or, if it is there already, puts its panels in order. Work that must wait
 * runs in coroutines, which carry the entry number they began with and stop once it is no longer
 * current.
 */
#include "core/app/main_ui_state.h"

#include "account/main_scene_root.h"
#include "account/main_ui_controller.h"
#include "battle/match/view/game_mgr.h"
#include "battle/match/view/matching_panel_controller.h"
#include "core/app/coroutine_helper.h"
#include "core/app/global_mgr.h"
#include "core/app/level_load_controller.h"
#include "data/assets/zq_loader.h"
#include "net/pomelo_statue_mgr.h"
#include "profile/arena_controller.h"
#include "social/friend_ui_controller.h"

namespace ZQ {

void MainUIState::OnEnter() {
    // Reads and clears the request in one step, so it holds for one entry.
    const bool reOpenMatchUI = std::exchange(_reOpenMatchUI, false);
    ClearBattleState();
    if (!MainSceneRoot::instance) {
        CoroutineHelper::StartCoroutineBehaviour(LoadMainScene(entry()));
    } else {
        const auto matching = MatchingPanelController::instance;
        // Hidden in both cases, before the arena may open.
        if (matching) matching->HideUI();
        if (reOpenMatchUI)
            ArenaController::instance->OpenArenaUI(MainUIController::instance->mainUI());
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
    // The state may have been left during the frame of waiting; loading then would pull the player
    // out of wherever they are now.
    if (!IsCurrent(entry)) co_return;
    ZQLoader::GC();
    if (!LevelLoadController::LoadLevelAsync("Main")) GlobalMgr::instance->BackToLogin();
}

engine::Routine MainUIState::HandlePendingFriendNumberIDCorotine(long long entry) {
    while (IsCurrent(entry) && !FriendUIController::instance) co_await engine::NextFrame{};
    // The loop also ends when the entry is out of date, and then the controller may still be none.
    if (IsCurrent(entry)) FriendUIController::instance->CheckPendingFriendBattleInvitation();
}

}  // namespace ZQ
