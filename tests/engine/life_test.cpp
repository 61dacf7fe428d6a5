// The order of hooks, of a frame's steps, and what may happen inside them.

#include <gmock/gmock.h>
#include <unistd.h>

#include <cstdlib>
#include <optional>

#include "base/log.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/handlers.h"
#include "engine/node.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Checks the order in which the engine calls hooks by letting components write each call into this
// one list. Tests build small trees, copy, switch, destroy or run frames, and then compare the
// lines. Taking the lines empties the list, so a check sees what happened since the last one;
// lines from setting up are cleared first. The last test stands apart: it ends a whole process
// from within the back end.
std::vector<std::string> events;
std::vector<std::string> Taken() { return std::exchange(events, {}); }

// Writes its id and the hook's name for each hook it gets. A copy takes over the described
// members, so onEvent and frames are back at their defaults there.
class Recorder : public Component {
public:
    std::string id;
    Ref<Recorder> other;
    Handlers called;
    std::function<void(const std::string&)> onEvent;
    // Off by default, so that tests about creation and destruction are not flooded with lines from
    // each frame.
    bool frames = false;

    void Record(const std::string& what) {
        events.push_back(id + " " + what);
        // Called after the line is written, so whatever it sets off appears behind its cause.
        if (onEvent) onEvent(what);
    }
    void Greet() { Record("greeted"); }

protected:
    void Created() override { Record("created"); }
    void Enabled() override { Record("enabled"); }
    void Started() override { Record("started"); }
    void Disabled() override { Record("disabled"); }
    void Destroyed() override { Record("destroyed"); }
    void FixedFrame() override { frames ? Record("fixed") : void(); }
    void Frame() override { frames ? Record("frame") : void(); }
    void LateFrame() override { frames ? Record("late") : void(); }

    BOOST_DESCRIBE_CLASS(Recorder, (), (id, other, called, Greet), (), ())
};

class Life : public testing::Test {
protected:
    Life() { Engine::Start(); }
    ~Life() override {
        Engine::Stop();
        events.clear();
    }
    // Add runs Created and Enabled before the id is set, so their lines read " created" and "
    // enabled" with nothing in front.
    static Recorder* Make(const std::string& id, Node* parent = nullptr) {
        Recorder* made = Node::Create(id, parent)->Add<Recorder>();
        made->id = id;
        return made;
    }
    // root -> (a -> b, off)
    static Recorder* Tree() {
        Recorder* root = Make("root");
        Recorder* a = Make("a", root->node());
        Make("b", a->node());
        // Hidden after it was made, so a copy of the tree holds a node that is created but not
        // enabled.
        Make("off", root->node())->node()->active(false);
        events.clear();
        return root;
    }
};

TEST_F(Life, ACopyIsCreatedWholeThenEnabledThenStartedInTheNextFrame) {
    Node* original = Tree()->node();
    Node::Copy(original);
    EXPECT_THAT(Taken(), ElementsAre("root created", "a created", "b created", "off created", "root enabled",
                                     "a enabled", "b enabled"));
    // The original has not been started either; without this its lines would mix with the copy's
    // in the next frame.
    Node::Destroy(original);
    events.clear();
    Engine::Frame(0.02f);
    // No line for off: Started waits until a component is enabled.
    EXPECT_THAT(Taken(), ElementsAre("root started", "a started", "b started"));
}

TEST_F(Life, SwitchingRunsHooksInsideTheCall) {
    Node* root = Tree()->node();
    root->active(false);
    root->active(true);
    // Disabling goes from the children up, enabling from the root down.
    EXPECT_THAT(Taken(),
                ElementsAre("b disabled", "a disabled", "root disabled", "root enabled", "a enabled", "b enabled"));
    // Turning off a component leaves its node active, so a and b get no hook, and off can still be
    // enabled below it.
    root->Get<Recorder>()->enabled(false);
    root->Child("off")->active(true);
    EXPECT_THAT(Taken(), ElementsAre("root disabled", "off enabled"));
}

