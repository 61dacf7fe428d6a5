#include "game/core/widgets/slipper_event_listener.h"

#include <algorithm>
#include <cmath>

#include "data/tables/general.h"
#include "engine/input.h"
#include "game/cards/display_stage_mgr.h"

namespace ZQ {

using engine::Touch;
using engine::Vec3;

void SlipperEventListener::Started() {
    const SDUIConfig* config = SDUIConfig::GetElement("1");
    slipperParameter = std::max(config ? config->RotationRate : 1, 1);
    if (const engine::Node* eye = engine::Node::FindTagged("RootCamera")) uiCamera = eye->Get<engine::Camera>();
    _characterTextureBoxCollider = node()->Get<engine::BoxCollider>();
}

bool SlipperEventListener::IsTouched(engine::Vec2 screenPoint) const {
    if (!uiCamera || !_characterTextureBoxCollider) return false;
    const Vec3 at = node()->ToLocal(uiCamera->ScreenToWorld(Vec3(screenPoint, 0)));
    const Vec3 way = at - _characterTextureBoxCollider->centre(), size = _characterTextureBoxCollider->size();
    return std::abs(way.x) <= size.x / 2 && std::abs(way.y) <= size.y / 2;
}

void SlipperEventListener::Frame() {
    if (engine::Input::touchCount() == 0) {
        _pressed = false;
        delta_X *= 0.85f;
        return;
    }
    const Touch touch = engine::Input::touch(0);
    if (touch.phase == Touch::Phase::Began && IsTouched(touch.position)) {
        _lastMousePosX = touch.position.x;
        _pressed = true;
    }
    if (touch.phase != Touch::Phase::Moving || !_pressed) return;
    delta_X = (touch.position.x - _lastMousePosX) / static_cast<float>(slipperParameter);
    _lastMousePosX = touch.position.x;
    Rotate();
}

void SlipperEventListener::Rotate() {
    DisplayStageMgr* stage = DisplayStageMgr::instance;
    if (!stage) return;
    if (engine::Node* model = stage->Model())
        model->localRotation(model->localRotation() * engine::Euler({0, -delta_X, 0}));
    stage->modelRotationY(-delta_X);
}

}  // namespace ZQ
