/*
 * Notes a server time together with the device time of that moment, and measures later times from
 * this pair.
 */
#include "net/scene_server_time_mgr.h"

#include "base/clock.h"
#include "base/wrapping.h"

namespace ZQ {

SceneServerTimeMgr::~SceneServerTimeMgr() {
    if (instance == this) instance = nullptr;
}

void SceneServerTimeMgr::SetServerTime(long long milliseconds) {
    _beganServerTime = milliseconds;
    _beganClientTime = DeviceNow();
}

long long SceneServerTimeMgr::serverTime() const { return WrapAdd(_beganServerTime, DeviceNow() - _beganClientTime); }

long long SceneServerTimeMgr::day() const {
    // At 16:00 UTC on the first day, 57,600,000 ms plus 28,800,000 make 86,400,000, and the day
    // turns from 0 to 1.
    constexpr long long hour = 3600 * 1000, aheadOfUtc = 8 * hour;
    return (serverTime() + aheadOfUtc) / (24 * hour);
}

}  // namespace ZQ
