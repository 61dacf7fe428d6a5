/*
 * Checks, with a steady clock held at 20000, when a newly reported server start replaces the known
 * one.
 */
#include "base/server_time_mgr.h"

#include <gtest/gtest.h>

#include "base/clock.h"

namespace ZQ {

TEST(ServerTimeMgr, OnlyAClearlyEarlierStartMovesTheClock) {
    SetSteadyClock([] { return 20000LL; });
    ServerTimeMgr clock;
    clock.SetServerTime(10000);
    const auto elapsedAfter = [&](long long start) {
        clock.ResetServerTime(start);
        clock.Update();
        return clock.timeSinceServerStart();
    };
    // A start 50 earlier or 200 later changes nothing; 51 earlier is taken over, and 20000 - 9949
    // gives 10051.
    EXPECT_EQ(elapsedAfter(9950), 10000);
    EXPECT_EQ(elapsedAfter(10200), 10000);
    EXPECT_EQ(elapsedAfter(9949), 10051);
    SetSteadyClock({});
}

}  // namespace ZQ
