/*
 * Takes battle time from the server clock and subtracts the pauses, which are measured on the
 * steady clock.
 */
#include "battle/frame/time_mgr.h"

#include "base/clock.h"
#include "battle/frame/lock_step_helper.h"

namespace ZQ {

void TimeMgr::BeginLockStep(long long beginTime) {
    _setKeyFrame = true;
    _serverTimeMgr.SetServerTime(beginTime);
    if (onBeginLockStep) onBeginLockStep(beginTime);
}

void TimeMgr::ResetLockStepBeginTime(long long beginTime) { _serverTimeMgr.ResetServerTime(beginTime); }

void TimeMgr::Update() {
    if (_setKeyFrame) _serverTimeMgr.Update();
}

long long TimeMgr::GetTimeSinceLockStep() const {
    // Reads 0 during a pause, not the time at which the pause began.
    return _beginPause ? 0 : _serverTimeMgr.timeSinceServerStart() - _pausedTime;
}

void TimeMgr::BeginPause() {
    // Pauses do not nest: a second call keeps the first start, and one EndPause ends them.
    if (_beginPause) return;
    _beginPause = true;
    _pauseBeginTime = SteadyNow();
    LockStepHelper::SetPause(true);
}

void TimeMgr::EndPause() {
    if (!_beginPause) return;
    _beginPause = false;
    _pausedTime += SteadyNow() - _pauseBeginTime;
    LockStepHelper::SetPause(false);
}

}  // namespace ZQ
