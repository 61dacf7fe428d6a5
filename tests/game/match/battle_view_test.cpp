// A battle as it is seen: what units, buildings, slots and announcements show, and that the battle never notices.

#include "game/match/scene_battle_view.h"

#include "base/files.h"
#include "base/json.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/scripted_player.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"
#include "engine/clock.h"
#include "engine/scene.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/device/graphic_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/pool/pool_mgr.h"
#include "game/hud/hp_bar.h"
#include "game/match/chain_lighting.h"
#include "game/match/character_component.h"
#include "game/match/skill_range_effect_mgr.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_group.h"
#include "game/match/sub_strate_home_base.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Vec3;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::NotNull;

// Battle "1" between Anna on the left, who is the own player, and Ben. Nobody gives orders but the test.
class BattleViews : public GameScreen {
protected:
    // The order matters: the effect manager exists before anything can show an effect, and the
    // coroutine node is marked to be kept before LoadScene would take it away. The frame after
    // loading lets the scene's components start before the view is built upon them.
    BattleViews() {
        Node::Create("shaders")->Add<GraphicHelper>();
        EffectMgr::instance = std::make_unique<EffectMgr>();
        CoroutineHelper::instance->node()->KeepAcrossScenes();
        engine::LoadScene("Battle_01");
        Frame();
        view = std::make_unique<SceneBattleView>();
    }
    // The battle goes first because it was given a bare pointer to the view, which the fixture
    // owns. The effect manager outlives both.
    ~BattleViews() override {
        battle.reset();
        view.reset();
        EffectMgr::instance.reset();
        AudioMgr::instance.reset();
    }

    void Begin(const Record& record) {
        battle = ServerGameMgr::Begin(record, 1, view.get());
        ASSERT_THAT(battle, NotNull());
    }
    // The scripted duel gives no orders of its own, so whatever appears on the board comes from
    // the test.
    void Begin() { Begin(ScriptedDuel(1, "1")); }

    // Frames of the simulation, each with one of the engine.
    static void Run(int frames) {
        // Asking for the time of the next frame moves the simulation on by exactly one frame. A
        // frame stands for 50 ms here, so the engine gets 0.05 seconds with each and both clocks
        // stay together: Run(20) is one second.
        for (int i = 0; i < frames; ++i) {
            LockStepEngine::Update((LockStepEngine::curFrame() + 1) * LockStepEngine::frameInterval());
            engine::Engine::Frame(0.05f);
        }
    }
    // Puts a unit straight onto a grid node, without a building, a card in hand or gold. The
    // player is a number id: 1 is Anna, 2 is Ben.
    static Character* Unit(const char* card, int player, int row, int column) {
        return CharacterMgr::instance->CreateCharacter(PlayerMgr::instance->GetPlayerByNumberID(player),
                                                       AStarUtil::GetAStarNode(row, column), SDCard::GetElement(card));
    }
    static const CharacterLook& LookOf(const Character* unit) {
        // The cast is to a reference, so a unit with another kind of look throws std::bad_cast
        // instead of yielding null.
        return dynamic_cast<const CharacterLook&>(unit->look());
    }
    static std::vector<HPBar*> Bars() { return HpBarPanel::instance->node()->AllBelow<HPBar>(); }
    // The bar's own node stays active while the bar is hidden; it is the first child that is
    // switched.
    static bool IsShown(const HPBar* bar) { return bar->node()->children()[0]->active(); }
    // Searches the whole scene, as effects need not hang below the model they follow. Effects with
    // a spawn number of 0 are passed over, so what is returned are the ids of those now in use on
    // this model.
    static std::vector<std::string> EffectsOn(const Node* model) {
        std::vector<std::string> ids;
        for (const Node* top : Node::Top())
            for (const EffectHelper* effect : top->AllBelow<EffectHelper>())
                if (effect->spawn() != 0 && effect->target() == model) ids.push_back(effect->id());
        return ids;
    }
    static SubStrateComponent* Slot(int id) { return SubStrateMgr::instance->Find(*SubStrateGroupData::Find(id)); }
    static Player& Anna() { return *PlayerMgr::instance->ownPlayer(); }

