/*
 * Turns elapsed time into whole frames of the simulation. Update adds the scaled time since its
 * former call to a store, and each frame takes 50 ms out of it as long as key frame, pause and end
 * allow. The static calls act on the one instance and do nothing without it. Timed actions wait
 * for a frame number, so they too follow the frames and not real time.
 */
#include "battle/frame/lock_step_engine.h"

#include <algorithm>

#include "battle/frame/simulate_mgr.h"

namespace ZQ {

// A second call leaves the running clock alone. The argument is not read, because Update is told
// the time since the beginning.
void LockStepEngine::Begin(long long) {
    if (!instance || instance->_beginLockStep) return;
    instance->_beginLockStep = true;
    instance->_disconnected = false;
    instance->_timeSinceLastFrame = 0;
    instance->_frameIntervalTimeSinceLastFrame = 0;
    instance->_lockStepSpeed = LockStepSpeedType::One;
}

void LockStepEngine::Update(long long time) {
    if (time == 0 || !instance || !instance->_beginLockStep) return;
    LockStepEngine& engine = *instance;
    // The speed counts in halves: 16 ms give 2 * 16 / 2 = 16 at One, 8 at Half and 32 at Twice.
    engine._deltaTime = static_cast<int>(engine._lockStepSpeed) * (time - engine._timeSinceLastFrame) / 2;
    engine._timeSinceLastFrame = time;
    engine._frameIntervalTimeSinceLastFrame += engine._deltaTime;
    SimulateMgr::UpdateSimulateObjList();
    engine._isBadNetwork = false;
    bool anyFrame = false;
    // What is left over waits for the next call: 120 ms run two frames and keep 20.
    while (engine._frameIntervalTimeSinceLastFrame >= frameInterval() && !engine._isPaused && !engine._isGameOver) {
        // This frame is not released yet. Its time stays in the store, so the frames held back run
        // in one go when the key frame moves on. More than 1000 ms of such waiting counts as a bad
        // network.
        if (engine._curFrame >= engine._nextKeyFrame) {
            engine._badNetworkTime += engine._deltaTime;
            engine._isBadNetwork = engine._badNetworkTime > 1000;
            break;
        }
        engine._badNetworkTime = 0;
        SimulateMgr::UpdateSimulateObjList();
        engine._frameIntervalTimeSinceLastFrame -= frameInterval();
        engine.DoUpdate();
        ++engine._curFrame;
        engine.OnFrameUpdateFinish(engine._curFrame);
        anyFrame = true;
    }
    // More than a frame is left where the server releases none: nobody may be drawn that far ahead.
    if (anyFrame) engine._deltaTime = std::min<long long>(engine._frameIntervalTimeSinceLastFrame, frameInterval());
    if (!isBadNetwork()) SimulateMgr::FrameUpdate();
}

void LockStepEngine::Clear() {
    if (!instance) return;
    instance->OnFrameUpdateFinish.Clear();
    instance->_timeActions.clear();
    instance->_isPaused = instance->_isGameOver = false;
}

void LockStepEngine::SetNextKeyFrame(int keyFrame) {
    if (instance) instance->_nextKeyFrame = keyFrame;
}

void LockStepEngine::SetLockStepSpeed(LockStepSpeedType speedType) {
    if (instance) instance->_lockStepSpeed = speedType;
}

void LockStepEngine::SetPaused(bool isPause) {
    if (instance) instance->_isPaused = isPause;
}

void LockStepEngine::SetGameOver() {
    if (instance) instance->_isGameOver = true;
}

void LockStepEngine::Disconnect() {
    if (instance) instance->_disconnected = true;
}

void LockStepEngine::Reconnect() {
    if (instance) instance->_disconnected = false;
}

// A delay below 1 counts as 1. CheckTimeAction looks for the exact frame, so an action set for the
// current one after that check would never run.
void LockStepEngine::RegisterTimeAction(int frame, Callback callback) {
    // One that lies beyond the last frame never comes.
    if (instance)
        instance->_timeActions.push_back({WrapAdd(instance->_curFrame, std::max(frame, 1)), std::move(callback)});
}

// 1.5 seconds are 1500 / 50 = 30 frames.
void LockStepEngine::RegisterTimeAction(FixedNum second, Callback callback) {
    RegisterTimeAction((second * 1000 / FixedNum(frameInterval())).NormalizeToInt(), std::move(callback));
}

void LockStepEngine::DoUpdate() {
    if (DoCommandAtFrame) DoCommandAtFrame(_curFrame);
    if (DoAICommandAtFrame) DoAICommandAtFrame(_curFrame);
    CheckTimeAction();
    SimulateMgr::BeforeUpdate(_curFrame);
    SimulateMgr::Update(_curFrame);
    SimulateMgr::LateUpdate(_curFrame);
}

void LockStepEngine::CheckTimeAction() {
    // A callback may register others; those always end in a later frame.
    for (std::size_t i = 0; i < _timeActions.size(); ++i) {
        if (_timeActions[i].endFrame != _curFrame) continue;
        // A copy, because a callback that registers another can make the vector move its elements,
        // this one included.
        const Callback callback = _timeActions[i].callback;
        callback();
    }
    std::erase_if(_timeActions, [this](const TimeAction& action) { return action.endFrame == _curFrame; });
}

}  // namespace ZQ
