// Effects: where they are shown, how they end, and that nobody touches the next use of a pooled one.

#include "base/log.h"
#include "data/constant.h"
#include "engine/assets.h"
#include "engine/render.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/effects/btn_effect_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/effects/prefab_node_binding_component.h"
#include "game/core/pool/pool_mgr.h"
#include "game/match/fog_of_war_mgr.h"
#include "game_screen.h"
#include "temp_path.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Vec3;
using testing::NotNull;

// Plays effects from a small table of rows on a unit with one bound node, "hand", and checks their
// place, lifetime, reuse and limits. The constructor sets up the pool, the effect manager, a
// camera and the rows; the destructor reloads the real table and releases the manager before the
// pools. Play returns a handle whose effect() becomes null once the effect has ended. Ended
// effects stay in the pool as inactive nodes, so much of the checking is that an old handle or an
// old setting does not reach the next use.
class Effects : public GameScreen {
protected:
    Effects() {
        PoolMgr::Create().CreatePool(Constant::EFFECT_POOL, 0);
        EffectMgr::instance = std::make_unique<EffectMgr>();
        EffectMgr::instance->CreateDynamicEffect();
        Node* eye = Node::Create("eye");
        eye->tag("MainCamera");
        // Looks at the origin from 20 units away, which the test of effects on the screen relies
        // on to get the middle of the screen.
        eye->localPosition({0, 0, -20});
        eye->Add<engine::Camera>();
        // The rows differ in one or two fields so that a test can tell their influence apart. The
        // last three each fail for a different reason: the node is not bound, the prefab is no
        // usable effect, or there is no such prefab.
        SDEffect::table.Read(R"([
            {"Id": "placed", "EffectPath": "HitSpark", "NodeName": "hand", "Par2": 2, "DirectionMode": 0},
            {"Id": "own way", "EffectPath": "HitSpark", "NodeName": "hand", "Par2": 2, "DirectionMode": 1},
            {"Id": "following", "EffectPath": "HitSpark", "NodeName": "hand", "Par2": 2, "DirectionMode": 1, "FollowMode": 1},
            {"Id": "turning", "EffectPath": "HitSpark", "NodeName": "hand", "DirectionMode": 2, "FollowMode": 1},
            {"Id": "lasting", "EffectPath": "Burn", "NodeName": "hand", "DirectionMode": 1, "FollowMode": 1},
            {"Id": "late", "EffectPath": "HitSpark", "NodeName": "hand", "DirectionMode": 1, "Delay": 500},
            {"Id": "number", "EffectPath": "UI/GoldGain", "NodeName": "hand", "Par2": 2, "DirectionMode": 1},
            {"Id": "no node", "EffectPath": "HitSpark", "NodeName": "tail"},
            {"Id": "no effect", "EffectPath": "UI/UI_FX_HuoDeJinBi_002", "NodeName": "hand"},
            {"Id": "no file", "EffectPath": "Nothing", "NodeName": "hand"}])");
        unit = MakeUnit();
    }
    ~Effects() override {
        SDEffect::table.LoadData();
        EffectMgr::instance.reset();
        AudioMgr::instance.reset();
        PoolMgr::Clear();
    }

    static Node* MakeUnit() {
        Node* made = Node::Create("unit");
        Node* hand = Node::Create("hand", made);
        // Off the unit's own axis, so that turning the unit also moves the hand: at a yaw of 90 it
        // lies at (0, 0, -1), at 180 at (-1, 0, 0).
        hand->localPosition({1, 0, 0});
        made->Add<PrefabNodeBindingComponent>()->nodes = {hand};
        return made;
    }
    EffectHandle Play(const char* id) { return effects().PlayEffect(unit, id); }
    static EffectMgr& effects() { return *EffectMgr::instance; }
    // Counts the inactive nodes in the pool, which are the effects waiting to be used again.
    static std::size_t Idle() {
        std::size_t idle = 0;
        for (const Node* node : Node::Find("EffectPool")->children()) idle += !node->active();
        return idle;
    }

    Node* unit;
};

void ExpectNear(Vec3 value, Vec3 expected, const std::string& what) {
    EXPECT_NEAR(glm::distance(value, expected), 0, 1e-3f)
        << what << ": " << value.x << " " << value.y << " " << value.z;
}

