/*
 * Follows a single unit through its states and reads from its mana when its skill was cast. Caster
 * has to come first in each test: it writes the skill's row, starts a new battle and places the
 * unit and a stunned enemy. RunTo then steps to a state, and Length measures how long it lasts. A
 * frame is 50 milliseconds, so the bullet's delay of 250 takes five frames.
 */
#include "base/text.h"
#include "battle/skills/skill_type.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"
#include "test_battle.h"

namespace ZQ {

// How states cast. Each skill here heals its caster and costs 10 mana, which shows when it was cast.
struct SkillStatesTest : TestBattle {
    SkillStatesTest() { SDBullet::table.Read(R"([{"Id":"1","FlightSpeed":15,"DelayTime":250,"MoveType":"line"}])"); }
    // A unit with one skill, and an enemy in its reach that does nothing.
    void Caster(ConditionTrigger trigger, const std::string& columns) {
        SkillHeal::table.Read(
            R"([{"Id":"SkillHeal_1001","SkillType":"SkillHeal","TargetSelectLogic":1,"Target":1,"BulletId":"1",)"
            R"("MagicCost":10,"TriggerCondition":)" +
            Str(static_cast<int>(trigger)) + "," + columns + "}]");
        Begin();
        unit = Unit(1, 5, 10,
                    MakeCard("1004", R"("HpFull":1000,"ManaFull":100,"ColliderSize":1,"AttackDistance":1000,)"
                                     R"("AttackCd":1000,"SkillId":"SkillHeal_1001")"));
        enemy = Unit(2, 5, 12, MakeCard("1005", R"("HpFull":1000,"ColliderSize":1)"));
        // The stun keeps the enemy from striking back, so hits and kills come only from the test.
        enemy->stateController()->SetNextState(StateType::Stun);
    }
    StateType State() const { return unit->stateController()->curStateType(); }
    // The card has 100 mana and names no recovery, so what is gone was spent on casts.
    int ManaSpent() const { return 100 - unit->mp().NormalizeToInt(); }
    void RunTo(StateType state) {
        // Gives up after 100 frames. A failed ASSERT leaves only this method; the test that called
        // it goes on.
        for (int i = 0; i < 100 && State() != state; ++i) Run(1);
        ASSERT_EQ(State(), state);
    }
    // Frames until the unit has left the state that it is in.
    int Length() {
        // Counts from the call, not from the start of the state, and includes the frame in which
        // the state changes. It stops at 1000 if the state never ends.
        const StateType state = State();
        int frames = 0;
        for (; State() == state && frames < 1000; ++frames) Run(1);
        return frames;
    }