    std::unique_ptr<SceneBattleView> view;
    std::unique_ptr<FightCommonMgr> battle;
};

// Plays the same record twice, once without a view and once with one, and compares the state
// hashes. A view that changed the simulation, even by one random number or one rounding, would
// make the two lists differ.
TEST_F(BattleViews, ChangeNothingInTheBattle) {
    const auto record = FromJson<Record>(*LoadText("Record/Duel", ".json"));
    std::vector<std::uint64_t> unseen, seen;
    const auto play = [&](BattleView* by, std::vector<std::uint64_t>& states, auto eachSecond) {
        const auto played = ServerGameMgr::Begin(*record, 1, by);
        while (!played->gameOver()) {
            LockStepEngine::Update((LockStepEngine::curFrame() + 1) * LockStepEngine::frameInterval());
            // A sample every 20 frames, one a second, shows roughly when two runs part. The hash
            // after the loop adds the final state, and as vectors of different length are unequal,
            // both battles must also last equally long.
            if (LockStepEngine::curFrame() % 20 == 0) states.push_back(played->StateHash());
            eachSecond(LockStepEngine::curFrame());
        }
        states.push_back(played->StateHash());
    };
    play(nullptr, unseen, [](int) {});
    // In the middle of it the scene goes, with all that is shown: nobody may touch it again.
    play(view.get(), seen, [](int frame) {
        // Frame 3000 is 150 seconds in, so the record has to last longer than that for the scene
        // change to be tried at all.
        if (frame == 3000) engine::LoadScene("scene1");
        engine::Engine::Frame(0.05f);
    });
    EXPECT_EQ(seen, unseen);
}

TEST_F(BattleViews, EveryCardHasItsFigure) {
    // Effects are attached to nodes by name, so each figure must offer every node that a row of
    // the effect table names, besides those for the foot, the shadow and the life bar.
    std::set<std::string> nodes{"foot", "node_shadow", std::string(HPBar::Node)};
    for (const SDEffect& effect : SDEffect::GetDataList()) nodes.insert(effect.NodeName);
    for (const SDHeroCard& card : SDHeroCard::GetDataList()) {
        // Cards without a prefab have no figure to look at.
        if (card.PrefabName.empty()) continue;
        const CharacterComponent* figure = CharacterComponent::Spawn(card, nullptr);
        ASSERT_THAT(figure, NotNull()) << card.PrefabName;
        for (const std::string& node : nodes) EXPECT_THAT(figure->FindNode(node), NotNull()) << card.PrefabName << node;
        std::set<std::string> clips;
        for (const engine::ClipState& clip : figure->node()->Get<engine::Animator>()->clips()) clips.insert(clip.name);
        // Further clips are allowed; a missing one fails, and the message of the set shows which.
        EXPECT_THAT(clips, testing::IsSupersetOf({"idle", "stand", "walk", "attack", "skill", "dead", "leave"}));
    }
}

TEST_F(BattleViews, AFigureWearsThePartsThatItsCardNames) {
    // The configuration is written to the persistent path and then announced as downloaded, so
    // that Spawn finds it there and not among the built-in files. Both must happen before the
    // figure is spawned.
    WriteWholeFile(PersistentPath() + "/prefabs/characterskinconfig/guard.asset",
                   R"({"mat": "ZQShader/CharacterMatCap",
                       "skinConfig": [{"mesh": "cape 1 2", "boneNameList": ["body"]}]})");
    SetDownloads([](const std::string& bundle) { return bundle.ends_with("guard.asset"); });
    // A copy, so that the changed configuration name does not reach the shared card table and with
    // it later tests.
    SDHeroCard guard = *SDHeroCard::GetElement("1001");
    guard.AvatorConfig = "Guard";
    CharacterComponent* figure = CharacterComponent::Spawn(guard, nullptr);
    SetDownloads({});
    const auto* worn = figure->node()->Get<engine::SkinnedMeshRenderer>();
    ASSERT_THAT(worn, NotNull());
    // The configuration names one mesh and one bone, hence one shape, and bone 0 is the figure's
    // own "body" node and not a copy of it.
    EXPECT_EQ(worn->mesh->shapes.size(), 1u);
    EXPECT_EQ(worn->bones.at(0), figure->node()->Child("body"));
    figure->SetColor({0, 1, 0, 1});
    EXPECT_EQ(worn->material()->colour("_Color"), Colour(0, 1, 0, 1)) << "as the rest of the figure";
}