TEST_F(Effects, ArePlacedTurnedAndFollowAsTheirRowsSay) {
    struct Case {
        const char* id;
        // With the unit at the origin and a yaw of 90 the hand is at (0, 0, -1). Par2 lifts
        // "placed" and "own way" by 2, but not "following", which sits on the hand itself. After
        // the move the hand is at (-1, 1, 0), and only the rows with FollowMode 1 go there.
        Vec3 at, later;  // after the unit has moved up by 1 and turned on
        // DirectionMode 0 takes the unit's yaw once, 1 ignores it, and 2 keeps turning with the
        // unit from 90 to 180.
        float yaw, yawLater;
    };
    // Twice: what one use leaves must not show in the next.
    for (int round = 0; round < 2; ++round)
        for (const Case& test :
             {Case{"turning", {0, 0, -1}, {-1, 1, 0}, 90, 180}, Case{"placed", {0, 2, -1}, {0, 2, -1}, 90, 90},
              Case{"own way", {0, 2, -1}, {0, 2, -1}, 0, 0}, Case{"following", {0, 0, -1}, {-1, 1, 0}, 0, 0}}) {
            unit->position(Vec3(0));
            unit->angles({0, 90, 0});
            const EffectHandle effect = Play(test.id);
            ASSERT_THAT(effect->effect(), NotNull()) << test.id;
            const Node* shown = effect->effect()->node();
            ExpectNear(shown->position(), test.at, test.id);
            EXPECT_NEAR(shown->angles().y, test.yaw, 1e-3f) << test.id;
            EXPECT_EQ(shown->localScale(), Vec3(1));
            unit->position({0, 1, 0});
            unit->angles({0, 180, 0});
            Frame();
            ExpectNear(shown->position(), test.later, test.id);
            EXPECT_NEAR(shown->angles().y, test.yawLater, 1e-3f) << test.id;
            // Leaves a changed scale behind on purpose; the next use must start at 1 again.
            effect->Scale(3);
            effect->Scale(0);
            effect->Stop();
        }
    // Eight plays one after another, each stopped before the next, need just one object.
    EXPECT_EQ(Idle(), 1u);
}

TEST_F(Effects, EndAndAreUsedAgain) {
    struct Case {
        const char* what;
        const char* id;
        // The actions read the member unit when they run, so they work on the unit made for their
        // own round.
        std::function<void(Effect&)> act;
        bool ends;
    };
    for (const Case& test : {
             Case{"its time is over", "placed", [](Effect&) { Wait(0.6f); }, true},
             Case{"stopped twice", "lasting", [](Effect& e) { e.Stop(), e.Stop(); }, true},
             Case{"the unit is hidden", "lasting", [this](Effect&) { unit->active(false), Frame(); }, true},
             Case{"it lasts", "lasting", [](Effect&) { Wait(5); }, false},
             Case{"the unit is hidden, but it stands", "placed", [this](Effect&) { unit->active(false), Frame(); },
                  false},
             Case{"the unit is gone", "lasting", [this](Effect&) { Node::Destroy(unit), Frame(); }, false},
         }) {
        SCOPED_TRACE(test.what);
        unit = MakeUnit();
        const EffectHandle effect = Play(test.id);
        // Taken before the act, because effect() is null afterwards; the node itself stays in the
        // pool.
        const Node* shown = effect->effect()->node();
        test.act(*effect);
        EXPECT_EQ(effect->effect() == nullptr, test.ends);
        EXPECT_EQ(shown->active(), !test.ends);
        if (!test.ends) {
            // Returned to the pool so that a later case does not find it still playing.
            effect->Stop();
            continue;
        }
        // The next one is the same object, and the old handle has no power over it.
        unit = MakeUnit();
        const EffectHandle next = Play(test.id);
        // Without the same node the following checks would prove nothing, as the old handle could
        // not touch the new effect anyway.
        ASSERT_EQ(next->effect()->node(), shown);
        effect->Stop();
        effect->Scale(2);
        effect->SetPos({9, 9, 9});
        EXPECT_TRUE(next->effect());
        EXPECT_EQ(shown->localScale(), Vec3(1));
        EXPECT_NE(shown->position().x, 9);
        next->Stop();
    }
}

