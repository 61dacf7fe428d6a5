#pragma once
#include <functional>
#include <memory>
#include <vector>

namespace ZQ {

// Milliseconds of device time since it was started, as of the latest frame. With a callback, it also calls that once.
class AccurateTimer {
public:
    AccurateTimer(long long givenCallbackTime, std::function<void()> passGivenTimeCallback);

    long long passedTime() const { return _passedTime; }
    long long leftTime() const { return _leftTime; }  // until the callback; 0 before the first frame

    void ResetBeginTime();      // starts again as a stopwatch: the callback is dropped
    void ResetCallbackTimer();  // starts again with the same callback; without effect inside that callback
    void Update();

private:
    long long _beginTime;
    long long _passedTime = 0;
    long long _leftTime = 0;
    std::function<void()> _passGivenTimeCallback;
    long long _givenCallbackTime = -1;
    bool _startReckon = false;
};

// All timers of the program. Their owners release them when they are done, often inside the callback; to repeat from
// there, release the timer and create a new one.
class AccurateTimerMgr {
public:
    static inline AccurateTimerMgr* instance = nullptr;

    AccurateTimerMgr() { instance = this; }
    ~AccurateTimerMgr();
    AccurateTimerMgr(const AccurateTimerMgr&) = delete;

    // Without a callback, or with a time of -1, a stopwatch.
    std::shared_ptr<AccurateTimer> CreateTimer(long long givenCallbackTime,
                                               std::function<void()> passGivenTimeCallback);
    // A timer that is not listed is ignored.
    void ReleaseTimer(const std::shared_ptr<AccurateTimer>& timer);
    void ResetTimer(const std::shared_ptr<AccurateTimer>& timer);
    void ResetCallbackTimer(const std::shared_ptr<AccurateTimer>& timer);

    void Update();  // once a frame
    void Clear();   // forgets all timers; none fires any more

private:
    bool IsListed(const std::shared_ptr<AccurateTimer>& timer) const;

    std::vector<std::shared_ptr<AccurateTimer>> _timerList;
};

}  // namespace ZQ