TEST_F(BattleViews, FiguresFaceTheEnemyAndGlideBetweenFrames) {
    Begin();
    const Character* left = Unit("1001", 1, 5, 10);
    const Character* right = Unit("1001", 2, 5, 30);
    const Node* model = LookOf(left).model();
    // Left units look along +x and right units along -x. The comparison with 0.99 leaves room for
    // rounding in the rotation.
    EXPECT_GT(model->forward().x, 0.99f);
    EXPECT_LT(LookOf(right).model()->forward().x, -0.99f);
    EXPECT_EQ(model->Child("body/foot")->Get<engine::PictureRenderer>()->sprite, "foot_own");
    EXPECT_EQ(LookOf(right).model()->Child("body/foot")->Get<engine::PictureRenderer>()->sprite, "foot_foe");

    // After whole frames the model stands exactly where the simulation has the unit. That is the
    // base for the half step below.
    Run(10);
    const long long now = LockStepEngine::curFrame() * LockStepEngine::frameInterval();
    const float at = model->position().x;
    EXPECT_FLOAT_EQ(at, left->pos().vector3().x);
    // 25 ms is half a frame, too short for the simulation to step. The model must still have moved
    // by 0.025 seconds of the unit's speed, which shows that the picture is interpolated between
    // frames.
    LockStepEngine::Update(now + 25);
    EXPECT_NEAR(model->position().x - at, 0.025f * left->speed().NormalizeToFloat(), 1e-3f);
}

TEST_F(BattleViews, BarsAppearWithTheFirstWound) {
    Begin();
    Character* unit = Unit("1001", 1, 5, 10);
    ASSERT_EQ(Bars().size(), 1u);
    HPBar* bar = Bars()[0];
    // An unhurt unit has a bar object already, but it stays hidden.
    Run(2);
    EXPECT_FALSE(IsShown(bar));
    unit->RemoveHP(unit->hpMax() / 2);
    Run(1);
    EXPECT_TRUE(IsShown(bar));
    const auto* fill = bar->node()->children()[0]->Child("selfSlider")->Get<engine::Slider>();
    const auto* white = bar->node()->children()[0]->Child("hpWhite")->Get<engine::Slider>();
    EXPECT_NEAR(fill->value(), 0.5f, 0.01f);
    // The white slider trails behind the real value: after one frame the fill is at 0.5 and white
    // is still above 0.8. Sixty frames, or three seconds, are enough for it to catch up.
    EXPECT_GT(white->value(), 0.8f) << "it runs after the other";
    Run(60);
    EXPECT_FLOAT_EQ(white->value(), fill->value());

    // Fog hides the bar even of a wounded unit. When the fog lifts, the bar is back at once,
    // without a frame in between.
    unit->SetIsInFogOfWar(true);
    Run(1);
    EXPECT_FALSE(IsShown(bar));
    unit->SetIsInFogOfWar(false);
    EXPECT_TRUE(IsShown(bar)) << "it is hurt";
    unit->ChangeOwner(PlayerMgr::instance->GetPlayerByNumberID(2));
    Run(1);
    // The bar is fetched again, since the change of owner may have replaced it. Seen from Anna,
    // the unit is now an enemy and uses the other slider.
    EXPECT_TRUE(Bars()[0]->node()->children()[0]->Child("enemySlider")->active());
    unit->Dead();
    Run(2);
    EXPECT_THAT(Bars(), IsEmpty());
}