TEST_F(Effects, WithNothingToShowGiveAnEmptyHandle) {
    // Failure has two forms: Play and PlayUIEffect return a handle without an effect, while
    // PlayHitEffect and playing at a position return a null handle. Callers of the latter two must
    // test the handle before using it.
    const auto expectNothing = [&](const char* id, bool onScreenToo) {
        SCOPED_TRACE(id);
        EXPECT_FALSE(Play(id)->effect());
        EXPECT_FALSE(effects().PlayHitEffect(unit, id));
        EXPECT_FALSE(effects().PlayUIEffect(unit, id, "1")->effect());
        if (!onScreenToo) return;
        EXPECT_FALSE(effects().PlayEffect(Vec3(0), id));
        EXPECT_FALSE(effects().PlayUIEffect(Vec3(0), id, "1")->effect());
    };
    const LogCapture capture([](std::string_view) {});
    for (const char* id : {"no row", "", "no effect", "no file"}) expectNothing(id, true);
    // The missing node matters only when there is a unit to search; at a plain position this row
    // would show its effect.
    expectNothing("no node", false);
    EXPECT_EQ(Idle(), 1u);  // the one without a helper is in the pool, not on the screen
    EXPECT_FALSE(effects().PlayEffect(nullptr, "placed")->effect());
    EXPECT_FALSE(effects().PlayEffect(root, "placed")->effect());  // no model
    EXPECT_FALSE(effects().PlayEffect(unit, List<std::string>()));

    // This effect is out when the pools are cleared. Nothing new can be played then, but stopping
    // the old one must still empty its handle.
    const EffectHandle last = Play("lasting");
    PoolMgr::Clear();
    expectNothing("placed", true);
    last->Stop();
    EXPECT_FALSE(last->effect());
}

TEST_F(Effects, BlowsAreRationed) {
    EXPECT_TRUE(effects().PlayHitEffect(unit, "placed"));
    // Refused because the same effect is still showing on this unit; a different row is accepted.
    EXPECT_FALSE(effects().PlayHitEffect(unit, "placed"));
    EXPECT_TRUE(effects().PlayHitEffect(unit, "own way"));
    EXPECT_TRUE(effects().PlayHitEffect(unit, "lasting"));
    EXPECT_FALSE(effects().PlayHitEffect(unit, "turning"));  // the fourth
    std::vector<EffectHandle> others;
    // The unit has three effects by now, so seven more on units of their own make ten, the limit
    // for all units together.
    for (int i = 0; i < 7; ++i) others.push_back(effects().PlayHitEffect(MakeUnit(), "lasting"));
    EXPECT_THAT(others, testing::Each(NotNull()));
    EXPECT_FALSE(effects().PlayHitEffect(MakeUnit(), "lasting"));  // the eleventh

    // Destroying the node and stopping the effect must each free a place: ten less two is eight,
    // so two more fit and a third does not.
    Node::Destroy(others[0]->effect()->node());  // as when its scene goes
    others[1]->Stop();
    EXPECT_TRUE(effects().PlayHitEffect(MakeUnit(), "lasting"));
    EXPECT_TRUE(effects().PlayHitEffect(MakeUnit(), "lasting"));
    EXPECT_FALSE(effects().PlayHitEffect(MakeUnit(), "lasting"));
    // Long enough for "placed" to run out, which lifts both the ban on repeating it and one of the
    // places taken.
    Wait(0.6f);
    EXPECT_TRUE(effects().PlayHitEffect(unit, "placed"));
}

TEST_F(Effects, ComeLateWhereTheirRowsSaySo) {
    const auto list = effects().PlayEffect(unit, List<std::string>{"late", "lasting", "no row"});
    // "lasting" and the empty handle for "no row" are there at once. "late" is appended to the
    // same list after its 500 ms, so the list grows after it was returned: still two at 0.4
    // seconds, three at 0.6.
    ASSERT_EQ(list->size(), 2u);
    Wait(0.4f);
    EXPECT_EQ(list->size(), 2u);
    Wait(0.2f);
    ASSERT_EQ(list->size(), 3u);
    EXPECT_TRUE(list->back()->effect());
}

TEST_F(Effects, HideInTheFog) {
    struct Fog : FogOfWarMgr {
        bool CheckIsInFogOfWar(Vec3 position) const override { return position.x > 5; }
    } fog;
    FogOfWarMgr::instance = &fog;
    const EffectHandle effect = Play("lasting");
    const auto* renderer = effect->effect()->node()->Below<engine::Renderer>();
    // Goes in and out twice, since the renderer must be switched back on as well as off.
    for (const float x : {0.0f, 9.0f, 0.0f, 9.0f}) {
        unit->position({x, 0, 0});
        Frame();
        EXPECT_EQ(renderer->enabled(), x < 5);
    }
    // The last position was in the fog, so the effect is stopped while hidden. Its next use must
    // be visible again, even without a fog manager.
    effect->Stop();
    // Reset before fog goes out of scope, because instance is a plain pointer to it.
    FogOfWarMgr::instance = nullptr;
    EXPECT_TRUE(Play("lasting")->effect()->node()->Below<engine::Renderer>()->enabled());
}

