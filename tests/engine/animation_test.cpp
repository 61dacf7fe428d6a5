// Clips run the same with and without a window: rules wait on their marks.

#include "engine/animation.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <pugixml.hpp>

#include "base/log.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "source_content.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Kept outside the component, so that what it was told can be read after its node is hidden or
// gone.
std::vector<std::string> calls;
// Hands over the calls and leaves the list empty, so that each check sees what has happened since
// the one before.
std::vector<std::string> Taken() { return std::exchange(calls, {}); }

class Listener : public Component {
public:
    float glow = 0;
    void Told(const std::string& what) { calls.push_back(what); }
    void Ended() {
        calls.push_back("ended");
        if (next) next();
    }
    std::function<void()> next;

    // Clips name fields and methods as text. Describing them here lets "glow", "Told" and "Ended"
    // be found by those names.
    BOOST_DESCRIBE_CLASS(Listener, (), (glow, Told, Ended), (), ())
};

// A banner that starts out of sight.
class Banner : public Component {
    // Starts at the last key of the clip, so the node is out of sight from the beginning instead
    // of fading away.
    void Created() override { node()->Get<Animator>()->Play("hide", 1); }
};

class Animation : public testing::Test {
protected:
    Animation() { Engine::Start(); }
    // The engine stops first, so that a mark run while it stops can't leave its call to the next
    // test.
    ~Animation() override {
        Engine::Stop();
        calls.clear();
    }

    // An animator with a listener beside it and a child "arm".
    static Animator* Make(const char* clips, std::vector<std::string>* problems = nullptr) {
        pugi::xml_document file;
        EXPECT_TRUE(file.load_string(clips));
        Node* node = Node::Create("model");
        Node::Create("arm", node);
        node->Add<Listener>();
        Animator* animator = node->Add<Animator>();
        animator->clips(ReadClips(file.document_element(), [&](const pugi::xml_node&, const std::string& problem) {
            problems ? problems->push_back(problem) : ADD_FAILURE() << problem;
        }));
        // The node was already active when it got its clips. Switching it off and on makes the
        // animator start its default state, as it would in a loaded scene.
        node->active(false);
        node->active(true);
        return animator;
    }
};

TEST_F(Animation, MarksRunInOrderAndEndsOfHiddenClipsAreNotLost) {
    Animator* animator = Make(R"(<model><clips>
        <clip name="turn" length="1">
            <mark call="Ended" always="true"/>
            <mark at="middle" call="Listener.Told" text="front"/>
            <mark at="0" call="Told" text="begins"/>
        </clip>
        <clip name="walk" length="0.4" loop="true"> <mark at="0.3" call="Told" text="step"/> </clip>
    </clips></model>)");
    // The marks stand out of order in the text but run by time: "begins" at 0, "front" at 0.5.
    // "Ended" has no time and runs at the end, at 1.
    animator->Play("turn");
    Engine::Frame(0.25f);
    EXPECT_THAT(Taken(), ElementsAre("begins"));
    // The clip's time goes from 0.25 to 0.55, 0.85 and 1.15. The first step passes the middle and
    // the last one passes the end.
    Engine::Frame(0.3f);
    Engine::Frame(0.3f);
    Engine::Frame(0.3f);
    EXPECT_THAT(Taken(), ElementsAre("front", "ended"));
    EXPECT_FALSE(animator->playing());
    EXPECT_EQ(animator->current(), "turn");

    animator->Play("walk");
    animator->speed(3);
    // At speed 3 the frame covers 0.9 seconds of a loop of 0.4. The mark at 0.3 is passed at 0.3
    // and 0.7, and would come next at 1.1, hence two steps in one frame.
    Engine::Frame(0.3f);
    EXPECT_THAT(Taken(), ElementsAre("step", "step"));
    animator->speed(1);

    struct Case {
        const char* what;
        std::function<void()> happens;
        std::vector<std::string> runs;
    };
    Node* node = animator->node();
    // In each case "turn" is cut short after 0.1 seconds. Hiding the node still brings the mark
    // with always="true" but not "front". Another clip or a disabled animator drops both, even
    // when the node is hidden afterwards.
    const Case cases[] = {
        {"hidden", [&] { node->active(false); }, {"ended"}},
        {"off and on again", [&] { node->active(false), node->active(true); }, {"ended"}},
        {"played while hidden", [&] { node->active(false), animator->Play("turn"); }, {"ended"}},
        {"another state took over", [&] { animator->Play("walk"); }, {}},
        {"switched off", [&] { animator->enabled(false); }, {}},
        {"switched off, then hidden", [&] { animator->enabled(false), node->active(false); }, {}},
    };
    for (const Case& each : cases) {
        // The case before may have left the node hidden or the animator disabled, so both are
        // switched on again before the clip starts afresh.
        node->active(true);
        animator->enabled(true);
        animator->Play("turn");
        Engine::Frame(0.1f);
        // Throws away "begins", and whatever the last case left behind by coming back.
        Taken();
        each.happens();
        // The owed mark waits for the animator's turn in the next frame, so a rule isn't called
        // from inside the code that hides the node.
        EXPECT_THAT(Taken(), IsEmpty()) << each.what << ": not before its step of the frame";
        Engine::Frame(0.1f);
        EXPECT_EQ(Taken(), each.runs) << each.what;
    }
}

