// The order of the events that a finger causes.

#include <gmock/gmock.h>

#include "base/text.h"
#include "screen.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::IsEmpty;

// Listeners and cards write into this one list, so the order between different widgets shows. It
// outlives a single test, hence the fixture clears it.
std::vector<std::string> events;

// Notes each press and release under its node's name, then hands it to onPress. The note comes
// first, so it is there even if onPress hides the node.
class Listener : public Component {
public:
    std::function<void(bool)> onPress;

protected:
    void Pressed(bool down) override {
        events.push_back(node()->name() + (down ? " pressed" : " released"));
        if (onPress) onPress(down);
    }
    BOOST_DESCRIBE_CLASS(Listener, (), (), (), ())
};

// Notes the steps of a drag. A copy is a Card too and writes into the same list, while a press is
// noted by the Listener beside it.
class Card : public DragItem {
protected:
    void Cloned(DragItem* original) override { events.push_back("copied from " + original->node()->name()); }
    void DragStarted() override { events.push_back("drag"); }
    void DragMoved(Vec3 distance) override {
        // The base class moves the node, so the position has to be read after this call.
        DragItem::DragMoved(distance);
        const Vec3 at = node()->localPosition();
        events.push_back(ZQ::Str("at ", std::round(at.x), " ", std::round(at.y)));
    }
    void Dropped(Node* surface) override { events.push_back("drop on " + (surface ? surface->name() : "nothing")); }
    BOOST_DESCRIBE_CLASS(Card, (DragItem), (), (), ())
};

// A button with a toggle at the left, a card in the middle, a slot at the right, and a wall behind them all.
class Finger : public Screen {
protected:
    // The members below are initialised before this body runs, and the base class has set root
    // before them, so all the nodes exist here.
    Finger() {
        events.clear();
        for (Node* node : {wall, tab, slot, card}) node->Add<Listener>();
        // The text shows the toggle's state at the time of the click: a first tap gives "clicked,
        // off" and then "page shown", so the click is heard before the toggle switches.
        button->clicked.Add(button, [this] { events.push_back(toggle->on() ? "clicked, on" : "clicked, off"); });
        toggle->changed.Add(toggle, [this] { events.push_back(page->active() ? "page shown" : "page hidden"); });
        toggle->shownWhenOn.push_back(page);
        // The toggle starts off, so its page has to start hidden for the two to agree.
        page->active(false);
    }

    // The order of these members matters: where depths are equal, a later node lies above an
    // earlier one, which puts the wall behind the rest, and the tab must exist before its button
    // and toggle.
    Node* wall = Make("wall", root, Rect{-600, -300, 1200, 600});
    Node* tab = Make("tab", root, Rect{-500, -50, 200, 100});
    Node* slot = Make("slot", root, Rect{300, -50, 100, 100});
    Node* card = Make("card", root, Rect{-50, -50, 100, 100});
    Node* page = Make("page", root);
    Button* button = tab->Add<Button>();
    Toggle* toggle = tab->Add<Toggle>();
    DragItem* item = card->Add<Card>();
};

TEST_F(Finger, CausesItsEventsInOrder) {
    struct Case {
        const char* what;
        std::function<void()> prepare;
        std::vector<Vec2> path;
        std::vector<std::string> expected;
    };
    const Vec2 onTab(-400, 0), onCard(0, 0), onSlot(350, 0);
    // The cases share one fixture and build on each other. The first tap leaves the toggle on, so
    // the second hears "clicked, on". The button and then the collider stay off afterwards, and
    // the drag leaves the card on the slot, where the next two cases pick it up. A finger that
    // strays 10.5 pixels and returns causes no click, so its farthest point counts and not its
    // last.
    const std::vector<Case> cases = {
        {"a tap", [] {}, {onTab}, {"tab pressed", "tab released", "clicked, off", "page shown"}},
        {"ten pixels are still a tap",
         [] {},
         {onTab, onTab + Vec2(10, 0)},
         {"tab pressed", "tab released", "clicked, on", "page hidden"}},
        {"more are none", [] {}, {onTab, onTab + Vec2(10.5f, 0), onTab}, {"tab pressed", "tab released"}},
        {"a button that is off", [&] { button->enabled(false); }, {onTab}, {"tab pressed", "tab released"}},
        {"a collider that is off",
         [&] { tab->Get<BoxCollider>()->enabled(false); },
         {onTab},
         {"wall pressed", "wall released"}},
        {"a drag",
         [] {},
         {onCard, {50, 0}, onSlot},
         {"card pressed", "drag", "at 50 0", "at 350 0", "drop on slot", "card released"}},
        {"back, and a card that may not move",
         [&] { item->interactable = false; },
         {onSlot, onCard},
         {"card pressed", "card released"}},
        {"a copy that moves in its place",
         [&] {
             // The path ends at 650, beyond the wall's right edge at 600, so there is no surface
             // to drop on. The original still gets the release, though the copy was moved.
             item->interactable = item->cloneOnDrag = true;
             slot->active(false);
         },
         {onSlot, {500, 200}, {650, 0}},
         {"card pressed", "copied from card", "drag", "at 500 200", "at 650 0", "drop on nothing", "card released"}},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        test.prepare();
        Touch(test.path.front());
        // Each point gets a frame of its own, so each move of a drag is noted.
        for (std::size_t i = 1; i < test.path.size(); ++i) Move(test.path[i]);
        Lift();
        EXPECT_THAT(std::exchange(events, {}), ElementsAreArray(test.expected));
    }
    // The drag to the slot put the card here, and the drag of its copy left it alone.
    EXPECT_EQ(card->localPosition(), Vec3(350, 0, 0));
    // Five nodes of this fixture and the camera make six.
    EXPECT_EQ(root->children().size(), 6u) << "the copy is gone";
}