TEST_F(Effects, StandOnTheScreenAboveTheirUnit) {
    // The hand is then at (0, -2, 0), and Par2 lifts the number by 2 to the origin, where the
    // camera looks.
    unit->position({-1, -2, 0});
    const EffectHandle above = effects().PlayUIEffect(unit, "number", "25");
    ASSERT_THAT(above->effect(), NotNull());
    EXPECT_EQ(above->effect()->node()->Below<engine::Label>()->text(), "25");
    ExpectNear(above->effect()->node()->localPosition(), Vec3(0), "the middle of the screen");

    // Given a position and no unit, PlayUIEffect takes screen pixels counted from the lower left,
    // while localPosition counts from the middle of the screen.
    const EffectHandle corner = effects().PlayUIEffect(Vec3(0), "number", "");
    const Vec3 at = corner->effect()->node()->localPosition();
    ExpectNear({at.x, at.y, 0}, {-667, -375, 0}, "the lower left corner");
}

TEST_F(Effects, OfTheScreenGrowWithItAndLieBetweenItsWidgets) {
    // Doubling root stands for a larger screen: the number gets a scale of 2, and the particles
    // below go from size 10 to 20 and from speed 20 to 40.
    root->localScale(root->localScale() * 2.0f);
    EXPECT_EQ(effects().PlayUIEffect(Vec3(0), "number", "")->effect()->node()->localScale(), Vec3(2));

    const std::string layout = TempPath("layer.prefab");
    WriteWholeFile(layout, R"(<node name="layer" class="EffectLayer" repalceWidget="place">
        <widget name="place" depth="3"/><node class="Particles" startSize="10" startSpeed="20"/></node>)");
    std::vector<engine::LayoutProblem> problems;
    Node* node = Node::Copy(engine::ReadLayout(layout, problems).get(), root);
    EXPECT_THAT(problems, testing::IsEmpty());
    auto* place = node->Below<engine::Widget>();
    const auto* particles = node->Below<engine::Particles>();
    EXPECT_EQ(place->width(), 2);
    EXPECT_EQ(particles->startSize, 20);
    EXPECT_EQ(particles->startSpeed, 40);
    // The depth is changed while the layer is shown, so the queue has to be brought up to date by
    // the frame and not only at the start.
    for (const int depth : {3, 8}) {
        place->depth(depth);
        Frame();
        EXPECT_EQ(particles->material()->queue, depth);
    }
}

TEST_F(Effects, ButtonsSwellAndShrink) {
    Node* node = Make("button", root, Rect{0, 0, 100, 100});
    auto* button = node->Add<BtnEffectHelper>();
    button->pressedScale = {Vec3(2), Vec3(1.5f)};
    // One duration for each scale: from 1 to 2 in 0.2 seconds, then to 1.5 in another 0.1. A touch
    // of 0.1 seconds is therefore caught halfway, at 1.5.
    button->pressedDuration = {0.2f, 0.1f};
    button->releaseScale = {Vec3(3), Vec3(1)};
    button->releaseScaleDuration = {0.2f};  // the second comes at once
    // The fastest change here is 7.5 per second, so the tolerance allows for about 15 ms of
    // movement.
    const auto expectScale = [&](float scale) { EXPECT_NEAR(node->localScale().x, scale, 0.11f); };
    Touch({50, 50});
    Wait(0.1f);
    expectScale(1.5f);
    Lift();  // in the middle: it goes on from here
    // The release starts from 1.5 and heads for 3 in 0.2 seconds, so half the time gives 2.25.
    Wait(0.1f);
    expectScale(2.25f);
    Wait(0.2f);
    expectScale(1);
    Touch({50, 50});
    Wait(0.5f);
    expectScale(1.5f);
    // Hiding resets the scale at once, with no frame in between; otherwise the button would come
    // back still swollen.
    node->active(false);  // its click has closed the window
    expectScale(1);
}

}  // namespace
}  // namespace ZQ