TEST_F(BattleViews, StoneComesAfterAQuarterOfASecondOrNotAtAll) {
    Begin();
    Character* unit = Unit("1001", 1, 5, 10);
    const auto* skin = LookOf(unit).model()->Below<engine::SkinnedMeshRenderer>();
    const auto* animator = LookOf(unit).model()->Get<engine::Animator>();
    // Moves the engine's time and not the simulation's, because the stone look runs on the
    // engine's clock.
    const auto wait = [](float seconds) {
        for (float time = 0; time < seconds; time += 0.05f) engine::Engine::Frame(0.05f);
    };
    unit->SetStone(true);
    // 0.2 seconds is shorter than the quarter second of delay. Ending the stone now must also
    // cancel the change that is still pending, or the figure would turn to stone during the second
    // that follows.
    wait(0.2f);
    unit->SetStone(false);
    wait(1);
    EXPECT_EQ(skin->material()->number("_StoneRatio"), 0);
    unit->SetStone(true);
    wait(1);
    EXPECT_EQ(skin->material()->number("_StoneRatio"), 1);
    EXPECT_EQ(animator->speed(), 0);
    unit->SetStone(false);
    // The animator runs again at once, while the material is given time to fade back before its
    // ratio is read.
    EXPECT_EQ(animator->speed(), 1);
    wait(1);
    EXPECT_EQ(skin->material()->number("_StoneRatio"), 0);
}

TEST_F(BattleViews, EffectsOfBuffsWaitAndEndWithThem) {
    // Replaces the shared buff table with two rows: one without delays, and one that starts 150 ms
    // late and lingers for 300 ms. The last line of the test loads the real table again.
    SDBuff::table.Read(R"([
        {"Id": "at once", "ContinueEffect": "Burn", "RemoveEffect": "Cleanse"},
        {"Id": "late", "TriEffect": "0", "ContinueEffect": "Burn", "DelayTimeSpawn": 150, "DelayTimeDelete": 300}])");
    Begin();
    UnitLook& look = Unit("1001", 1, 5, 10)->look();
    const Node* model = dynamic_cast<CharacterLook&>(look).model();
    const SDBuff &atOnce = *SDBuff::GetElement("at once"), &late = *SDBuff::GetElement("late");
    // One step of 0.2 seconds is longer than the 150 ms before the effect, but shorter than the
    // 300 ms after the buff. So the late effect needs one step to appear and two to vanish.
    const auto wait = [] { engine::Engine::Frame(0.2f); };

    int token = look.BuffBegan(atOnce);
    EXPECT_THAT(EffectsOn(model), ElementsAre("Burn"));
    look.BuffEnded(atOnce, token);
    EXPECT_THAT(EffectsOn(model), ElementsAre("Cleanse"));
    // Two seconds let the closing effect run out, so that it can't be mistaken for one of the next
    // buff.
    for (int i = 0; i < 10; ++i) wait();

    token = look.BuffBegan(late);
    EXPECT_THAT(EffectsOn(model), IsEmpty());
    wait();
    EXPECT_THAT(EffectsOn(model), ElementsAre("Burn"));
    look.BuffEnded(late, token);
    wait();
    EXPECT_THAT(EffectsOn(model), ElementsAre("Burn"));
    wait();
    EXPECT_THAT(EffectsOn(model), IsEmpty());

    token = look.BuffBegan(late);
    // The end must cancel the start that is still waiting; otherwise an effect would appear that
    // nobody ends. Token 0 stands for no effect and has to be accepted as well.
    look.BuffEnded(late, token);  // before it could begin
    look.BuffEnded(late, 0);
    wait();
    EXPECT_THAT(EffectsOn(model), IsEmpty());
    SDBuff::table.LoadData();
}

