/*
 * Drives the wheel as a small state machine that FixedFrame advances. StartRotate plans the stop
 * and arms it; after that a fixed step turns the node evenly, turns it while slowing, or lets
 * Settle draw it onto the stop angle. Settle disarms the machine before it reports the end.
 */
#include "game/rewards/recruit/rotary_mgr.h"

#include <cmath>

#include "base/zq_logger.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "game/core/audio/audio_mgr.h"

namespace ZQ {
namespace {

constexpr float wheelStep = engine::Clock::fixedStep;

}  // namespace

void RotaryMgr::StartRotate(int index, std::function<void()> turnFinishedCallback) {
    _turnFinishedCallback = std::move(turnFinishedCallback);
    speed = 360;
    // Needs the speed set above, because the running time is divided by it. The index is wrapped
    // into 0 to 7, negative ones too: -1 becomes 7 and 8 becomes 0.
    Culculate((index % segmentCnt + segmentCnt) % segmentCnt);
    _startRotate = true;
    _tempTime = 0;
    if (AudioMgr::instance) AudioMgr::instance->PlayAudio(Roulette_Loop_Audio_ID);
}

void RotaryMgr::Culculate(int stopIndex) {
    const int turns = engine::RandomInt(2, 4);
    ZQLogger::Log(LogModule::Debug, "turn = ", turns);
    const float fixedRotateAngle = static_cast<float>(turns) * 360;
    secondStepAngle = 360.0f / segmentCnt * static_cast<float>(stopIndex);
    ZQLogger::Log(LogModule::Debug, "secondStepAngle = ", secondStepAngle);
    // Place 3 stops at 135 degrees; with two full turns that makes 855 degrees, or 2.375 seconds
    // at 360 a second.
    uniformRotateTime = (fixedRotateAngle + secondStepAngle) / speed;
}

void RotaryMgr::FixedFrame() {
    if (!_startRotate) return;
    _tempTime += wheelStep;
    if (_tempTime <= uniformRotateTime) return Turn();
    if (!_beganDlete) BeginBraking();
    if (speed < 0.1f) return Settle();
    Turn();
    speed -= deceleration * wheelStep;
}

void RotaryMgr::Turn() { node()->localAngles(node()->localAngles() + engine::Vec3(0, 0, speed * wheelStep)); }

void RotaryMgr::BeginBraking() {
    ZQLogger::Log(LogModule::Debug, "Roulette_End_Audio_ID");
    _beganDlete = true;
    if (!AudioMgr::instance) return;
    AudioMgr::instance->StopMusic(Roulette_Loop_Audio_ID);
    AudioMgr::instance->PlayAudio(Roulette_End_Audio_ID);
}

void RotaryMgr::Settle() {
    engine::Vec3 angles = node()->localAngles();
    // A step closes just a fraction of the gap, so the angle would never quite arrive; within half
    // a degree it snaps.
    angles.z += (secondStepAngle - angles.z) * wheelStep;
    const bool isThere = std::abs(angles.z - secondStepAngle) < 0.5f;
    if (isThere) angles.z = secondStepAngle;
    node()->localAngles(angles);
    if (!isThere) return;
    _startRotate = false;
    if (AudioMgr::instance) AudioMgr::instance->StopMusic(Roulette_End_Audio_ID);
    // The member is emptied first and a local copy is called, since the callback may destroy this
    // object.
    if (const auto stopped = std::exchange(_turnFinishedCallback, nullptr)) stopped();
}

}  // namespace ZQ
