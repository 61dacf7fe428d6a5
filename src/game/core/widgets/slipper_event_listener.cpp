/*
 * Supplies what SwipeTurner leaves open for a figure on a stage: the speed from the configuration,
 * the area where a slide may begin, and the model to turn. The base class reads the touches and
 * calls IsTouched and Rotate.
 */
#include "game/core/widgets/slipper_event_listener.h"

#include <algorithm>
#include <cmath>

#include "data/tables/general.h"
#include "game/cards/display_stage_mgr.h"

namespace ZQ {

using engine::Vec3;

void SlipperEventListener::Started() {
    const SDUIConfig* config = SDUIConfig::GetElement("1");
    // SwipeTurner divides by this, so it must be at least 1, also when the row is absent.
    slipperParameter = std::max(config ? config->RotationRate : 1, 1);
    if (const engine::Node* eye = engine::Node::FindTagged("RootCamera")) uiCamera = eye->Get<engine::Camera>();
    _characterTextureBoxCollider = node()->Get<engine::BoxCollider>();
}

bool SlipperEventListener::IsTouched(engine::Vec2 screenPoint) const {
    if (!uiCamera || !_characterTextureBoxCollider) return false;
    // In the node's own space the point can be compared directly with the collider's centre and
    // size.
    const Vec3 at = node()->ToLocal(uiCamera->ScreenToWorld(Vec3(screenPoint, 0)));
    const Vec3 way = at - _characterTextureBoxCollider->centre(), size = _characterTextureBoxCollider->size();
    return std::abs(way.x) <= size.x / 2 && std::abs(way.y) <= size.y / 2;
}

void SlipperEventListener::Rotate(float degrees) {
    DisplayStageMgr* stage = DisplayStageMgr::instance;
    if (!stage) return;
    Turn(stage->Model(), degrees);
    stage->modelRotationY(degrees);
}

}  // namespace ZQ
