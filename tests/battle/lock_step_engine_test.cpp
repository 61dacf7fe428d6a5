/*
 * Feeds the engine made-up clock times and reads back what happened as a string, which checks the
 * order and the number of calls at once. Elapsed time becomes frames of 50 ms; a frame runs once
 * it is due and lies below the next key frame, and registered objects are then told of its phases.
 * Timed actions use the same frame counter.
 */
#include "battle/frame/lock_step_engine.h"

#include <gtest/gtest.h>

#include "base/log.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/simulate_mgr.h"

namespace ZQ {

class LockStepEngineTest : public testing::Test, public Listener {
protected:
    // Writes down what it is told: "b3 u3 l3" for the phases of frame 3, "r" for a rendered frame.
    struct Probe : SimulateObj {
        explicit Probe(std::string& story) : story(story) {}
        void BeforeUpdate(int frame) override { story += "b" + std::to_string(frame) + " "; }
        void Update(int frame) override {
            story += "u" + std::to_string(frame) + " ";
            if (onUpdate) onUpdate();
        }
        void LateUpdate(int frame) override { story += "l" + std::to_string(frame) + " "; }
        void RenderFrameUpdate() override { story += "r "; }

        std::string& story;
        std::function<void()> onUpdate;
    };
    std::shared_ptr<Probe> Add() {
        auto probe = std::make_shared<Probe>(story);
        probe->Register();
        return probe;
    }

    // What was written down since the last call.
    std::string Update(long long time) {
        story.clear();
        LockStepEngine::Update(time);
        return story;
    }

    LockStepEngineTest() {
        // The largest key frame keeps the engine from waiting; a test about waiting sets a lower
        // one. The engine and the simulation are members, so they already exist for these static
        // calls.
        LockStepEngine::SetNextKeyFrame(0x7fffffff);
        LockStepEngine::Begin(0);
    }

