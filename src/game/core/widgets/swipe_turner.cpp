/*
 * Follows the first touch from frame to frame. A press that IsTouched accepts starts a slide, and
 * each move after it goes to Rotate as degrees until no touch is left.
 */
#include "game/core/widgets/swipe_turner.h"

#include "engine/input.h"

namespace ZQ {

void SwipeTurner::Frame() {
    if (engine::Input::touchCount() == 0) {
        _pressed = false;
        return;
    }
    const engine::Touch touch = engine::Input::touch(0);
    if (touch.phase == engine::Touch::Phase::Began && IsTouched(touch.position)) {
        _lastMousePosX = touch.position.x;
        _pressed = true;
    }
    if (touch.phase != engine::Touch::Phase::Moving || !_pressed) return;
    // With a slipperParameter of 2, a finger going from x = 300 to 280 gives 10 degrees.
    Rotate((_lastMousePosX - touch.position.x) / static_cast<float>(slipperParameter));
    _lastMousePosX = touch.position.x;
}

void SwipeTurner::Turn(engine::Node* model, float degrees) {
    if (model) model->localRotation(model->localRotation() * engine::Euler({0, degrees, 0}));
}

}  // namespace ZQ