TEST_F(BattleViews, ASpellShowsWhileItIsCastAndALastBlowKnocksUp) {
    Begin();
    Character *caster = Unit("1001", 1, 5, 10), *enemy = Unit("1001", 2, 5, 30);
    // A copy of the first row serves as the spell, so the table keeps its values. The fields set
    // below fix what the test depends on: the effect, the time of casting, no bullet, and a damage
    // far above any life.
    SkillDamage spell = SkillDamage::GetDataList().front();
    spell.SpellEffect_id = {"Burn"};
    spell.TriggerParam = {500};  // ms
    spell.BulletId = "";
    spell.EnemyHpBelow = 1;
    spell.DamageValue = 1'000'000;
    const auto cast = caster->skillController()->GenerateSkill(&spell, enemy);
    cast->SetBulletTarget(enemy);
    Run(40);  // until it has come on the board
    caster->skillController()->DoContiousCastSkill(cast);
    // The cast lasts 500 ms, which is ten frames. After five the effect is still there; ten more
    // make 750 ms, and it must be gone.
    Run(5);
    EXPECT_THAT(EffectsOn(LookOf(caster).model()), ElementsAre("Burn"));
    Run(10);
    EXPECT_THAT(EffectsOn(LookOf(caster).model()), IsEmpty());

    const Node* body = LookOf(enemy).model();
    const float ground = body->position().y;
    float top = ground;
    cast->DoSkill(enemy);
    // The highest point is kept over 20 frames, as the exact frame of the peak doesn't matter. The
    // body must rise by more than 6 and be back within 2 of the ground after that one second.
    for (int frame = 0; frame < 20; ++frame) {
        Run(1);
        top = std::max(top, body->position().y);
    }
    EXPECT_GT(top, ground + 6);
    EXPECT_LT(body->position().y, ground + 2) << "and falls";
}

// Figures come from a pool. The test changes colour, selection, layer and animation speed, sends
// the figure back, and takes it out again for a unit of the other player, who must not inherit any
// of it.
TEST_F(BattleViews, FiguresGoBackAsTheyCame) {
    Begin();
    Character* unit = Unit("1001", 1, 5, 10);
    const Node* model = LookOf(unit).model();
    unit->SetColor({0.4f, 0.4f, 1, 0.5f});
    unit->SetSelected();
    engine::Engine::Frame(0.2f);
    // A reference to the live material, so the checks further down read the values after the reset
    // and not those of now.
    const auto& material = *model->Below<engine::SkinnedMeshRenderer>()->material();
    EXPECT_GT(material.number("_ColorRange"), 0);
    unit->SetIsInFogOfWar(true);
    unit->ChangeAnimatorSpeed(AnimatorState::Walk, 2);
    CharacterMgr::instance->RemoveCharacterDirectly(unit);
    EXPECT_TRUE(model->active()) << "it walks off";
    // The figure stays visible while it leaves, and half a second is enough for it to be switched
    // off.
    Wait(0.5f);
    EXPECT_FALSE(model->active());
    // The same node must come back, for a new figure would pass the following checks without
    // proving any reset.
    EXPECT_EQ(LookOf(Unit("1001", 2, 5, 30)).model(), model);
    EXPECT_EQ(material.colour("_Color"), Colour());
    EXPECT_EQ(material.number("_ColorRange"), 0);
    EXPECT_EQ(model->Get<engine::Animator>()->number("walkSpeed"), 1);
    for (const auto* part : model->AllBelow<engine::Renderer>())
        EXPECT_NE(part->node()->layer(), engine::Layer::FogOfWar) << part->node()->name();
}

TEST_F(BattleViews, BuildingsAreSeeThroughAndSayWhatTheyCanBecome) {
    Begin();
    // The gold is brought to zero first, so that the sign for an affordable upgrade can't show
    // before the test pays for it.
    Anna().AddGold(-Anna().gold(), false);
    ASSERT_TRUE(BuildingMgr::instance->CreateBuilding(3004, "1001"));
    Building* building = BuildingMgr::instance->buildingList()[0];
    const Node* model = dynamic_cast<BuildingModel&>(building->look()).model();
    building->HideBuilding();
    EXPECT_FALSE(model->active());
    building->ShowBuilding();
    EXPECT_TRUE(model->active());
    EXPECT_EQ(model->position(), Slot(3004)->node()->position());
    EXPECT_GT(model->forward().x, 0.99f);
    EXPECT_LT(model->Below<engine::SkinnedMeshRenderer>()->material()->number("_Alpha"), 1);

    Run(1);
    EXPECT_THAT(EffectsOn(model), IsEmpty());
    // The effect follows the gold in both directions: it appears one frame after Anna can pay, and
    // goes one frame after she no longer can.
    Anna().AddGold(10000, false);
    Run(1);
    EXPECT_THAT(EffectsOn(model), ElementsAre("1218"));
    Anna().AddGold(-10000, false);
    Run(1);
    EXPECT_THAT(EffectsOn(model), IsEmpty());

    const SDHeroCard& archer = *SDHeroCard::GetElement("1002");
    const auto effects = BuildingModel::EffectsOf(archer);
    // Asserted, not expected, because the two lines below index into the list.
    ASSERT_GE(effects.size(), 2u);
    EXPECT_EQ(effects[0], "Arrow");
    EXPECT_EQ(effects[1], "HitArrow");
    EXPECT_THAT(effects, testing::Contains("Ray")) << "of a skill";
}

