#pragma once
#include <functional>

#include "engine/component.h"

namespace ZQ {

// Turns its node, once: evenly for two or three turns and up to the place, then it brakes for one more turn, and at
// last it creeps onto the place.
class RotaryMgr : public engine::Component {
public:
    static constexpr const char* Roulette_Loop_Audio_ID = "138";
    static constexpr const char* Roulette_End_Audio_ID = "139";

    void StartRotate(int index, std::function<void()> turnFinishedCallback);

protected:
    void FixedFrame() override;

private:
    static constexpr int segmentCnt = 8;
    static constexpr float deceleration = 180;  // degrees a second, each second

    void Culculate(int stopIndex);
    void Turn();
    void BeginBraking();
    void Settle();

    float speed = 360;            // degrees a second
    float secondStepAngle = 0;    // where it stops
    float uniformRotateTime = 0;  // seconds before it brakes
    float _tempTime = 0;
    bool _startRotate = false, _beganDlete = false;
    std::function<void()> _turnFinishedCallback;

    BOOST_DESCRIBE_CLASS(RotaryMgr, (), (), (), ())
};

}  // namespace ZQ
