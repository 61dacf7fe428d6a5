/*
 * Lets one archer attack stunned enemies and measures, frame by frame, when its arrow hurts.
 * BeginAttack stops at the frame in which the attack counter changes, and FramesToHit goes on from
 * there until health drops. A single view object also serves as the look of every unit, so swings
 * and misses of the whole battle end up in one string, in the order they are played.
 */
#include "battle/skills/normal_attack.h"

#include "battle/units/attack_state.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/general.h"
#include "test_battle.h"

namespace ZQ {

struct NormalAttackTest : TestBattle {
    struct View : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        void PlayEffect(const std::string& id) override { effects += id; }
        void PlayUIEffect(const std::string& id, const std::string&) override { effects += id; }
        std::string effects;
    } looks;

    NormalAttackTest() {
        view = &looks;
        SDConstant::table.Read(R"([{"Id":"MissEffect","Value":"miss"}])");
        NormalAttackEffect::table.Read(R"([{"Id":"004","EffectId":"swing"}])");
        SDBullet::table.Read(R"([{"Id":"arrow","FlightSpeed":400,"DelayTime":300}])");
        Begin();
        unit = Unit(1, 5, 10,
                    MakeCard("1004", R"("HpFull":100,"ColliderSize":1,"AttackDistance":1000,"AttackCd":1000,)"
                                     R"("AttackBase":10,"BulletId":"arrow")"));
        enemy = Unit(2, 5, 12);
        enemy->stateController()->SetNextState(StateType::Stun);
    }
    void BeginAttack() {
        // Runs until the counter differs from its value on entry, so the unit must have a target
        // within reach or this never returns.
        for (const int attacks = unit->atkTimes; unit->atkTimes == attacks;) Run(1);
    }
    // Frames from the attack until it hurts.
    int FramesToHit() {
        BeginAttack();
        int frames = 0;
        // The limit of 50 frames ends the wait when the attack does no damage, and 50 is then the
        // result.
        for (const FixedNum hp = enemy->hp(); enemy->hp() == hp && frames < 50; ++frames) Run(1);
        return frames;
    }

    Character *unit, *enemy;
};

TEST_F(NormalAttackTest, ItsArrowLeavesSoonerWhenTheUnitIsFaster) {
    EXPECT_EQ(FramesToHit(), 7);  // 6, and one in the air
    EXPECT_EQ(enemy->hp(), 90);
    EXPECT_EQ(looks.effects, "swing");
    unit->ChangeAtkSpeed(1);
    // The attack speed ratio goes from 1 to 2, which halves the delay of 300 ms from 6 frames to
    // 3, plus one in the air.
    EXPECT_EQ(FramesToHit(), 4);
}

TEST_F(NormalAttackTest, IsUndoneWhenTheTargetDiesFirst) {
    Character* next = Unit(2, 7, 10);
    next->stateController()->SetNextState(StateType::Stun);
    BeginAttack();
    const int attacks = unit->atkTimes;
    (unit->stateController()->GetState<AttackState>(StateType::Attack)->target == enemy ? enemy : next)->Dead();
    Run(2 + 7);  // it attacks the other one at once
    // The lost attack is taken off the counter and the new one added, so the number is the same as
    // before.
    EXPECT_EQ(unit->atkTimes, attacks);
    // Killing by Dead() leaves the health as it was, so 190 means that one arrow has hit.
    EXPECT_EQ(enemy->hp() + next->hp(), 190);
}

TEST_F(NormalAttackTest, AMissIsShownUnlessTheTargetIsDead) {
    enemy->ChangeDodgeRate(1);
    EXPECT_EQ(FramesToHit(), 50);
    EXPECT_EQ(enemy->hp(), 100);
    // Further attacks follow within the 50 frames, so just the beginning of the string is fixed.
    EXPECT_TRUE(looks.effects.starts_with("swingmiss"));
}

}  // namespace ZQ
