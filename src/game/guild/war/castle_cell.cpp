/*
 * Turns a tap on the war map into a castle window. The input component remembers where a press
 * began, judges the release, and hands the castle it hits to OnSelect, which passes the towerID to
 * the castle controller.
 */
#include "game/guild/war/castle_cell.h"

#include "engine/camera.h"
#include "engine/input.h"
#include "game/guild/war/union_war_castle_controller.h"

namespace ZQ {

void CastleCell::OnSelect() {
    if (const auto castles = UnionWarCastleController::instance) castles->AttemptOpenCastleInfoUI(towerID);
}

void UnionWarInputMgr::Frame() {
    const engine::Vec2 at = engine::Input::position();
    if (engine::Input::wentDown()) {
        lastClickPos = at;
        _beganOnWindow = engine::WidgetAt(at);
    }
    // A press that began on a widget, or moved further than tapReach, is no tap, so dragging the
    // map opens no castle.
    if (!engine::Input::wentUp() || _beganOnWindow || glm::distance(at, lastClickPos) > engine::Input::tapReach) return;
    const engine::Hit hit = engine::Raycast(engine::Camera::Main(), at, engine::MaskOf(engine::Layer::Castle));
    if (CastleCell* castle = hit ? hit.node->Get<CastleCell>() : nullptr) castle->OnSelect();
}

}  // namespace ZQ
