/*
 * Runs timers that are polled, not interrupted: the manager's Update walks its list, and each
 * timer compares the device clock with its start and calls its callback once the given time has
 * passed. Between two updates the passed and left times stand still. Callbacks may change the list
 * during the walk, so shared pointers are copied before they are used.
 */
#include "base/accurate_timer_mgr.h"

#include <algorithm>
#include <utility>

#include "base/clock.h"

namespace ZQ {

AccurateTimer::AccurateTimer(long long givenCallbackTime, std::function<void()> passGivenTimeCallback)
    : _beginTime(DeviceNow()) {
    // The timer stays a stopwatch: Update then only counts the passed time.
    if (givenCallbackTime == -1 || !passGivenTimeCallback) return;
    _passGivenTimeCallback = std::move(passGivenTimeCallback);
    _givenCallbackTime = givenCallbackTime;
    _startReckon = true;
}

void AccurateTimer::ResetBeginTime() {
    _beginTime = DeviceNow();
    _passedTime = 0;
    _passGivenTimeCallback = nullptr;
    _givenCallbackTime = -1;
    _startReckon = false;
}

void AccurateTimer::ResetCallbackTimer() {
    _beginTime = DeviceNow();
    _passedTime = 0;
    _leftTime = 0;
    _startReckon = _passGivenTimeCallback != nullptr;
}

void AccurateTimer::Update() {
    _passedTime = DeviceNow() - _beginTime;
    if (!_startReckon) return;
    if (_passedTime < _givenCallbackTime) {
        // With a callback at 1000 ms and 300 ms passed, 700 are left.
        _leftTime = _givenCallbackTime - _passedTime;
        return;
    }
    const auto callback = _passGivenTimeCallback;  // which may drop itself
    callback();
    _startReckon = false;
}

AccurateTimerMgr::~AccurateTimerMgr() {
    // A manager created later has taken over the instance and must keep it.
    if (instance == this) instance = nullptr;
}

std::shared_ptr<AccurateTimer> AccurateTimerMgr::CreateTimer(long long givenCallbackTime,
                                                             std::function<void()> passGivenTimeCallback) {
    return _timerList.emplace_back(
        std::make_shared<AccurateTimer>(givenCallbackTime, std::move(passGivenTimeCallback)));
}

void AccurateTimerMgr::ReleaseTimer(const std::shared_ptr<AccurateTimer>& timer) {
    const auto released = timer;  // whatever dies with its callback may come back here
    std::erase(_timerList, released);
}

void AccurateTimerMgr::ResetTimer(const std::shared_ptr<AccurateTimer>& timer) {
    if (IsListed(timer)) timer->ResetBeginTime();
}

void AccurateTimerMgr::ResetCallbackTimer(const std::shared_ptr<AccurateTimer>& timer) {
    if (IsListed(timer)) timer->ResetCallbackTimer();
}

void AccurateTimerMgr::Update() {
    // Callbacks create and release timers, so the list is looked at afresh; who moves up waits for the next frame.
    for (std::size_t i = 0; i < _timerList.size(); ++i) {
        // The copy keeps the timer alive while its own callback releases it.
        const auto timer = _timerList[i];
        timer->Update();
    }
}

// The list is emptied before the timers die, so a release that their destruction sets off finds an
// empty list.
void AccurateTimerMgr::Clear() { const auto released = std::exchange(_timerList, {}); }

bool AccurateTimerMgr::IsListed(const std::shared_ptr<AccurateTimer>& timer) const {
    return std::find(_timerList.begin(), _timerList.end(), timer) != _timerList.end();
}

}  // namespace ZQ
