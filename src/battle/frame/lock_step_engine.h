#pragma once
#include <functional>
#include <vector>

#include "base/fixed_num.h"
#include "base/notification.h"
#include "battle/frame/battle_singleton.h"
#include "battle/frame/callback.h"

namespace ZQ {
inline namespace LockStep {

enum class LockStepSpeedType { Half = 1, One = 2, Twice = 4, Forth = 8 };

// The deterministic clock: turns elapsed milliseconds into frames of 50 ms and runs those that are due and released.
// A frame runs the players' commands, the computer players', the timed actions, then the phases of the simulation.
class LockStepEngine : public BattleSingleton<LockStepEngine> {
public:
    using DoCommand = std::function<void(int frame)>;

    static constexpr int frameEachSecond() { return 20; }
    static constexpr int frameInterval() { return 1000 / frameEachSecond(); }  // ms
    static int curFrame() { return instance ? instance->_curFrame : 0; }       // the frame that runs, or runs next
    static int nextKeyFrame() { return instance ? instance->_nextKeyFrame : 0; }
    static int keyFrameInterval() { return _keyFrameInterval; }
    static bool isBadNetwork() { return instance && (instance->_disconnected || instance->_isBadNetwork); }
    static long long GetDeltaTime() { return instance ? instance->_deltaTime : 0; }  // ms, for the looks

    static void Begin(long long beginTime);
    static void Update(long long time);  // ms since the battle began
    static void Clear();                 // forgets listeners, timed actions, pause and end

    static void SetKeyFrameInterVal(int keyFrameInterVal) { _keyFrameInterval = keyFrameInterVal; }
    static void SetNextKeyFrame(int keyFrame);
    static void SetLockStepSpeed(LockStepSpeedType speedType);
    static void SetPaused(bool isPause);
    static void SetGameOver();
    static void Disconnect();
    static void Reconnect();

    // Runs once, after the commands of its frame: at least one frame from now.
    static void RegisterTimeAction(int frame, Callback callback);
    static void RegisterTimeAction(FixedNum second, Callback callback);

    DoCommand DoCommandAtFrame, DoAICommandAtFrame;
    Notification<int> OnFrameUpdateFinish;  // after every frame, with the number of the next

private:
    struct TimeAction {
        int endFrame;
        Callback callback;
    };

    void DoUpdate();
    void CheckTimeAction();

    int _curFrame = 0;
    int _nextKeyFrame = 0;  // the first frame that may not run yet
    long long _timeSinceLastFrame = 0;
    long long _frameIntervalTimeSinceLastFrame = 0;  // scaled time that no frame used yet
    long long _badNetworkTime = 0;
    long long _deltaTime = 0;
    LockStepSpeedType _lockStepSpeed = LockStepSpeedType::One;
    bool _beginLockStep = false, _disconnected = false, _isBadNetwork = false, _isPaused = false, _isGameOver = false;
    std::vector<TimeAction> _timeActions;

    static inline int _keyFrameInterval = 0;  // outlives the battle: a local one uses the last value
};

}  // namespace LockStep
}  // namespace ZQ