    // Both are set by Caster and belong to the battle that it began last.
    Character *unit, *enemy;
};

TEST_F(SkillStatesTest, ACastPaysWhenItsBulletLeavesAndEndsWithItsAnimation) {
    Caster(ConditionTrigger::MpEnough, R"("SkillAnim":"cast","SkillActionTime":500)");
    RunTo(StateType::Skill);
    Run(5);
    EXPECT_EQ(ManaSpent(), 0);
    Run(1);  // the sixth update: after a delay of five frames
    EXPECT_EQ(ManaSpent(), 10);
    // The six frames that ran above are taken off, as Length counts only what is left.
    EXPECT_EQ(Length(), 11 + 1 - 6);  // ten frames, one more, and the step into the next state
    EXPECT_EQ(State(), StateType::Attack);
}

TEST_F(SkillStatesTest, ACastThatIsShorterThanItsDelayNeverFires) {
    // 100 milliseconds are two frames, but the bullet needs five, so the cast is over before
    // anything is paid.
    Caster(ConditionTrigger::MpEnough, R"("SkillAnim":"cast","SkillActionTime":100)");
    RunTo(StateType::Skill);
    Length();
    EXPECT_EQ(ManaSpent(), 0);
}

TEST_F(SkillStatesTest, ACastInPlaceOfAnAttackFollowsTheAttackSpeed) {
    Caster(ConditionTrigger::AtkProb, R"("SkillAnim":"cast","SkillActionTime":1000,"TriggerParam":[100])");
    unit->ChangeAtkSpeed(1);
    RunTo(StateType::Skill);
    EXPECT_EQ(unit->atkTimes, 2);
    // 1000 milliseconds are 20 frames, halved to ten by the doubled attack speed, then one more
    // and the step into the next state.
    EXPECT_EQ(Length(), 12);
}

TEST_F(SkillStatesTest, AStunBreaksACast) {
    Caster(ConditionTrigger::MpEnough, R"("SkillAnim":"cast","SkillActionTime":500)");
    RunTo(StateType::Skill);
    // Still within the five frames of delay. The 20 frames after the stun would be more than
    // enough for a bullet that was still on its way.
    Run(2);
    unit->stateController()->SetNextState(StateType::Stun);
    Run(20);
    EXPECT_EQ(State(), StateType::Stun);
    EXPECT_EQ(ManaSpent(), 0);
}

TEST_F(SkillStatesTest, AChannelPaysAtOnceAndAgainWhenItFires) {
    Caster(ConditionTrigger::ContiousCast, R"("SkillAnim":"cast","TriggerParam":[1000])");
    RunTo(StateType::ContiousCast);
    EXPECT_EQ(ManaSpent(), 10);
    // The channel of 1000 milliseconds takes 20 frames, and two more pass until the state has
    // changed. The second payment falls within this time.
    EXPECT_EQ(Length(), 22);
    EXPECT_EQ(ManaSpent(), 20);
    EXPECT_EQ(State(), StateType::PathFind);
}

TEST_F(SkillStatesTest, IsBornWithSkillsThatNeedNoAnimation) {
    // An animation of "0" counts as none, just like an empty one. Each round calls Caster again
    // and so starts with full mana.
    for (const auto& [animation, spent] : {std::pair{"", 10}, {"0", 10}, {"cast", 0}}) {
        Caster(ConditionTrigger::Born, "\"SkillAnim\":\"" + std::string(animation) + "\"");
        Run(10);
        EXPECT_EQ(ManaSpent(), spent) << animation;
    }
}

TEST_F(SkillStatesTest, AnswersHitsByWhatItDoes) {
    using enum StateType;
    // Without an animation the skill answers in all three states. With one it depends on the
    // state: no answer while finding a path, one at once in a stun, and a change to the Skill
    // state during an attack.
    for (const auto& [animation, state, spent] : {std::tuple{"", PathFind, 10},
                                                  {"", Stun, 10},
                                                  {"", Attack, 10},
                                                  {"cast", PathFind, 0},
                                                  {"cast", Stun, 10},       // at once
                                                  {"cast", Attack, 10}}) {  // as a cast of its own
        Caster(ConditionTrigger::HitProb,
               R"("TriggerParam":[100],"SkillActionTime":500,"SkillAnim":")" + std::string(animation) + "\"");
        RunTo(PathFind);
        if (state != PathFind) unit->stateController()->SetNextState(state);
        if (state != PathFind) RunTo(state);
        unit->SetHit(enemy);
        Run(1);
        // The dereference asks whether the text has a first character, that is, whether there is
        // an animation.
        EXPECT_EQ(State() == Skill, *animation && state == Attack);
        // Leaves time for the five frames of delay in the case that casts from the Skill state.
        Run(10);
        EXPECT_EQ(ManaSpent(), spent) << animation << " in " << static_cast<int>(state);
    }
}

TEST_F(SkillStatesTest, KillsMayNotCountForSummonedUnits) {
    // With parameter 0 each kill counts; with 1 the kill of a summoned unit does not.
    for (const bool summoned : {false, true})
        for (const int param : {0, 1}) {
            Caster(ConditionTrigger::KillCharacter, "\"TriggerParam\":[" + Str(param) + "]");
            Run(1);
            // Having a summoner is what marks a unit as summoned; here the enemy is its own.
            if (summoned) enemy->SetSummonCharacter(enemy);
            unit->OnKillEnemy(enemy);
            Run(10);
            EXPECT_EQ(ManaSpent(), summoned && param == 1 ? 0 : 10);
        }
}

TEST_F(SkillStatesTest, TheLastSkillMayTurnAgainstTheLastAttacker) {
    SkillDamage::table.Read(
        R"([{"Id":"SkillDamage_1001","SkillType":"SkillDamage","TargetSelectLogic":2,"Target":2,"BulletId":"1",)"
        R"("TriggerCondition":8,"TriggerParam":[1],"DamageValue":30,"DamageType":"skill"}])");
    // Sets up the battle and the enemy. The unit's own skill has no trigger and plays no part.
    Caster(ConditionTrigger::None, R"("SkillAnim":"")");
    Character* bomb =
        Unit(1, 5, 14, MakeCard("1006", R"("HpFull":1000,"ColliderSize":1,"SkillId":"SkillDamage_1001")"));
    Run(1);
    // Must come before Dead, as the skill that death sets off looks for the last attacker.
    bomb->SetHit(enemy);
    bomb->Dead();
    Run(15);
    // 1000 less the 30 of the skill: the bomb's death hurts the unit that hit it.
    EXPECT_EQ(enemy->hp(), 970);
}

}  // namespace ZQ
