/*
 * Checks the event bus: windows register methods under an event name, a trigger calls them, and
 * each call leaves a line in the shared list that the tests compare. The list is global, so the
 * fixture empties it before each test. Making an EventMgr also sets EventMgr::instance, which a
 * window uses to unregister itself from within a call.
 */
#include "base/event_mgr.h"

#include <gmock/gmock.h>

#include "base/log.h"

namespace ZQ {
namespace {
using testing::ElementsAre;

std::vector<std::string> calls;

class Window : public Listener {
public:
    explicit Window(std::string name) : _name(std::move(name)) {}
    void OnBuyCard() { calls.push_back(_name); }
    void OnFog(const std::string& card) { calls.push_back(_name + " " + card); }
    void OnTask(int type) { calls.push_back(_name + " " + std::to_string(type)); }
    // Changes the list of listeners while the bus is going through it. The listener registered
    // after this one must still get its call in the same round.
    void LeaveAtOnce() {
        OnBuyCard();
        EventMgr::instance->UnRegisterAction(EventName::BuyCard, this, &Window::LeaveAtOnce);
    }

private:
    std::string _name;
};

// Members are destroyed in reverse order, so both windows end while the bus is still there.
struct Events : testing::Test {
    Events() { calls.clear(); }
    EventMgr events;
    Window first{"first"}, second{"second"};
};

TEST_F(Events, ListenersHearInOrderUntilTheyLeave) {
    events.RegisterAction(EventName::BuyCard, &first, &Window::LeaveAtOnce);
    events.RegisterAction(EventName::BuyCard, &second, &Window::OnBuyCard);
    events.TriggerAction(EventName::BuyCard);
    EXPECT_THAT(calls, ElementsAre("first", "second"));
    events.TriggerAction(EventName::BuyCard);
    EXPECT_THAT(calls, ElementsAre("first", "second", "second"));
    events.UnRegisterAction(EventName::BuyCard, &first, &Window::OnBuyCard);  // never there: no effect
    events.UnRegisterAction(EventName::BuyCard, &second, &Window::OnBuyCard);
    events.TriggerAction(EventName::BuyCard);
    EXPECT_EQ(calls.size(), 3u);
}

TEST_F(Events, ArgumentsMustMatch) {
    int mismatches = 0;
    const LogCapture capture([&](std::string_view) { ++mismatches; });
    events.RegisterAction(EventName::OutOfFog, &first, &Window::OnFog);
    events.RegisterAction(EventName::OutOfFog, &second, &Window::OnBuyCard);
    // Two mismatches are logged up to here, and neither window is called. OnBuyCard, which takes
    // no argument, stays silent for the later trigger with "1001" too, so the final list has no
    // plain "second".
    events.TriggerAction(EventName::OutOfFog);
    EXPECT_EQ(mismatches, 2);
    events.TriggerAction(EventName::OutOfFog, "1001");
    events.RegisterAction(EventName::FinishedTask, &second, &Window::OnTask);
    events.TriggerAction(EventName::FinishedTask, 7);
    EXPECT_THAT(calls, ElementsAre("first 1001", "second 7"));
}

TEST_F(Events, WhoIsGoneIsNotCalled) {
    auto third = std::make_unique<Window>("third");
    events.RegisterAction(EventName::BuyCard, third.get(), &Window::OnBuyCard);
    // The window goes without unregistering; the bus has to notice by itself that its Listener has
    // ended.
    third.reset();
    events.TriggerAction(EventName::BuyCard);
    EXPECT_TRUE(calls.empty());
}

TEST_F(Events, TheLatestBusTakesOver) {
    events.RegisterAction(EventName::BuyCard, &first, &Window::OnBuyCard);
    {
        EventMgr next;
        EXPECT_EQ(EventMgr::instance, &next);
        // As soon as a newer bus exists, the older one calls nobody, although its listener was
        // registered and still lives.
        events.TriggerAction(EventName::BuyCard);
        EXPECT_TRUE(calls.empty());
    }
    // The end of the newer bus leaves no instance at all: the older one does not come back, though
    // it still lives.
    EXPECT_EQ(EventMgr::instance, nullptr);
}

}  // namespace
}  // namespace ZQ
