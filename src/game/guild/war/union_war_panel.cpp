/*
 * Leads from the guild war map back to the main UI and keeps a castle owner's name above its node.
 * InitData supplies name and target; Frame then carries the target's position from the main camera
 * through screen space into the UI camera's world.
 */
#include "game/guild/war/union_war_panel.h"

#include "engine/camera.h"
#include "game/app/game_state_controller.h"
#include "game/guild/war/union_war_map_mgr.h"

namespace ZQ {

void UnionWarPanel::OnBackClick() {
    GameStateController::instance->SetNextState(GameStateType::MainUI);
    if (const auto map = UnionWarMapMgr::instance) map->Clear(true);
}

void UnionWarCastelDescInMapInfo::InitData(const UnionInfo& owner, engine::Node* target) {
    unionName->text(owner.unionName);
    targetNode = target;
}

void UnionWarCastelDescInMapInfo::Frame() {
    const engine::Camera* world = engine::Camera::Main();
    const engine::Camera* windows = engine::Camera::UI();
    if (!targetNode || !world || !windows) return;
    const engine::Vec3 onScreen = world->WorldToScreen(targetNode->position());
    // The depth is fixed at 1, so the castle's own distance from the main camera does not matter.
    node()->position(windows->ScreenToWorld({onScreen.x, onScreen.y, 1}));
}

}  // namespace ZQ
