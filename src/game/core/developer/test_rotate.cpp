/*
 * Turns the selected node about its y axis by the sideways way of the first finger since the last
 * frame.
 */
#include "game/core/developer/test_rotate.h"

#include "engine/input.h"

namespace ZQ {

using engine::Touch;

void TestRotate::Frame() {
    if (engine::Input::touchCount() == 0) {
        _pressed = false;
        delta_X *= 0.85f;
        return;
    }
    const Touch touch = engine::Input::touch(0);
    if (touch.phase == Touch::Phase::Began) {
        _lastMousePosX = touch.position.x;
        _pressed = true;
    }
    // A move counts only after the touch was seen to begin, since only then is there a position to
    // measure from.
    if (touch.phase != Touch::Phase::Moving || !_pressed) return;
    // With a slipperParameter of 4, a move from 100 to 120 gives 5, which turns the node by -5
    // degrees.
    delta_X = (touch.position.x - _lastMousePosX) / static_cast<float>(slipperParameter);
    _lastMousePosX = touch.position.x;
    if (_selectGo) _selectGo->localRotation(_selectGo->localRotation() * engine::Euler({0, -delta_X, 0}));
}

}  // namespace ZQ