TEST_F(BattleViews, OrdersShowOnTheirSlotUntilTheyRun) {
    Begin();
    SubStrateMgr& slots = *SubStrateMgr::instance;
    // Counts all figures in the scene, previews and real ones alike. The battle starts with none,
    // so 1 means the preview while an order waits, and the building's own figure once it has run.
    const auto preview = [] {
        int figures = 0;
        for (const Node* top : Node::Top()) figures += static_cast<int>(top->AllBelow<CharacterComponent>().size());
        return figures;
    };
    int refreshed = 0;
    // The callback is static and refers to a local variable, so it is cleared at the end of the
    // test, before that variable is gone.
    SubStrateComponent::refreshBudingUI = [&](SubStrate&) { ++refreshed; };
    slots.OnBuildBarrack("1001");
    EXPECT_EQ(preview(), 0) << "nothing is selected";
    slots.OnSubstrateSelected(Slot(3004));
    // Selecting the same slot again doesn't refresh the menu, unless the slot was marked dirty in
    // between. Hence one refresh after two selections, and a second after SetCurrentDirty.
    slots.OnSubstrateSelected(Slot(3004));
    EXPECT_EQ(refreshed, 1);
    slots.SetCurrentDirty();
    slots.OnSubstrateSelected(Slot(3004));
    EXPECT_EQ(refreshed, 2);

    slots.OnBuildBarrack("1001");
    EXPECT_EQ(preview(), 1);
    EXPECT_TRUE(Slot(3004)->progressData().isWaitForBuildingFinish);
    EXPECT_EQ(Slot(3004)->progressData().iconName, SDCard::GetElement("1001")->Portrait);
    // The order has been sent but has not run yet, and a second one for the same slot must be
    // turned down until it has.
    EXPECT_FALSE(slots.CheckCanBuildBarrack("1001")) << "one at a time";
    while (!SubStrateGroupData::Find(3004)->currentBuilding()) Run(1);
    EXPECT_FALSE(Slot(3004)->progressData().isWaitForBuildingFinish);
    EXPECT_EQ(slots.currentSelectedSubstrate(), nullptr);
    EXPECT_EQ(preview(), 1) << "the building itself";

    // A refused one is shown five seconds longer than it takes.
    slots.OnSubstrateSelected(Slot(3006));
    slots.OnBuildBarrack("1001");
    const int expected = Slot(3006)->progressData().expectedFrame;
    // The order was given while there was gold, and the gold is taken before the order runs. So
    // the slot accepts it and shows it, and the simulation then refuses it.
    Anna().AddGold(-Anna().gold(), false);
    // 100 frames are five seconds. The note is still there in frame expected + 100, and the last
    // Run of this loop leads into the first frame without it.
    while (LockStepEngine::curFrame() <= expected + 100) {
        EXPECT_TRUE(Slot(3006)->progressData().isWaitForBuildingFinish);
        Run(1);
    }
    EXPECT_FALSE(Slot(3006)->progressData().isWaitForBuildingFinish);
    EXPECT_EQ(preview(), 1);
    SubStrateComponent::refreshBudingUI = nullptr;
}