TEST_F(Finger, TellsNothingToAWidgetThatIsHiddenOrGone) {
    // The node hides itself while it handles the press, after which neither a release nor a click
    // may reach it.
    tab->Get<Listener>()->onPress = [this](bool) { tab->active(false); };
    Tap({-400, 0});
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("tab pressed"));

    Touch({0, 0});
    Move({100, 0});
    // The card goes in the middle of its drag. The later move and the lift have to cope with a
    // target that no longer exists, and they note neither a drop nor a release.
    Node::Destroy(card);
    Move({350, 0});
    Lift();
    EXPECT_THAT(events, ElementsAre("card pressed", "drag", "at 100 0"));
}

TEST_F(Finger, ClicksNothingUnderAWindowThatHasOpened) {
    Touch({-400, 0});
    Node* window = Make("window", root, Rect{-600, -300, 1200, 600});
    // The window covers the tab between press and release. The tab still hears its release, but a
    // click needs the finger to end on what it pressed.
    window->Add<Panel>()->depth(10);
    Lift();
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("tab pressed", "tab released"));

    Node::Destroy(window);
    Frame();
    Tap({-400, 0});
    // "clicked, off" also proves that the covered tap did not switch the toggle.
    EXPECT_THAT(events, ElementsAre("tab pressed", "tab released", "clicked, off", "page shown"));
}

TEST_F(Finger, ClicksOnceWhenADoubleClickMeetsSomethingElse) {
    int clicks = 0;
    wall->Add<Button>()->clicked.Add(wall, [&] { ++clicks; });
    // The first click hides the tab, so a second one at the same place meets the wall, whose
    // clicks are counted.
    button->clicked.Add(button, [this] { tab->active(false); });
    // A second click soon after and near the first is swallowed if it meets something else: 0.16
    // seconds and 8 pixels are near enough, 0.4 seconds or 11 pixels are not. In the last case the
    // click after 0.4 seconds counts on the wall, and the one 0.1 seconds later counts too,
    // because it meets the same wall again.
    const struct {
        const char* what;
        std::vector<float> pauses;  // before each further click
        Vec2 aside;
        int clicks;  // on what lies behind
    } cases[] = {
        {"a double click", {0.16f}, {0, 8}, 0},
        {"a triple click", {0.15f, 0.15f}, {0, 0}, 0},
        {"a new one", {0.4f}, {0, 0}, 1},
        {"one beside it", {0.16f}, {0, 11}, 1},
        {"a double click on it", {0.4f, 0.1f}, {0, 0}, 2},
    };
    for (const auto& [what, pauses, aside, expected] : cases) {
        SCOPED_TRACE(what);
        clicks = 0;
        tab->active(true);
        Tap({-400, 0});
        for (const float pause : pauses) {
            Engine::Frame(pause);
            Tap(Vec2(-400, 0) + aside);
        }
        EXPECT_EQ(clicks, expected);
        // A long pause keeps the next case's first tap from passing for a second click.
        Engine::Frame(1);
    }

    // Windows take long to open: the second click waits for that.
    clicks = 0;
    // Press and release are queued right behind the first tap. The long frames only delay their
    // handling, which must not turn them into a new click.
    tab->active(true);
    Tap({-400, 0});
    Input::Press(Pixel({-400, 0}));
    Input::Release();
    for (int i = 0; i < 3; ++i) Engine::Frame(0.35f);
    EXPECT_EQ(clicks, 0);
}

TEST_F(Finger, LetsCodeEndADrag) {
    Touch({0, 0});
    Move({100, 0});
    item->EndDrag();
    // The second call has no drag left to end, so just one drop is noted. It names no surface,
    // though the wall lies under the finger.
    item->EndDrag();
    Move({350, 0});
    Lift();
    EXPECT_THAT(events, ElementsAre("card pressed", "drag", "at 100 0", "drop on nothing", "card released"));
}

TEST_F(Finger, IsTheFirstOneAndIsNeverTooQuick) {
    // The first finger is down and up again before any frame runs. Its press still shows in one
    // frame and its release in the next, so a quick tap is not lost. The second finger counts as a
    // touch, but the card under it hears nothing.
    Input::Press(Pixel({-400, 0}));
    Input::Release();
    Input::Press(Pixel({0, 0}), 1);
    Frame();
    EXPECT_EQ(Input::touchCount(), 2);
    EXPECT_TRUE(Input::wentDown());
    Frame();
    EXPECT_TRUE(Input::wentUp());
    EXPECT_THAT(events, ElementsAre("tab pressed", "tab released", "clicked, off", "page shown"));
    Frame();
    EXPECT_EQ(Input::touchCount(), 1);
    EXPECT_FALSE(Input::wentDown() || Input::wentUp());
}

