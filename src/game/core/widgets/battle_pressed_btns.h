#pragma once
#include <functional>

#include "engine/component.h"
#include "engine/geometry.h"

namespace ZQ {

// Tells when its button is held: windows then show an info box beside it, until it is released. That is no click then.
class BattlePressedBtns : public engine::Component {
public:
    float activeTime = 0.2f;  // seconds after which a press counts as held
    engine::Vec3 offset{0};   // where the window places its info box, seen from the button

    // True, once, when the button is held; false at every release, and when it is hidden before.
    std::function<void(BattlePressedBtns*, bool)> OnBtnPress;

protected:
    void Pressed(bool down) override;
    void Frame() override;
    void Disabled() override;
    void Destroyed() override { OnBtnPress = nullptr; }

private:
    void Tell(bool held);

    double pressedTime = 0;  // on the engine's real clock
    bool _pressed = false;
    bool callback = false;  // was told that it is held

    BOOST_DESCRIBE_CLASS(BattlePressedBtns, (), (activeTime, offset), (), ())
};

}  // namespace ZQ