TEST_F(BattleViews, WhatCannotBeSoldSaysWhy) {
    Begin();
    SubStrateMgr& slots = *SubStrateMgr::instance;
    // A window that doesn't exist yet and one that is switched off both count as no note.
    const auto note = [] {
        const Node* window = UIRootManager::kept()->node()->Child("TipsFrame");
        return window && window->active() ? window->Below<engine::Label>()->text() : "";
    };
    // Each sale gets a slot of its own. The assertion leaves this lambda and not the test, so
    // after a failure the checks that follow still run.
    const auto sell = [&](int slot, const char* card) {
        ASSERT_TRUE(BuildingMgr::instance->CreateBuilding(slot, card));
        slots.OnSubstrateSelected(Slot(slot));
        slots.OnBarrackSold();
    };
    sell(9004, "1010");
    EXPECT_EQ(note(), "") << "crystals say nothing";
    sell(3004, "1006");
    EXPECT_EQ(note(), IDSHelper::GetText("IDS_CAN_NOT_SOLD_HERO"));
    // Lets time pass between the two notes, so that the second sale starts apart from the first.
    Wait(3);
    sell(3006, "1007");
    EXPECT_EQ(note(), IDSHelper::GetText("IDS_CAN_NOT_SOLD_MERCENARY"));
    sell(3008, "1001");
    // This card can be sold, so the slot shows the sale as an order in progress. Nothing has been
    // lost yet, and the price offered is the full cost of the card.
    EXPECT_EQ(Slot(3008)->progressData().iconName, "sold");
    EXPECT_EQ(slots.GetCurrentSubstrateBuildingSoldGold(), SDHeroCard::GetElement("1001")->Cost);
    EXPECT_TRUE(slots.CheckSoldGoldIsOrigin());
}

TEST_F(BattleViews, FreeSlotsTurnGreenForACard) {
    Begin();
    ASSERT_TRUE(BuildingMgr::instance->CreateBuilding(3004, "1001"));
    // Reads the colour from the slot's material, where the tint is really applied. The plain
    // colour is taken before the change, so the test depends on no fixed value for it.
    const auto colour = [](int id) {
        return Slot(id)->node()->Below<engine::PictureRenderer>()->material()->colour("_TintColor");
    };
    const Colour plain = colour(3006), green{0.1f, 0.9f, 0.1f, 1};
    SubStrateMgr::instance->ShowGreenGrid();
    EXPECT_EQ(colour(3006), green);
    EXPECT_EQ(colour(3004), plain) << "taken";
    EXPECT_EQ(colour(3031), plain) << "of the other side";
    SubStrateMgr::instance->RevertGreenGrid();
    EXPECT_EQ(colour(3006), plain);
}

TEST_F(BattleViews, CastlesRaiseAFlagForEachStepOfTheCrystal) {
    Begin();
    // Some frames for the castles to be set up, before the home base is asked for.
    Run(3);
    const SubStrateHomeBase* home = SubStrateGroup::Find(TeamNum::team_left)->homeBaseModel();
    ASSERT_THAT(home, NotNull());
    const auto flags = [&] {
        return std::ranges::count_if(home->lvlFlagList, [](const auto& flag) { return flag->active(); });
    };
    // The flags are counted before each upgrade, so the expected values run 0, 1, 2, 3, and then 3
    // again: the fourth upgrade finds no further flag to raise.
    for (const int raised : {0, 1, 2, 3, 3}) {
        EXPECT_EQ(flags(), raised);
        Anna().OnCrystalUpgraded();
    }
}

