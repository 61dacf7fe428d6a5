/*
 * Keeps the battle's start time and measures from it.
 */
#include "base/server_time_mgr.h"

#include "base/clock.h"

namespace ZQ {

void ServerTimeMgr::SetServerTime(long long start) { _serverStartTime = start; }

void ServerTimeMgr::ResetServerTime(long long start) {
    constexpr long long frame = 50;
    // With a start of 1000, 949 replaces it, but 950 and later values do not.
    if (_serverStartTime - start > frame) _serverStartTime = start;
}

void ServerTimeMgr::Update() { _timeSinceServerStart = SteadyNow() - _serverStartTime; }

}  // namespace ZQ
