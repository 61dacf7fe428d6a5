/*
 * A press notes the finger's place, and Frame starts a drag once the finger has left the tap reach
 * on either axis; a release or a call to EndDrag ends it.
 */
#include "game/core/widgets/drag_helper.h"

#include <cmath>

#include "base/zq_logger.h"
#include "engine/input.h"

namespace ZQ {

void DragHelper::Pressed(bool down) {
    _isPressed = down;
    if (down)
        _pressedFingerPos = engine::Vec3(engine::Input::position(), 0);
    else
        EndDrag();
}

void DragHelper::Frame() {
    if (!_isPressed || _isDrag) return;
    const engine::Vec2 way = engine::Input::position() - engine::Vec2(_pressedFingerPos);
    if (std::abs(way.x) <= engine::Input::tapReach && std::abs(way.y) <= engine::Input::tapReach) return;
    ZQLogger::Log(LogModule::UI, "begin drag");
    _isDrag = true;
    onDragStart();
}

void DragHelper::EndDrag() {
    // The flag falls before the handlers run, so calling EndDrag from one of them, or releasing
    // without a drag, tells nobody.
    if (!std::exchange(_isDrag, false)) return;
    onDragEnd();
}

}  // namespace ZQ
