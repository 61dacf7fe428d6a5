/*
 * Moves its node 5 units a second and changes the heading by a random step each frame.
 */
#pragma once
#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {

// Wanders about.
class RandomMove : public engine::Component {
protected:
    void Frame() override {
        // The angle is added to the node's own forward direction; the node itself is not turned.
        const engine::Vec3 way = engine::Euler({0, static_cast<float>(angle), 0}) * node()->forward();
        node()->position(node()->position() + way * engine::Time().frame * 5.0f);
        angle += engine::RandomInt(-30, 30);
    }

private:
    int angle = 0;  // degrees

    BOOST_DESCRIBE_CLASS(RandomMove, (), (), (), (angle))
};

}  // namespace ZQ