TEST_F(Finger, DoesTheSameHoweverTheFramesFall) {
    // Queues a whole gesture before the first frame and then runs enough frames to work it off.
    // The last move comes after the release and must not count as part of the gesture.
    const auto inOneFrame = [](std::vector<Vec2> path) {
        Input::Press(Pixel(path.front()));
        for (const Vec2 at : path) Input::Move(Pixel(at));
        Input::Release();
        Input::Move(Pixel({600, 300}));  // on its way to the next touch
        for (int i = 0; i < 4; ++i) Frame();
        return std::exchange(events, {});
    };
    EXPECT_THAT(inOneFrame({{-400, 0}, {-395, 0}}),
                ElementsAre("tab pressed", "tab released", "clicked, off", "page shown"));
    // The moves to 50 and 350 fall together into one, but the drop is still judged where the
    // finger was lifted.
    EXPECT_THAT(inOneFrame({{0, 0}, {50, 0}, {350, 0}}),
                ElementsAre("card pressed", "drag", "at 350 0", "drop on slot", "card released"));

    Input::Press(Pixel({-400, 0}));
    Input::Release();
    // After a frame of 1.2 seconds the queued tap is too old and is dropped as a whole. The tap
    // after it brings its usual four events.
    Engine::Frame(1.2f);
    Frame();
    EXPECT_THAT(events, IsEmpty()) << "something else may lie there by now";
    Tap({-400, 0});
    EXPECT_EQ(events.size(), 4u);
}

TEST_F(Finger, FindsWhatLiesOnTop) {
    EXPECT_EQ(WidgetAt(Pixel({-400, 0})), tab);
    EXPECT_EQ(WidgetAt(Pixel({640, 0})), nullptr);
    // A greater depth beats the order in which the nodes were made.
    wall->Get<Sprite>()->depth(1);
    EXPECT_EQ(WidgetAt(Pixel({-400, 0})), wall);
    wall->Get<Sprite>()->alpha(0);
    EXPECT_EQ(WidgetAt(Pixel({-400, 0})), tab) << "what cannot be seen cannot be touched";

    // The wall is still invisible here and the tab is on a layer outside the mask, so nothing is
    // left to hit.
    tab->layer(Layer::Default);
    EXPECT_FALSE(Raycast(Camera::UI(), Pixel({-400, 0}), MaskOf(Layer::UI)));
    EXPECT_EQ(Raycast(Camera::UI(), Pixel({0, 0}), MaskOf(Layer::UI)).node, card);
    // Without a camera there is no hit.
    EXPECT_FALSE(Raycast(nullptr, {0, 0}, everyLayer));
}

TEST_F(Finger, PointsAtTheNearestBoxInTheWorld) {
    auto* eye = Node::Create("eye")->Add<Camera>();
    // These boxes have no parent and no sprite, so they lie in the world and are found by their
    // colliders alone.
    const auto box = [](const std::string& name, Vec3 at, Vec3 size, Layer layer) {
        Node* node = Node::Create(name);
        node->localPosition(at);
        node->layer(layer);
        node->Add<BoxCollider>()->size(size);
        return node;
    };
    Node* unit = box("unit", {0, 0, 10}, {1, 2, 1}, Layer::Character);
    Node* ground = box("ground", {0, -2, 0}, {100, 0, 100}, Layer::Ground);
    const unsigned both = MaskOf(Layer::Character) | MaskOf(Layer::Ground);
    const Vec2 centre = Pixel({0, 0}), below = Pixel({0, -200});

    const Hit hit = Raycast(eye, centre, both);
    EXPECT_EQ(hit.node, unit);
    // The box is 1 deep around z = 10, so its near side lies at 9.5. A reach of 9 therefore falls
    // short of it below.
    EXPECT_NEAR(hit.point.z, 9.5, 1e-3);
    // The ray through the centre runs level with the ground and does not meet it.
    EXPECT_FALSE(Raycast(eye, centre, MaskOf(Layer::Ground)));
    EXPECT_FALSE(Raycast(eye, centre, both, 9));
    EXPECT_EQ(Raycast(eye, below, both).node, ground);
    EXPECT_NEAR(Raycast(eye, below, both).point.y, -2, 1e-3);

    // Turned by 90 degrees and four times as large, the box of 1 × 2 spans 8 × 4, so the ray to
    // the right now meets it.
    unit->localAngles({0, 0, 90});
    unit->localScale(Vec3(4));
    EXPECT_EQ(Raycast(eye, Pixel({200, 0}), both).node, unit) << "lying down and larger";
    unit->Get<BoxCollider>()->enabled(false);
    EXPECT_FALSE(Raycast(eye, centre, both));
}

}  // namespace
}  // namespace engine
