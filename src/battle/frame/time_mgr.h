#pragma once
#include <functional>

#include "base/server_time_mgr.h"
#include "battle/frame/battle_singleton.h"

namespace ZQ {

// The battle's clock: milliseconds since frame 0 began, less the pauses.
class TimeMgr : public BattleSingleton<TimeMgr> {
public:
    void BeginLockStep(long long beginTime);
    void ResetLockStepBeginTime(long long beginTime);  // can only move the clock ahead
    void Update();
    long long GetTimeSinceLockStep() const;

    void BeginPause();
    void EndPause();
    bool isPaused() const { return _beginPause; }
    bool setKeyFrame() const { return _setKeyFrame; }  // the clock has begun

    std::function<void(long long beginTime)> onBeginLockStep;

private:
    ServerTimeMgr _serverTimeMgr;
    long long _pausedTime = 0;
    long long _pauseBeginTime = 0;
    bool _setKeyFrame = false;
    bool _beginPause = false;
};

}  // namespace ZQ
