/*
 * Turns a moment of the server's clock into a wait for one timer, which it replaces or releases.
 */
#include "game/core/server_alarm.h"

#include <utility>

#include "base/accurate_timer_mgr.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

void ServerAlarm::Set(long long moment, std::function<void()> action) {
    Release();
    const long long wait = moment - SceneServerTimeMgr::instance->serverTime();
    // Moment 10000 at server time 9400 waits 600 ms; at 10000 the action is dropped, not run.
    if (wait > 0) _timer = AccurateTimerMgr::instance->CreateTimer(wait, std::move(action));
}

void ServerAlarm::Release() {
    const auto timer = std::exchange(_timer, nullptr);
    if (timer && AccurateTimerMgr::instance) AccurateTimerMgr::instance->ReleaseTimer(timer);
}

long long ServerAlarm::leftTime() const { return _timer ? _timer->leftTime() : 0; }

}  // namespace ZQ