TEST_F(Life, DestroyingReachesChildrenFirstAndLeavesNothingToFind) {
    Recorder* root = Tree();
    const Ref<Recorder> b = root->node()->Child("a/b")->Get<Recorder>();
    Ref<Node> holder = Node::Create("holder");
    root->node()->parent(holder);
    // Runs in the middle of the destruction, after the tree has been taken off its parent.
    b->onEvent = [&](const std::string& what) {
        if (what != "destroyed") return;
        EXPECT_THAT(holder->children(), IsEmpty()) << "a grid laid out now would count it";
        // The holder has no Recorder, so this passes null, which must do nothing.
        Node::Destroy(holder->Get<Recorder>());
        Node::Destroy(b->node());  // is going already
    };
    Node::Destroy(root->node());
    // The whole tree is disabled before anything is destroyed. off was not active and so gets no
    // disabled.
    EXPECT_THAT(Taken(), ElementsAre("b disabled", "a disabled", "root disabled", "b destroyed", "a destroyed",
                                     "off destroyed", "root destroyed"));
    // The Ref is empty at once, although the object itself lasts until the frame ends.
    EXPECT_FALSE(b);
    EXPECT_EQ(root->id, "root") << "its own code may run on until the frame ends";
    Engine::Frame(0.02f);
    Node::Destroy(static_cast<Node*>(nullptr));
}

TEST_F(Life, HooksMayHideDestroyAndCreate) {
    Recorder* original = Tree();
    Recorder* a = original->node()->Child("a")->Get<Recorder>();
    // Copies have no onEvent: a class whose Created hides or destroys its own node stands for windows that do.
    class Hiding : public Component {
        void Created() override { node()->active(false); }
    };
    class Vanishing : public Component {
        void Created() override { Node::Destroy(node()); }
    };
    // Adding runs Created at once and hides a, so the next line shows it again before the tree is
    // copied.
    a->node()->Add<Hiding>();
    a->node()->active(true);
    original->node()->Child("off")->Add<Vanishing>();  // takes the original's node with it
    EXPECT_EQ(original->node()->Child("off"), nullptr);
    events.clear();
    Node* copy = Node::Copy(original->node());
    // The copied Hiding hides a before the enabling begins, so neither a nor b below it is
    // enabled.
    EXPECT_THAT(Taken(), ElementsAre("root created", "a created", "b created", "root enabled"));
    EXPECT_FALSE(copy->Child("a")->active());
    // Destroys the root while it is still being switched off, so that walk must cope with the tree
    // going away under it.
    a->onEvent = [&](const std::string& what) {
        if (what == "disabled") Node::Destroy(original->node());
    };
    original->node()->active(false);
    EXPECT_EQ(Taken().back(), "root destroyed");
}

TEST_F(Life, ACopyPointsAtItsOwnParts) {
    Recorder* root = Tree();
    Recorder* b = root->node()->Child("a/b")->Get<Recorder>();
    Recorder* outside = Make("outside");
    root->other = b;
    b->other = outside;
    // Bound by its described name, so that a copy can find the same operation on its own b.
    root->called.Add(b, *ZQ::TypeOf<Recorder>().FindOperation("Greet"));
    Node* copy = Node::Copy(root->node());
    Recorder* copyOfB = copy->Child("a/b")->Get<Recorder>();
    EXPECT_EQ(copy->Get<Recorder>()->other, copyOfB);
    // What lies outside the copied tree has no counterpart in it, so the reference stays as it
    // was.
    EXPECT_EQ(copyOfB->other, outside);
    // The copied id is b as well; another name shows which of the two was called.
    copyOfB->id = "copy of b";
    events.clear();
    copy->Get<Recorder>()->called();
    EXPECT_THAT(Taken(), ElementsAre("copy of b greeted"));
}

