/*
 * Tests AccurateTimerMgr on a clock that moves only by hand: the fixture puts its `now` in place
 * of the device clock, and Pass moves it on and calls Update, so limits can be met to the
 * millisecond.
 */
#include "base/accurate_timer_mgr.h"

#include <gtest/gtest.h>

#include "base/clock.h"

namespace ZQ {
namespace {

struct Timers : testing::Test {
    Timers() {
        SetDeviceClock([this] { return now; });
    }
    // The installed clock reads this fixture, so it must go with it.
    ~Timers() override { SetDeviceClock({}); }
    void Pass(long long time) {
        now += time;
        timers.Update();
    }
    long long now = 1000000;
    AccurateTimerMgr timers;
};

TEST_F(Timers, FiresOnceWhenItsTimeHasCome) {
    int fired = 0;
    const auto timer = timers.CreateTimer(3000, [&] { ++fired; });
    Pass(2999);
    EXPECT_EQ(timer->leftTime(), 1);
    EXPECT_EQ(fired, 0);
    Pass(1);
    Pass(5000);
    EXPECT_EQ(fired, 1);
    // 2999 + 1 + 5000: the count goes on after firing.
    EXPECT_EQ(timer->passedTime(), 8000);
    timers.ResetCallbackTimer(timer);
    Pass(3000);
    EXPECT_EQ(fired, 2);
    timers.ResetCallbackTimer(timer);
    timers.ReleaseTimer(timer);
    timers.ReleaseTimer(nullptr);
    Pass(3000);
    EXPECT_EQ(fired, 2);
}

TEST_F(Timers, WithoutTimeOrCallbackItOnlyCounts) {
    const auto noTime = timers.CreateTimer(-1, [] { FAIL(); });
    const auto noCallback = timers.CreateTimer(5, nullptr);
    const auto dropped = timers.CreateTimer(5, [] { FAIL(); });
    // This takes the callback away: 10 ms exceed the limit of 5, yet FAIL must not run.
    dropped->ResetBeginTime();
    Pass(10);
    EXPECT_EQ(noTime->passedTime(), 10);
    EXPECT_EQ(noCallback->passedTime(), 10);
    Pass(-3600000);  // the player sets the clock back
    EXPECT_EQ(dropped->passedTime(), 10 - 3600000);
}

TEST_F(Timers, CallbacksMayReleaseAndCreate) {
    std::string order;
    std::shared_ptr<AccurateTimer> first, again;
    first = timers.CreateTimer(10, [&] {
        timers.ReleaseTimer(first);
        first = nullptr;
        order += "a";
        again = timers.CreateTimer(10, [&] { order += "c"; });
    });
    timers.CreateTimer(10, [&] { order += "b"; });
    Pass(10);
    // The timer that the first callback created has its own 10 ms ahead, so "c" isn't there yet.
    Pass(0);
    EXPECT_EQ(order, "ab");
    Pass(10);
    EXPECT_EQ(order, "abc");

    // Clear during Update must also stop the next timer, which is due too.
    timers.CreateTimer(0, [&] { timers.Clear(); });
    timers.CreateTimer(0, [] { FAIL(); });
    Pass(1);
}

}  // namespace
}  // namespace ZQ
