/*
 * Lets skills take over, taunt, hold and drain units, and follows whose side they are on, what
 * they aim at and which state they are in. Hit applies a skill to a target directly; the contested
 * charm goes through carrier units instead, and the drain through a channel of the caster. The
 * effects are then measured in frames of 50 ms against the durations in the skill's columns.
 */
#include "battle/match/player.h"
#include "battle/units/attack_state.h"
#include "skill_test.h"

namespace ZQ {

struct CharmSkillsTest : SkillTest {
    // Walks, and attacks once a second.
    Character* Soldier(int player, int column) {
        return Unit(player, 5, column,
                    MakeCard("1005", R"("HpFull":1000,"WalkSpeed":2,"ColliderSize":1,"AttackDistance":1000,)"
                                     R"("AttackCd":1000,"AttackBase":10,"BulletId":"1")"));
    }
};

TEST_F(CharmSkillsTest, ACharmedUnitFightsForTheCasterAndComesBack) {
    Hit<SkillCharmControll>(enemy, R"("ContinueTime":1000,"Invincible":1)");
    EXPECT_EQ(enemy->owner(), caster->owner());
    EXPECT_TRUE(enemy->invincible());
    Run(21);
    EXPECT_EQ(enemy->owner(), enemy->initOwner());
    EXPECT_FALSE(enemy->invincible());
}

TEST_F(CharmSkillsTest, ACharmedUnitIsWonBackByTheSameSkill) {
    const SkillBase* charm = Skill<SkillCharmControll>(
        R"("ContinueTime":1000,"TargetSelectLogic":1,"Target":2,"TargetRange":2,"TargetCount":1,"BulletId":"1")");
    // The enemy belongs to player 2, so the turns take it, win it back and take it again. Each
    // turn lasts 10 frames, so the next charm comes while the 20 frames of the one before are
    // still running.
    for (const int player : {1, 2, 1}) {
        Unit(player, 5, 20, SDCard::GetElement("1099"))->skillController()->DoSkillDirectly(charm, nullptr);
        Run(10);
        EXPECT_EQ(enemy->owner()->numberID(), player);
    }
    Run(20);
    EXPECT_EQ(enemy->owner(), enemy->initOwner());
}

TEST_F(CharmSkillsTest, ATauntedUnitTurnsOnTheCaster) {
    Character *victim = Soldier(2, 14), *near = Soldier(1, 16);
    Run(8);
    const AttackState* attack = victim->stateController()->GetState<AttackState>(StateType::Attack);
    ASSERT_EQ(attack->target, near);
    Hit<SkillTaunt>(victim);
    EXPECT_EQ(attack->target, caster);
    Run(50);
    EXPECT_EQ(attack->target, caster);
    EXPECT_LT(caster->hp(), 1000);

    victim->ChangeOwner(caster->owner());
    Run(100);
    EXPECT_EQ(attack->target, enemy) << "the caster is a comrade now";
}

TEST_F(CharmSkillsTest, AUnitStaysForTheTimeUnlessItIsStunned) {
    Character* walker = Soldier(2, 35);
    Run(8);
    for (const bool stunned : {false, true}) {
        if (stunned) walker->stateController()->SetNextState(StateType::Stun);
        Run(1);
        Hit<SkillStay>(walker, R"("StayTime":500)");
        // One frame to enter and 500 / 50 = 10 of idling; the next two bring the request and the
        // walk. A stun is not displaced by any of it.
        Run(11);
        EXPECT_EQ(State(walker), stunned ? StateType::Stun : StateType::Idle);
        Run(2);
        EXPECT_EQ(State(walker), stunned ? StateType::Stun : StateType::PathFind);
    }
}

// A second of channel, which applies on its 5th, 9th, 13th, 17th and 21st update.
TEST_F(CharmSkillsTest, ADrainTakesAndGivesWhileItIsChannelled) {
    const SkillBase* drain =
        Skill<SkillCharmDamage>(R"("SkillCharmSkillDamage":100,"SkillCharmHealth":50,"TriggerParam":[1000])");
    caster->SetHp(100);
    caster->skillController()->DoContiousCastSkill(Cast(drain));
    std::vector<int> applied;
    for (int update = 0; update < 25; ++update) {
        const FixedNum before = enemy->hp();
        Run(1);
        if (enemy->hp() != before) applied.push_back(update);
        if (update == 10) {
            EXPECT_EQ(State(enemy), StateType::Stun);
        }
    }
    EXPECT_EQ(applied, (std::vector{5, 9, 13, 17, 21}));
    // Five applications take 5 times 100 from the enemy and give 5 times 10 to the caster, from
    // 100 to 150.
    EXPECT_EQ(enemy->hp(), 500);
    EXPECT_EQ(caster->hp(), 150);
    EXPECT_EQ(State(enemy), StateType::PathFind);

    enemy->SetHp(15);
    caster->skillController()->DoContiousCastSkill(Cast(drain));
    Run(6);
    EXPECT_EQ(enemy->hp(), 0);
    // The heal is again 10, although only 15 health were left to take.
    EXPECT_EQ(caster->hp(), 160);
    EXPECT_EQ(State(caster), StateType::ContiousCast);
    Run(4);
    // With its target dead the channel ends within 10 updates instead of running to the 21st.
    EXPECT_EQ(State(caster), StateType::PathFind);
}

}  // namespace ZQ
