// The life of windows: hidden, shown again, destroyed; which one is current, and the way back.

#include "engine/animation.h"
#include "engine/clock.h"
#include "engine/scene.h"
#include "game/core/ui/ui_base_window.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Ref;
using testing::ElementsAre;

// One record for all windows, so the order of calls between two windows can be read from it too;
// the fixture's constructor empties it before a test begins.
std::vector<std::string> events;

class TestWindow : public UIBaseWindow {
public:
    void OnTopSize() override { events.push_back(node()->name() + " top"); }
    void OnDisTopSize() override { events.push_back(node()->name() + " covered"); }
    void RefreshUI() override { events.push_back(node()->name() + " refreshed"); }

protected:
    void Created() override { Init(); }
    BOOST_DESCRIBE_CLASS(TestWindow, (UIBaseWindow), (), (), ())
};

class Windows : public GameScreen {
protected:
    Windows() {
        engine::RegisterComponents<TestWindow>();
        events.clear();
    }
    // Real ones have both clips; without an animator a window comes and goes at once.
    TestWindow* Make(const std::string& name, bool animated = true) {
        // The animator goes onto the node before the window does, so it is already in place when
        // the window arrives.
        Node* node = Node::Create(name, root);
        if (animated) node->Add<engine::Animator>();
        return node->Add<TestWindow>();
    }
};

TEST_F(Windows, AreHiddenAfterTheirClosingClip) {
    struct Case {
        const char* what;
        std::function<void(UIBaseWindow*)> act;
        bool early, late;  // still active after 0.2 and 0.4 seconds
        bool animated = true;
        float timeScale = 1;
    };
    // "Hidden" has to outlast the first look and be over by the second, so the closing clip must
    // end between the two. Showing the window again withdraws the hiding, hence true twice.
    // Without an animator, or when hidden directly, the window is gone before the first look.
    const std::vector<Case> cases = {
        {"hidden", [](auto* window) { window->HideUI(); }, true, false},
        {"hidden over a paused battle", [](auto* window) { window->HideUI(); }, true, false, true, 0},
        {"hidden twice", [](auto* window) { window->HideUI(), window->HideUI(); }, true, false},
        {"hidden and shown again", [](auto* window) { window->HideUI(), window->ShowUI(true); }, true, true},
        {"closed", [](auto* window) { window->CloseUI(); }, true, false},
        {"without a clip", [](auto* window) { window->HideUI(); }, false, false, false},
        {"hidden directly", [](auto* window) { window->HideUIDirctly(); }, false, false},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        // The scale is global. Setting it in every round keeps the 0 of the paused battle from
        // reaching the next case, and the last case leaves it at 1.
        engine::Time().scale = test.timeScale;
        TestWindow* window = Make("window", test.animated);
        test.act(window);
        // Wait turns 0.2 seconds into 10 frames (0.2 * 50 + 0.5, cut off), so the looks come after
        // 10 and 20 frames.
        Wait(0.2f);
        EXPECT_EQ(window->node()->active(), test.early);
        Wait(0.2f);
        EXPECT_EQ(window->node()->active(), test.late);
    }
}

TEST_F(Windows, AreDestroyedEvenWhenShownMeanwhile) {
    // A Ref turns false once its object is destroyed, so it can still be asked where a plain
    // pointer would dangle.
    const Ref<TestWindow> animated = Make("animated"), plain = Make("plain", false);
    plain->DestroyUIAfterAnimation();
    // No clip has to be awaited here, so the window is gone within the call, before another frame.
    EXPECT_FALSE(plain);
    animated->DestroyUIAfterAnimation();
    // Showing takes back a hiding, as the cases above expect, but must not take back a
    // destruction.
    animated->ShowUI(true);
    Wait(0.2f);
    EXPECT_TRUE(animated);
    Wait(0.2f);
    EXPECT_FALSE(animated);
}

