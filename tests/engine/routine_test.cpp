/*
 * Checks in which frame a waiting routine goes on and what ends it early. The routines write a
 * name, often with the number of the current frame, into the fixture's list, and the tests drive
 * time by hand through Engine::Frame. A routine belongs to the component that started it, and it
 * ends with that component's node.
 */
#include "engine/routine.h"

#include <gmock/gmock.h>

#include "base/log.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/node.h"

namespace engine {
namespace {

using testing::ElementsAre;

class Host : public Component {};

class Routines : public testing::Test {
protected:
    Routines() {
        Engine::Start();
        host = Node::Create("host")->Add<Host>();
    }
    ~Routines() override { Engine::Stop(); }
    Component* host;
    std::vector<std::string> events;
};

// A negative time skips its wait, so with two of them the routine runs through without a pause.
// The name is taken by value because a reference could dangle once the routine is suspended; the
// list has to outlive it.
Routine Wait(std::vector<std::string>* events, std::string name, float game, float real) {
    if (game >= 0) co_await Seconds{game};
    if (real >= 0) co_await RealSeconds{real};
    events->push_back(name + std::to_string(Time().number));
}

// Takes a pointer and reads it a frame later, so the caller can fill in the id after this routine
// has been started.
Routine After(std::vector<std::string>* events, const RoutineId* other) {
    co_await NextFrame{};
    co_await Ended{*other};
    events->push_back("after" + std::to_string(Time().number));
}

TEST_F(Routines, WaitsEndInTheirFrame) {
    host->Start(Wait(&events, "zero", 0, -1));
    RoutineId game = 0;
    host->Start(After(&events, &game));  // it stands before the one that it waits for
    game = host->Start(Wait(&events, "game", 0.3f, -1));
    host->Start(Wait(&events, "real", -1, 0.3f));
    const RoutineId none = 0;
    host->Start(After(&events, &none));
    for (int i = 0; i < 8; ++i) {
        // Four frames at half speed give 0.2 seconds of game time and the fifth adds 0.1, so
        // "game" ends in frame 5, while 0.3 real seconds are over in frame 3. Even a wait of zero
        // lasts until the next frame, and waiting for id 0 ends at once.
        Time().scale = i < 4 ? 0.5f : 1;
        Engine::Frame(0.1f);
    }
    EXPECT_THAT(events, ElementsAre("zero1", "after1", "real3", "game5", "after5"));
}

TEST_F(Routines, EndWithTheirNodeAndOnlyThere) {
    host->Start(Wait(&events, "hidden", 0, -1));
    // Hiding the node ends its routines for good; showing it again does not revive them.
    host->node()->active(false);
    host->node()->active(true);
    host->Start(Wait(&events, "stopped", 0, -1));
    host->StopAll();
    std::vector<std::string> log;
    {
        const ZQ::LogCapture capture([&](std::string_view line) { log.emplace_back(line); });
        host->node()->active(false);
        // This routine has no wait, so any start at all would leave its name in the list. Instead
        // the call returns 0 and logs one line.
        EXPECT_EQ(host->Start(Wait(&events, "never", -1, -1)), 0);
        host->node()->active(true);
    }
    EXPECT_EQ(log.size(), 1u);
    // A disabled component, unlike a hidden node, still runs its routines.
    host->enabled(false);
    host->Start(Wait(&events, "disabled component", 0, -1));
    Engine::Frame(0.1f);
    EXPECT_THAT(events, ElementsAre("disabled component1"));
}

Routine EndsItsStarter(std::vector<std::string>* events, Ref<Component> starter) {
    co_await NextFrame{};
    Node::Destroy(starter->node());
    // The reference is empty as soon as the node is destroyed, while the routine itself lives on
    // until its next wait.
    events->push_back(starter ? "still there" : "runs on");
    co_await NextFrame{};
    events->push_back("never");
}

TEST_F(Routines, OneThatEndsItsStarterRunsOnToItsNextWait) {
    const RoutineId id = host->Start(EndsItsStarter(&events, host));
    Engine::Frame(0.1f);
    // The second frame would reach "never" if the routine were still waiting.
    Engine::Frame(0.1f);
    EXPECT_FALSE(IsRunning(id));
    EXPECT_THAT(events, ElementsAre("runs on"));
}

}  // namespace
}  // namespace engine