TEST_F(BattleViews, RangesOfSkillsGoWithTheirCommand) {
    Begin();
    SkillRangeEffectMgr& ranges = *SkillRangeEffectMgr::instance;
    // An effect that isn't known yields null and uses up no number, as the next one still gets 0.
    EXPECT_EQ(ranges.GenerateEffect(Vec3(0), "nothing"), nullptr);
    const EffectHandle first = ranges.GenerateEffect(Vec3(0), "SkillRange");
    const EffectHandle second = ranges.GenerateEffect(Vec3(0), "SkillRange");
    EXPECT_EQ(first->uniqueID(), 0);
    EXPECT_EQ(second->uniqueID(), 1);
    const Player& ben = *PlayerMgr::instance->GetPlayerByNumberID(2);
    // Numbers are counted per player, so Ben's command 1 must leave Anna's range 1 alone. The same
    // goes for a command of Anna's that is not a skill, although its number fits range 0.
    view->CommandRan(PlayerCommandType::ReleaseSkill, ben, true, 1);
    EXPECT_THAT(second->effect(), NotNull()) << "that was the other player's second";
    view->CommandRan(PlayerCommandType::Rush, Anna(), true, 0);
    EXPECT_THAT(first->effect(), NotNull());
    // Player, kind of command and number all fit now. The range goes although the flag is false,
    // so a command that failed leaves none behind.
    view->CommandRan(PlayerCommandType::ReleaseSkill, Anna(), false, 1);
    EXPECT_EQ(second->effect(), nullptr);

    // The delayed removal takes five seconds: at 4.9 the range is still there, at 5.1 it is gone.
    CoroutineHelper::StartCoroutineBehaviour(SkillRangeEffectMgr::RemoveEffectDelay(0));
    Wait(4.9f);
    EXPECT_THAT(first->effect(), NotNull());
    Wait(0.2f);
    EXPECT_EQ(first->effect(), nullptr);
    EffectMgr::instance->Clear();
    // Clearing the effects also starts the count again, so the numbers of a new battle begin with
    // 0.
    EXPECT_EQ(ranges.GenerateEffect(Vec3(0), "SkillRange")->uniqueID(), 0);
}

TEST_F(BattleViews, AnnouncementsWaitForEachOther) {
    Begin();
    const auto title = [] {
        const Node* window = UIRootManager::instance()->node()->Child("FirstBlood");
        return window ? window->Below<engine::Label>()->text() : "";
    };
    view->Announce({"1", "Anna", ""});
    // The second comes while the first is still shown and has to queue. The title is unchanged
    // after 2.4 seconds and has moved on after 2.6, so each turn lasts about two and a half.
    view->Announce({"2", "Anna", ""});
    EXPECT_EQ(title(), IDSHelper::GetText("IDS_Break_1"));
    Wait(2.4f);
    EXPECT_EQ(title(), IDSHelper::GetText("IDS_Break_1"));
    Wait(0.2f);
    EXPECT_EQ(title(), IDSHelper::GetText("IDS_Break_2"));
    view->Announce({"1", "Anna", ""});
    // The end of the battle drops the announcement that was still waiting. Three seconds would
    // have been enough for its turn to come.
    battle->GameOver(BattleResult::Win);
    Wait(3);
    EXPECT_EQ(title(), "") << "nobody listens any more";
}

TEST_F(BattleViews, LightningHasKinksButEndsWhereItShould) {
    Node* node = Node::Create("lightning");
    auto* line = node->Add<engine::LineRenderer>();
    auto* lightning = node->Add<ChainLighting>();
    // Takes one frame, in which the line is built anew from the two settings, and answers how many
    // points it has.
    const auto points = [&](float displacement, float detail) {
        lightning->displacement = displacement;
        lightning->detail = detail;
        Frame();
        return line->points.size();
    };
    lightning->start = Node::Create("start");
    lightning->target = Node::Create("target");
    lightning->target->position({9, 0, 0});
    lightning->yOffset = 1;
    // Each round halves the displacement and doubles the segments until it is below the detail:
    // 15, 7.5, 3.75, 1.875, 0.9375 are four halvings, so 16 segments and 17 points. The kinks may
    // lie anywhere, but both ends stay fixed, raised by the offset of 1.
    EXPECT_EQ(points(15, 1), 17u);
    EXPECT_EQ(line->points.front(), Vec3(0, 1, 0));
    EXPECT_EQ(line->points.back(), Vec3(9, 1, 0));
    // 0.5 is below the detail from the start, so nothing is split and the two ends remain.
    EXPECT_EQ(points(0.5f, 1), 2u);
    // No halving gets below a detail of 0, so a limit has to stop it: 1025 points are 1024
    // segments, or ten rounds.
    EXPECT_EQ(points(15, 0), 1025u) << "it ends at some time";
    const auto before = line->points;
    // With time standing still the random kinks must not be drawn anew, or the lightning would
    // flicker in a paused game.
    engine::Time().scale = 0;
    Frame();
    EXPECT_EQ(line->points, before);
    node->active(false);
    EXPECT_THAT(line->points, IsEmpty());
}

}  // namespace
}  // namespace ZQ
