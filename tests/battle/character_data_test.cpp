/*
 * Checks the values of a single unit: health, mana, recovery, damage over time and the ratios that
 * change attack and speed. Data() starts a battle, puts up a unit with the given columns and hands
 * out its values for direct change. Most effects show at once, but recovery and damage over time
 * need Run(), as they act in ticks. A unit that has lost its health is first marked to die and is
 * dead from the next frame.
 */
#include "battle/units/character_data.h"

#include "battle/units/character_state_controller.h"
#include "test_battle.h"

namespace ZQ {

struct CharacterDataTest : TestBattle {
    // The values of a unit that stands on the field.
    CharacterData& Data(const std::string& heroColumns) {
        Begin();
        unit = Unit(1, 5, 10, MakeCard("1008", R"("ColliderSize":1,)" + heroColumns));
        // The unit shows its values as const, but is not const itself, so they may be changed
        // here.
        return const_cast<CharacterData&>(unit->characterData());
    }
    bool Dies() const { return unit->stateController()->isNextStateDead(); }

    Character* unit = nullptr;
};

TEST_F(CharacterDataTest, BeginsWithTheCardsValues) {
    const CharacterData& data =
        Data(R"("HpFull":500,"AttackBase":30,"ArmorValue":4,"AttackDistance":1500,"WalkSpeed":3,"ManaFull":60,)"
             R"("AttackType":"thump","ArmorType":"bronze")");
    EXPECT_EQ(data.hp(), 500);
    EXPECT_EQ(data.hpMax(), 500);
    EXPECT_EQ(data.atk(), 30);
    EXPECT_EQ(data.def(), 4);
    // The column counts in thousandths: 1500 is 1.5.
    EXPECT_EQ(data.atkDistance(), FixedNum(150, FixedNumRatio::Percentage));
    EXPECT_EQ(data.moveSpeed(), 3);
    EXPECT_EQ(data.mp(), 60);
    EXPECT_EQ(data.atkSpeed(), 1);
    EXPECT_EQ(data.atkType(), AtkType::thump);
    EXPECT_EQ(data.armorType(), ArmorType::iron);  // there is no such armour
}

TEST_F(CharacterDataTest, LessThanOnePointLeftIsDeath) {
    CharacterData& data = Data(R"("HpFull":100)");
    EXPECT_FALSE(data.hpChanged());
    data.RemoveHp(99);
    EXPECT_FALSE(Dies());
    // Half a point is left, which is less than one, so the unit dies and its health is set to 0.
    data.RemoveHp(FixedNum(50, FixedNumRatio::Percentage));
    EXPECT_TRUE(Dies());
    EXPECT_EQ(data.hp(), 0);
}

TEST_F(CharacterDataTest, HealsUpToTheMaximum) {
    CharacterData& data = Data(R"("HpFull":100)");
    // A negative heal is ignored and does not even count as a change.
    data.AddHP(-5);
    EXPECT_FALSE(data.hpChanged());
    data.RemoveHp(30);
    data.AddHP(20);
    EXPECT_EQ(data.hp(), 90);
    data.AddHP(20);
    EXPECT_EQ(data.hp(), 100);
}

TEST_F(CharacterDataTest, ManaStaysBetweenZeroAndItsMaximum) {
    CharacterData& data = Data(R"("HpFull":100,"ManaFull":40)");
    data.CostMP(30);
    EXPECT_EQ(data.mp(), 10);
    data.CostMP(30);
    EXPECT_EQ(data.mp(), 0);
    data.AddMP(100);
    EXPECT_EQ(data.mp(), 40);
    // Lowering the maximum takes the current mana down with it, from 40 to 25.
    data.SetMpMax(25);
    EXPECT_EQ(data.mp(), 25);
}

TEST_F(CharacterDataTest, RegeneratesInEveryFourthFrame) {
    CharacterData& data = Data(R"("HpFull":1000,"ManaFull":100,"ManaRecoveryRate":10)");
    data.SetHP(500);
    data.CostMP(50);
    data.ChangeHPRecovery(10);
    Run(1);  // frame 0
    // A tick stands for four frames of 50 ms, a fifth of a second, so a rate of 10 gives about 2.
    const FixedNum tick = FixedNum::FromRaw(13107 * 10);
    EXPECT_EQ(data.hp(), 500 + tick);  // not quite two points
    EXPECT_EQ(data.mp(), 50 + tick);
    Run(3);
    EXPECT_EQ(data.hp(), 500 + tick);
    data.ChangeHPRecovery(-10);
    // 15 thousandths of 1000 would be 15, but the fraction is rounded down in fixed point, which
    // leaves 14.
    data.ChangeHPRecoveryPercent(FixedNum(15, FixedNumRatio::Permill));
    Run(1);  // frame 4
    EXPECT_EQ(data.hpRecoveryFinalVal(), 14);
    EXPECT_EQ(data.mpRecoveryFinalVal(), 10);
    EXPECT_FALSE(data.hpChanged());
}

TEST_F(CharacterDataTest, DamageOverTimeKillsUnlessHealingOutweighsIt) {
    CharacterData& data = Data(R"("HpFull":100)");
    data.SetHP(2);
    data.ChangeSkillDamagePersec(50);
    data.ChangeHPRecovery(60);
    // The damage of this tick, 10, exceeds the 2 points left, but the healing of 12 is set against
    // it first. About 4 points remain.
    Run(1);
    EXPECT_FALSE(Dies());
    data.ChangeHPRecovery(-60);
    data.ChangeSkillDamagePersec(50);
    data.ChangeMagicReduceRatio(FixedNum(50, FixedNumRatio::Percentage));
    // The next tick comes in frame 4 and takes 10 from about 4. Unlike RemoveHp(), it leaves the
    // health below zero.
    Run(4);  // half of 100 a second
    EXPECT_EQ(unit->stateController()->curStateType(), StateType::Dead);
    EXPECT_LT(data.hp(), 0);
    EXPECT_GT(data.hp(), -7);
    const FixedNum before = data.hp();
    data.RemoveHp(5);
    // A dead unit loses nothing more.
    EXPECT_EQ(data.hp(), before);
}

TEST_F(CharacterDataTest, OnlySpeedsAndLifeStealStopAtZero) {
    CharacterData& data = Data(R"("HpFull":100,"AttackBase":100,"WalkSpeed":2)");
    const FixedNum part(60, FixedNumRatio::Percentage);
    for (const FixedNum change : {-part, -part, part, part}) {
        data.ChangeAtkSpeed(change);
        data.ChangeMoveSpeed(change);
        data.ChangeAtkRatio(change);
    }
    // From 1 the ratio falls to 0.4, stops at 0 and climbs to 1.2. The attack ratio passes below
    // zero instead and comes back to exactly 1.
    EXPECT_EQ(data.atkSpeedRatio(), part + part);
    EXPECT_EQ(data.moveSpeed(), 2 * (part + part));
    EXPECT_EQ(data.atk(), 100);
    data.ChangeAtk(-150);
    EXPECT_EQ(data.atk(), -50);
    const FixedNum half(50, FixedNumRatio::Percentage);
    data.ChangeFinalDamageRatio(half);
    data.ChangeFinalDamageRatio(half);
    // These changes multiply, half of a half, where those above add.
    EXPECT_EQ(data.finalDamageRatio(), FixedNum(25, FixedNumRatio::Percentage));
    data.ChangeAtkByPercent(half);
    // Half of the card's 100: the 150 taken off above are not part of the base.
    EXPECT_EQ(data.baseAtk(), 50);
}

}  // namespace ZQ
