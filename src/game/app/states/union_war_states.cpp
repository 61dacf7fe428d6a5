/*
 * Loads the guild war's map and, for an attack, the field of a stronghold. Both states clear the
 * screen before them, then load their level in a routine that checks after its waits whether the
 * entry still holds. The map state ends by lifting the loading screen, the battle state by leaving
 * again.
 */
#include "game/app/states/union_war_states.h"

#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/level_load_controller.h"
#include "game/app/load_ui.h"
#include "game/guild/war/union_war_map_mgr.h"

namespace ZQ {

void UnionWarState::OnEnter() {
    if (!LoginController::instance->isUseLoginUILoad()) LevelLoadController::LoadLevel("Load");
    if (const auto mainUI = MainUIController::instance) mainUI->Clear(false);
    CoroutineHelper::StartCoroutineBehaviour(LoadMap(entry()));
}

engine::Routine UnionWarState::LoadMap(long long entry) {
    co_await engine::Seconds{0.3f};
    if (!IsCurrent(entry)) co_return;
    if (!LevelLoadController::LoadLevelAsync("UnionWar")) {
        LeaveMissingBattle();
        co_return;
    }
    while (IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    // The loop also ends when the state is left, and then no map may be created.
    if (!IsCurrent(entry)) co_return;
    // Set before LoadMap, so the manager can be reached through instance while the map is being
    // built.
    UnionWarMapMgr::instance = std::make_shared<UnionWarMapMgr>();
    UnionWarMapMgr::instance->LoadMap("newmap");
    co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    LevelLoadController::SetLoadFinish();
    if (LoadUI::instance) LoadUI::instance->DestroyUICoroutine();
}

void UnionWarBattleState::OnEnter() {
    // The map may be absent, in which case there is nothing to clear.
    if (const auto map = UnionWarMapMgr::instance) map->Clear(false);
    LevelLoadController::LoadLevel("Load");
    CoroutineHelper::StartCoroutineBehaviour(LoadField(entry()));
}

engine::Routine UnionWarBattleState::LoadField(long long entry) {
    co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    // The result needs no branch, as LeaveMissingBattle is the way out in either case.
    LevelLoadController::LoadLevelAsync("pathfindNew_03");
    while (IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    if (IsCurrent(entry)) LeaveMissingBattle();
}

}  // namespace ZQ
