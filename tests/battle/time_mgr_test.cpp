/*
 * Checks the battle clock against a steady clock that the tests set by hand, so nothing waits for
 * real time. TimeAt moves that clock, updates the battle clock and reads the time since the begin.
 */
#include "battle/frame/time_mgr.h"

#include <gtest/gtest.h>

#include "base/clock.h"
#include "battle/frame/lock_step_engine.h"

namespace ZQ {

class TimeMgrTest : public testing::Test {
protected:
    TimeMgrTest() {
        SetSteadyClock([this] { return now; });
    }
    ~TimeMgrTest() override { SetSteadyClock({}); }
    long long TimeAt(long long time) {
        now = time;
        clock.Update();
        return clock.GetTimeSinceLockStep();
    }

    long long now = 10000;
    LockStepEngine engine;
    TimeMgr clock;
};

TEST_F(TimeMgrTest, CountsFromTheBeginOnlyAhead) {
    long long begun = 0;
    clock.onBeginLockStep = [&](long long time) { begun = time; };
    EXPECT_EQ(TimeAt(10000), 0);
    clock.BeginLockStep(11000);
    EXPECT_EQ(begun, 11000);
    EXPECT_EQ(TimeAt(10000), -1000);
    // The begin moves only when the new one is more than 50 ms earlier: 10950 and 12000 leave
    // 11000 in place, while 10949 counts and gives 12000 - 10949 = 1051.
    clock.ResetLockStepBeginTime(10950);
    EXPECT_EQ(TimeAt(12000), 1000);
    clock.ResetLockStepBeginTime(12000);
    EXPECT_EQ(TimeAt(12000), 1000);
    clock.ResetLockStepBeginTime(10949);
    EXPECT_EQ(TimeAt(12000), 1051);
}

TEST_F(TimeMgrTest, APauseIsAFlag) {
    clock.BeginLockStep(10000);
    clock.EndPause();
    EXPECT_EQ(TimeAt(11000), 1000);
    clock.BeginPause();
    // Pauses do not nest: one EndPause ends both.
    clock.BeginPause();
    EXPECT_TRUE(clock.isPaused());
    EXPECT_EQ(TimeAt(15000), 0);
    clock.EndPause();
    EXPECT_FALSE(clock.isPaused());
    EXPECT_EQ(TimeAt(15000), 1000);
    EXPECT_EQ(TimeAt(16000), 2000);
}

}  // namespace ZQ
