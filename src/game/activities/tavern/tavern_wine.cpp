/*
 * Times a wine's countdown with a timer started anew by every Init, so the elapsed time counts
 * from the latest report.
 */
#include "game/activities/tavern/tavern_wine.h"

#include "base/accurate_timer_mgr.h"

namespace ZQ {

TavernWine::~TavernWine() { ReleaseTimer(); }

void TavernWine::Init(long long restTime, int restCnt, bool canDrink) {
    _restTime = restTime;
    _restCnt = restCnt;
    _canDrink = canDrink;
    ReleaseTimer();
    if (AccurateTimerMgr::instance) _timer = AccurateTimerMgr::instance->CreateTimer(-1, nullptr);
}

// Without a timer no time passes, and the countdown stands still.
long long TavernWine::passedTime() const { return _timer ? _timer->passedTime() : 0; }

void TavernWine::ReleaseTimer() {
    if (_timer && AccurateTimerMgr::instance) AccurateTimerMgr::instance->ReleaseTimer(_timer);
}

}  // namespace ZQ