TEST_F(Animation, ClipsLieOverWhatCodeSets) {
    Animator* animator = Make(R"(<model><clips>
        <clip name="open" length="1" default="true">
            <position keys="0: 0, 1: 10 20 linear"/>
            <rotation keys="0: 90"/>
            <scale keys="0: 1, 1: 2 linear"/>
            <alpha keys="0: 1, 1: 0 linear"/>
            <scale of="arm" keys="0: 3"/>
            <field name="glow" keys="0: 0, 1: 8 linear"/>
        </clip>
        <clip name="still"/>
    </clips></model>)");
    Node* node = animator->node();
    node->localPosition({1, 2, 3});
    Engine::Frame(0.25f);
    Engine::Frame(0.25f);
    EXPECT_EQ(node->localPosition(), Vec3(1, 2, 3));
    EXPECT_EQ(node->localScale(), Vec3(1));
    // Halfway through the clip: 10 and 20 give 5 and 10, scale 1 to 2 gives 1.5, alpha 1 to 0
    // gives 0.5. A single number for rotation turns about z. The position set by code is
    // untouched, since clips write to the overlay.
    EXPECT_EQ(node->overlay(), (Overlay{{5, 10, 0}, {0, 0, 90}, Vec3(1.5f), 0.5f}));
    EXPECT_FLOAT_EQ(node->Get<Listener>()->glow, 4);
    EXPECT_EQ(node->Child("arm")->overlay().scale, Vec3(3));
    // A second animator moves the same node.
    Animator* armAnimator = node->Child("arm")->Add<Animator>();
    // The second animator gets its own copy of the clips. Its "open" stands at the end, where the
    // scale is 2, and multiplies with the 3 that the first one gives the arm.
    armAnimator->clips(std::make_shared<std::vector<ClipState>>(animator->clips()));
    armAnimator->Play("open", 1);
    EXPECT_EQ(node->Child("arm")->overlay().scale, Vec3(6));

    animator->CrossFade("still", 0.4f);
    // Half of the 0.4 seconds of fading have passed. "still" has no keys and counts as no change,
    // so the 90 degrees are down to 45.
    Engine::Frame(0.2f);
    EXPECT_NEAR(node->overlay().rotation.z, 45, 0.01f);
    Engine::Frame(0.3f);
    EXPECT_EQ(node->overlay(), Overlay());
    // The first animator has let go of the arm, and the 2 of the arm's own animator remains.
    EXPECT_EQ(node->Child("arm")->overlay().scale, Vec3(2));

    node->active(false);
    node->active(true);
    EXPECT_EQ(animator->current(), "open") << "becoming active plays the default state";
    animator->enabled(false);
    EXPECT_EQ(node->overlay(), Overlay()) << "a disabled animator shows the layout's pose";
}