TEST_F(Life, WhoStandsWhereAListenerStoodIsCalledInItsPlace) {
    struct Owner : ZQ::Listener {
        void Greet() { events.push_back("greeted"); }
    };
    Handlers called;
    std::optional<Owner> owner;
    for (int turn = 0; turn < 2; ++turn) {
        // The optional builds each owner in the same place, so the second has the address of the
        // first. Add must not take it for the listener already known, nor may a call reach the one
        // that is gone.
        owner.emplace();
        called.Add(&*owner, &Owner::Greet);
        called.Add(&*owner, &Owner::Greet);  // counts once
        called();
        EXPECT_THAT(Taken(), ElementsAre("greeted"));
        owner.reset();
        called();
        EXPECT_THAT(Taken(), IsEmpty());
    }
}

Routine Waiting(Recorder* of) {
    of->Record("routine begins");
    co_await NextFrame{};
    of->Record("routine goes on");
}

TEST_F(Life, OneFrameInOrder) {
    Recorder* first = Make("1");
    Recorder* second = Make("2");
    // Gets Started out of the way, so that the frame looked at holds nothing but its regular
    // steps.
    Engine::Frame(0);
    first->frames = second->frames = true;
    first->onEvent = [&](const std::string& what) {
        // second->other doubles as a mark that the new one has been made.
        if (what != "frame" || second->other) return;
        second->other = Make("new");
        second->other->frames = true;
    };
    // Runs up to the co_await at once, so "routine begins" is among the lines cleared below.
    first->Start(Waiting(first));
    Engine::Post([] { events.push_back("posted"); });
    events.clear();
    Engine::Frame(0.04f);
    // 0.04 seconds hold two fixed steps, and each reaches both components before the next begins.
    // The one made during "1 frame" is created and enabled on the spot but gets no frame yet.
    EXPECT_THAT(Taken(), ElementsAre("posted", "1 fixed", "2 fixed", "1 fixed", "2 fixed", "1 frame", " created",
                                     " enabled", "2 frame", "1 routine goes on", "1 late", "2 late"));
    // No time passes, so there is no fixed step, but the other hooks still run.
    Engine::Frame(0);
    EXPECT_THAT(Taken(), ElementsAre("new started", "1 frame", "2 frame", "new frame", "1 late", "2 late", "new late"));
}

TEST_F(Life, TimeStandsAtScaleZeroAndAStallCountsAThird) {
    Engine::Frame(5);
    // The stall counts as a third of a second for the game, while realFrame keeps the full 5.
    EXPECT_FLOAT_EQ(Time().frame, 1.0f / 3);
    EXPECT_FLOAT_EQ(Time().realFrame, 5);
    Time().scale = 0;
    Recorder* recorder = Make("1");
    // Lets the recorder be started before its lines are counted.
    Engine::Frame(1);
    recorder->frames = true;
    events.clear();
    Engine::Frame(1);
    EXPECT_EQ(Time().frame, 0);
    EXPECT_THAT(Taken(), ElementsAre("1 frame", "1 late"));
}

// The display's library may call exit() from within, and no longer answers the window.
TEST(Program, EndsWithTheDisplay) {
    // Poll ends the process from inside a frame. If exiting then destroyed the back end, pause()
    // would wait there for a signal.
    struct Window : BackEnd {
        ~Window() override { pause(); }
        bool Poll() override { std::exit(1); }
        void Render(Camera&) override {}
        void Copy(const Texture&, Texture&, const Material&, int) override {}
        void Draw() override {}
        bool SavePicture(const std::string&) override { return false; }
        void Resize(int, int) override {}
    };
    const auto loseDisplay = [] {
        // Ends such a wait after five seconds with a signal, which is not exit code 1, so the test
        // fails instead of hanging.
        alarm(5);
        Engine::Start(std::make_unique<Window>());
        Engine::Frame(0.02f);
    };
    // Runs in a child process, so neither the exit nor the alarm touches the test program itself.
    EXPECT_EXIT(loseDisplay(), testing::ExitedWithCode(1), "");
}

}  // namespace
}  // namespace engine