TEST_F(Windows, LeadBackToWhereTheyWereOpened) {
    TestWindow *list = Make("list"), *bar = Make("bar"), *detail = Make("detail");
    detail->ShowUI(true);
    // The list disappears at once, while the bar stays for its closing clip.
    detail->SetBackWindow(list, bar);
    EXPECT_FALSE(list->node()->active());
    EXPECT_TRUE(bar->node()->active());
    Wait(0.4f);
    EXPECT_FALSE(bar->node()->active());

    detail->CloseUI();
    // Emptied after the closing, so that what follows is the way back alone: the old window is
    // covered before the list becomes top, and the refresh comes last.
    events.clear();
    detail->ShowLastWindow();
    EXPECT_THAT(events, ElementsAre("detail covered", "list top", "list refreshed"));
    EXPECT_EQ(UIManager::currentUI(), list->node());
    EXPECT_FALSE(bar->node()->active());
    // The list is current immediately; the bar follows within these two frames.
    Frame();
    Frame();
    EXPECT_EQ(UIManager::currentUI(), bar->node()) << "the bar ends up on top";

    detail->ShowLastWindow();
    Wait(0.1f);
    EXPECT_EQ(UIManager::currentUI(), list->node()) << "a second time without the bar";

    // The way back is set anew, because the calls before have used up the bar's part of it.
    detail->SetBackWindow(list, bar);
    list->DestroyUI();
    detail->ShowLastWindow();
    Wait(0.1f);
    EXPECT_EQ(UIManager::currentUI(), bar->node()) << "the list is gone";
}

TEST_F(Windows, OpenUnderTheirRoot) {
    TestWindow* before = Make("before");
    before->ShowUI(true);
    // A path without a prefab yields null and must leave the current window as it was.
    EXPECT_EQ(UIManager::OpenUI("Prefab/UI/Nothing", true), nullptr);
    EXPECT_EQ(UIManager::currentUI(), before->node());

    Node* scene = Node::Create("second root");
    scene->Add<engine::UIRoot>();
    scene->Add<UIRootManager>();
    // With false the window opens under the newer root but does not become current.
    const Node* quiet = UIManager::OpenUI("Prefab/UI/CardUI/HelpWindow", false);
    ASSERT_TRUE(quiet);
    EXPECT_EQ(quiet->name(), "HelpWindow");
    EXPECT_EQ(quiet->parent(), scene);
    EXPECT_EQ(UIManager::currentUI(), before->node());
    const Node* kept = UIManager::OpenUI("Prefab/UI/MainUI/Notes", true);
    ASSERT_TRUE(kept);
    EXPECT_EQ(kept->parent(), root) << "it outlives the scene";
    EXPECT_EQ(UIManager::currentUI(), kept);

    // Once the scene's root is gone, the same window has to find its way to the kept root.
    Node::Destroy(scene);
    EXPECT_EQ(UIManager::OpenUI("Prefab/UI/CardUI/HelpWindow", true)->parent(), root);
}

// ---- Overlays

TEST_F(Windows, TheWaitingOverlayLeavesTheCurrentWindowAndThenItself) {
    TestWindow* window = Make("window");
    window->ShowUI(true);
    UIManager::OpenWaitMsgUI();
    const Ref<Node> overlay = root->Child("WaitPanel");
    ASSERT_TRUE(overlay);
    EXPECT_EQ(UIManager::currentUI(), window->node());
    EXPECT_EQ(events.back(), "window top");
    EXPECT_TRUE(engine::WidgetAt(Pixel({0, 0}))->IsBelow(overlay)) << "it takes all touches";
    // Kept to show further down that an overlay opened without words does not inherit "hold on".
    const std::string layoutText = TextOf(overlay, "label");

    Wait(10);
    UIManager::OpenWaitMsgUI("hold on");  // a second request: the time starts again
    EXPECT_EQ(TextOf(overlay, "label"), "hold on");
    // By now 24.9 seconds have passed since the first request but 14.9 since the second, so the
    // limit of about 15 is counted from the latter.
    Wait(14.9f);
    EXPECT_TRUE(overlay);
    Wait(0.2f);
    EXPECT_FALSE(overlay);

    engine::Time().scale = 0;
    UIManager::OpenWaitMsgUI();
    EXPECT_EQ(TextOf(root->Child("WaitPanel"), "label"), layoutText);
    Wait(15.1f);
    EXPECT_FALSE(root->Child("WaitPanel")) << "also while the game stands still";
    // The overlay has already left by itself; closing it once more has to be possible.
    UIManager::CloseWaitMsg();

    engine::Time().scale = 1;
    UIManager::OpenFakeLockUI();
    UIManager::OpenWaitMsgUI();
    UIManager::CloseWaitMsg();
    EXPECT_TRUE(root->Child("FakeLockUI"));
    UIManager::CloseFakeLock();
    EXPECT_FALSE(root->Child("FakeLockUI"));
}

}  // namespace
}  // namespace ZQ