TEST_F(Animation, WhatCreatedPlaysIsNotLostToTheDefault) {
    Animator* original = Make(R"(<model><clips>
        <clip name="show" length="1" default="true"/>
        <clip name="hide"> <alpha keys="0: 1, 1: 0"/> </clip>
    </clips></model>)");
    original->node()->Add<Banner>();
    // The copy's Banner plays "hide" while the copy is being made, and the default state must not
    // replace it as the node becomes active. Created doesn't run again later, so switching the
    // node off and on does bring "show".
    Node* copy = Node::Copy(original->node());
    EXPECT_EQ(copy->Get<Animator>()->current(), "hide");
    Engine::Frame(0.1f);
    EXPECT_EQ(copy->overlay().alpha, 0);
    copy->active(false);
    copy->active(true);
    EXPECT_EQ(copy->Get<Animator>()->current(), "show");
}

TEST_F(Animation, StoppedTimeStopsClipsAndTweensButNoWindowAndNoSpring) {
    Animator* animator = Make(R"(<model><clips>
        <clip name="rise" length="1" speed="playSpeed"> <mark call="Ended"/> </clip>
    </clips></model>)");
    // The clip takes its speed from the number of this name. At -1 it runs backwards, which is why
    // it is started at its end.
    animator->number("playSpeed", -1);
    animator->Play("rise", 1);
    TweenScale* tween = animator->node()->Add<TweenScale>();
    Spring* spring = Spring::Begin(Node::Create("panel"), {100, 0, 0}, 10);
    Time().scale = 0;
    // One second of frames while game time stands still: the clip and the tween don't move, and
    // the spring reaches its goal exactly.
    for (int i = 0; i < 10; ++i) Engine::Frame(0.1f);
    EXPECT_EQ(animator->time(), 1);
    EXPECT_EQ(tween->part(), 0);
    EXPECT_EQ(spring->node()->localPosition(), Vec3(100, 0, 0));
    animator->realTime(true);
    // Time is still stopped, but this animator now goes by real time and runs back from 1 to 0.75.
    Engine::Frame(0.25f);
    EXPECT_FLOAT_EQ(animator->time(), 0.75f);
}

TEST_F(Animation, MistakesAreNamedAndTheRestPlays) {
    std::vector<std::string> problems;
    Animator* animator = Make(R"(<model clips="nowhere"><clips>
        <clip name="good" length="0.5" colour="red">
            <scale keys="0: 1, 0.2: big, 0.1: 2, 0.4: 3"/>
            <scale of="leg" keys="0: 1"/>
            <field name="shine" keys="0: 1"/>
            <mark at="2" call="Ended"/>
            <mark call="Missing"/>
        </clip>
        <clip name="endless" loop="true"/>
        <state/>
    </clips></model>)",
                              &problems);
    // These mistakes show while reading, without a node. The key "0.2: big" is dropped and the
    // other keys of its line stay.
    EXPECT_THAT(problems, ElementsAre("no clips named nowhere", "unknown attribute colour", HasSubstr("0.2: big"),
                                      "a mark after the end of its clip", HasSubstr("endless loops without a length"),
                                      HasSubstr("<state>")));
    // A child, field or method can be looked for only once the clips are on a node, so these names
    // are reported by the animator and not by the reader.
    EXPECT_THAT(animator->Loose(), ElementsAre(HasSubstr("leg"), HasSubstr("shine"), HasSubstr("Missing")));
    std::vector<std::string> log;
    const ZQ::LogCapture capture([&](std::string_view line) { log.emplace_back(line); });
    animator->Play("good");
    // An unknown state changes nothing and isn't logged: "good" goes on and has its last key,
    // scale 3, after 0.4 seconds.
    animator->Play("unheard of");
    Engine::Frame(0.3f);
    Engine::Frame(0.3f);
    EXPECT_EQ(animator->node()->overlay().scale, Vec3(3));
    // The mark has no time, so it runs at the end, at 0.5, which the second frame passes. The
    // unknown child and field stay out of the log.
    EXPECT_THAT(log, ElementsAre(HasSubstr("Missing")));
}

TEST_F(Animation, SharedClipsAreInOrder) {
    const ZQ::SourceContent content;
    for (const auto& file : std::filesystem::directory_iterator(SOURCE_DIR "/content/clips")) {
        const std::string name = file.path().stem();
        // Make gets no list for problems, so any mistake in a shared file fails here. The count
        // catches a file that is read without complaint but yields no clips.
        EXPECT_GT(Make(("<model clips='" + name + "'/>").c_str())->clips().size(), 0u) << name;
    }
}

}  // namespace
}  // namespace engine
