#pragma once
#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {

// Turns each copy of an effect another way, so that many of them do not look alike.
class EffectRotateHelper : public engine::Component {
public:
    engine::Vec3 startRotation{0}, endRotation{0};  // degrees

protected:
    void Created() override {
        const auto between = [&](int axis) { return engine::RandomFloat(startRotation[axis], endRotation[axis]); };
        const float x = between(0), y = between(1), z = between(2);
        node()->localAngles({x, y, z});
    }

    BOOST_DESCRIBE_CLASS(EffectRotateHelper, (), (startRotation, endRotation), (), ())
};

}  // namespace ZQ
