#pragma once
#include "engine/component.h"
#include "engine/geometry.h"
#include "engine/handlers.h"

namespace ZQ {

// Tells when a finger drags what it has pressed.
class DragHelper : public engine::Component {
public:
    engine::Handlers onDragStart, onDragEnd;

    bool isDrag() const { return _isDrag; }
    void EndDrag();

protected:
    void Pressed(bool down) override;
    void Frame() override;
    void Disabled() override { _isPressed = false; }

private:
    engine::Vec3 _pressedFingerPos{0};  // in pixels
    bool _isPressed = false, _isDrag = false;

    BOOST_DESCRIBE_CLASS(DragHelper, (), (onDragStart, onDragEnd, EndDrag), (), ())
};

}  // namespace ZQ
