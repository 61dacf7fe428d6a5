/*
 * Two panel buttons set a flag, and while it holds each fixed step turns the node about its z
 * axis.
 */
#include "game/core/developer/rotary_test.h"

#include "engine/clock.h"
#include "engine/developer.h"
#include "engine/node.h"

namespace ZQ {

void rotaryTest::Created() {
    engine::Developer::Panel(this, [this] {
        if (engine::Developer::Button("Start Rotate")) _startRotate = true;
        if (engine::Developer::Button("Stop Rotate")) _startRotate = false;
    });
}

void rotaryTest::FixedFrame() {
    // The steps of one second add up to 360 degrees; a step of 0.02 seconds would add 7.2.
    if (_startRotate)
        node()->localRotation(node()->localRotation() * engine::Euler({0, 0, 360 * engine::Clock::fixedStep}));
}

}  // namespace ZQ