    // Declared before the engine and the simulation so that it outlives them; probes hold a
    // reference to it.
    std::string story;
    LockStepEngine engine;
    SimulateMgr simulation;
};

TEST_F(LockStepEngineTest, RunsTheFramesThatAreDue) {
    Add();
    engine.DoCommandAtFrame = [this](int frame) { story += "c" + std::to_string(frame) + " "; };
    engine.DoAICommandAtFrame = [this](int frame) { story += "a" + std::to_string(frame) + " "; };
    engine.OnFrameUpdateFinish.Add(this, [this](int next) { story += "f" + std::to_string(next) + " "; });
    EXPECT_EQ(Update(0), "");
    EXPECT_EQ(Update(49), "r ");
    EXPECT_EQ(Update(50), "c0 a0 b0 u0 l0 f1 r ");
    // Frames 1 and 2 fell due at 100 and 150; the remaining 20 ms stay as delta time.
    EXPECT_EQ(Update(170), "c1 a1 b1 u1 l1 f2 c2 a2 b2 u2 l2 f3 r ");
    EXPECT_EQ(LockStepEngine::GetDeltaTime(), 20);
    EXPECT_EQ(LockStepEngine::curFrame(), 3);
}

TEST_F(LockStepEngineTest, WaitsForTheKeyFrame) {
    Add();
    LockStepEngine::SetNextKeyFrame(2);
    Update(100);
    EXPECT_EQ(LockStepEngine::curFrame(), 2);
    EXPECT_EQ(Update(149), "r ");
    // Frame 2 has been due since 150 but has to wait until the key frame moves past it.
    Update(1149);
    EXPECT_FALSE(LockStepEngine::isBadNetwork());  // for a second exactly
    EXPECT_EQ(Update(1150), "");
    EXPECT_TRUE(LockStepEngine::isBadNetwork());
    LockStepEngine::SetNextKeyFrame(3);
    Update(1151);
    EXPECT_EQ(LockStepEngine::GetDeltaTime(), 50) << "nobody is drawn a second ahead";
    LockStepEngine::SetNextKeyFrame(100);
    // Catches up in one call: 1152 / 50 gives 23 whole frames.
    Update(1152);
    EXPECT_EQ(LockStepEngine::curFrame(), 23);
    EXPECT_FALSE(LockStepEngine::isBadNetwork());

    LockStepEngine::Disconnect();
    EXPECT_EQ(Update(1200), "b23 u23 l23 ");  // goes on unseen
    EXPECT_TRUE(LockStepEngine::isBadNetwork());
    LockStepEngine::Reconnect();
    EXPECT_EQ(Update(1201), "r ");
}

TEST_F(LockStepEngineTest, ChangesItsSpeed) {
    LockStepEngine::SetLockStepSpeed(LockStepSpeedType::Half);
    // Each step is halved in whole milliseconds, so fifty calls add up to 50 ms, one frame.
    for (long long time = 3; time <= 150; time += 3) Update(time);
    EXPECT_EQ(LockStepEngine::curFrame(), 1);  // 3 ms count as 1 each time
    LockStepEngine::SetLockStepSpeed(LockStepSpeedType::Forth);
    // 50 ms at fourfold speed count as 200.
    Update(200);
    EXPECT_EQ(LockStepEngine::curFrame(), 1 + 4);
}

TEST_F(LockStepEngineTest, PausesAndEnds) {
    const auto probe = Add();
    LockStepEngine::SetPaused(true);
    EXPECT_EQ(Update(100), "r ");
    LockStepEngine::SetPaused(false);
    probe->onUpdate = LockStepEngine::SetGameOver;
    // Two frames are due, since the time of the pause counts, but ending the game in frame 0 holds
    // back the second. Frame 0 itself still gets its late update.
    EXPECT_EQ(Update(101), "b0 u0 l0 r ");
    EXPECT_EQ(LockStepEngine::curFrame(), 1);
    EXPECT_EQ(Update(200), "r ");
}

TEST_F(LockStepEngineTest, ObjectsComeAndGoBetweenFrames) {
    const auto first = Add();
    std::shared_ptr<Probe> second;
    first->onUpdate = [&] {
        first->UnRegister();
        second = Add();
    };
    // Leaving takes effect at once, so there is no late update and no drawing; joining waits for
    // the next frame.
    EXPECT_EQ(Update(50), "b0 u0 ");
    EXPECT_EQ(Update(100), "b1 u1 l1 r ");
    second->onUpdate = [&] {  // both in one frame: it stays
        first->Register();
        first->UnRegister();
        second->onUpdate = {};
        first->onUpdate = {};
    };
    Update(150);
    EXPECT_EQ(Update(200), "b3 b3 u3 u3 l3 l3 r r ");

    int refused = 0;
    const LogCapture capture([&](std::string_view) { ++refused; });
    SimulateMgr::RegisterSimulateObj(nullptr);
    SimulateMgr::UnRegisterSimulateObj(nullptr);
    EXPECT_EQ(refused, 2);
}

TEST_F(LockStepEngineTest, TimedActionsRunOnceInTheirFrame) {
    struct Timers {
        void Zero() { Note("zero"); }
        void Half() { Note("half"); }
        void Short() {
            Note("short");
            // Registered from inside an action, a delay of zero waits for the next frame, so an
            // action that renews itself cannot loop forever within one.
            LockStepHelper::RegisterTimeAction(0, Callback::To<&Timers::Zero>(this));
        }
        void Note(const char* name) { story += name + std::to_string(LockStepHelper::curFrame()) + " "; }
        std::string story;
    } timers;
    LockStepHelper::RegisterTimeAction(FixedNum(1) / 2, Callback::To<&Timers::Half>(&timers));
    // 40 ms is less than a frame and runs as soon as a delay of zero or below: in frame 1.
    LockStepHelper::RegisterTimeAction(FixedNum(40, FixedNumRatio::Permill), Callback::To<&Timers::Short>(&timers));
    LockStepHelper::RegisterTimeAction(-5, Callback::To<&Timers::Zero>(&timers));
    LockStepHelper::RegisterTimeAction(0x7fffffff, Callback::To<&Timers::Zero>(&timers));
    Update(2000);
    EXPECT_EQ(timers.story, "short1 zero1 zero2 half10 ");
    LockStepHelper::RegisterTimeAction(1, Callback::To<&Timers::Zero>(&timers));
    // Drops the action registered just before, so the story does not grow.
    LockStepHelper::Clear();
    Update(4000);
    EXPECT_EQ(timers.story, "short1 zero1 zero2 half10 ");
}

TEST_F(LockStepEngineTest, KnowsHowFarItIsBehind) {
    // Up to 40 frames, two seconds, do not yet count as being behind.
    for (const auto& [frame, behind] : {std::pair{40, false}, {41, true}}) {
        LockStepHelper::SetNextKeyFrame(frame);
        EXPECT_EQ(LockStepHelper::isReConnect(), behind);
    }
}

TEST(LockStepHelper, ConvertsTimesAsPeersDo) {
    // The result is ms * 20 / 1000 in 32 bits, cut towards zero. 200000000 * 20 wraps round to
    // -294967296, which gives -294967; peers have to agree even there.
    for (const auto& [ms, frames] : {std::pair{50, 1}, {49, 0}, {-50, -1}, {1999, 39}, {200000000, -294967}})
        EXPECT_EQ(LockStepHelper::ConvertTimeToFrame(ms), frames) << ms;
}

}  // namespace ZQ
