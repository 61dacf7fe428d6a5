/*
 * Follows damage from the raw attack through defence, armour type, shields and resistance down to
 * the hp it takes, the part sent back, the life stolen and the battle report. The fixture stages
 * an attacker of player 1 against a target of player 2; tests either ask for one calculation or
 * deal damage through Hit and read both units and their reports. Expected values are often raw
 * fixed-point bits, because the comparisons are exact.
 */
#include "battle/units/damage_helper.h"

#include "battle/match/battle_report_mgr.h"
#include "battle/units/buff.h"
#include "battle/units/character_state_controller.h"
#include "test_battle.h"

namespace ZQ {

namespace {

// Takes and sends back fixed amounts.
struct Shield : Buff {
    Shield(Character* owner, int absorbs, int reflects) : Buff(owner), absorbs(absorbs), reflects(reflects) {}
    // Ignores how much damage there is, so the cap has to come from the caller; the counter shows
    // whether the shield was consulted.
    FixedNum OnHit(FixedNum, AtkType) override {
        ++asked;
        return absorbs;
    }
    FixedNum OnReverse(FixedNum, Character*) override { return reflects; }

    int absorbs, reflects, asked = 0;
};

}  // namespace

struct DamageHelperTest : TestBattle {
    DamageHelperTest() {
        // The row is in thousandths: 500 becomes a factor of 0.5, or 50 percent. It has no skill
        // column, and wall has no row; both count as 100 percent.
        SDAttackArmor::table.Read(R"([{"Id":"iron","normal":1000,"puncture":500,"magic":1500,"thump":2000,"holy":0}])");
        Begin();
        MakeCard("1001", R"("HpFull":100,"AttackBase":100,"ColliderSize":1,"ArmorType":"iron","AttackType":"normal")");
        const SDCard* card =
            MakeCard("1002", R"("HpFull":200,"ArmorValue":10,"ColliderSize":1,"ArmorType":"iron","KilledAward":7)");
        attacker = Unit(1, 5, 10, SDCard::GetElement("1001"));
        hitter = Unit(2, 5, 20, card);
        Run(1);
    }
    void Hit(FixedNum damage) { DamageHelper::DoDamage(attacker->copyCharacterData(), hitter, damage, true); }
    static CharacterReport& Report(int player, const std::string& card) {
        return BattleReportMgr::instance->GetOrCreatePlayerReport(player).GetOrCreateCharacterReport(card);
    }

    Character *attacker, *hitter;
};

TEST_F(DamageHelperTest, ArmourWeakensAndItsLackStrengthens) {
    const auto factor = [](FixedNum def) { return DamageHelper::GetDefDecrease(def).val; };
    EXPECT_EQ(factor(10), 40961);  // 0.625 and the last bit
    EXPECT_EQ(factor(FixedNum(50, FixedNumRatio::Percentage)), FixedNum::ONE);
    EXPECT_EQ(factor(0), FixedNum::ONE);
    // Below zero the factor is 2 - 0.94^n, with 0.94 held as raw 61603: one missing point gives
    // about 1.06, two about 1.116.
    EXPECT_EQ(factor(-1), 2 * FixedNum::ONE - 61603);
    EXPECT_EQ(factor(-2), 2 * FixedNum::ONE - (std::int64_t{61603} * 61603 >> 16));
}

TEST_F(DamageHelperTest, EachKindOfAttackHasItsFactorAgainstArmour) {
    const auto percent = [](ArmorType armor, AtkType type) {
        return (DamageHelper::GetArmorToAtkTypeRatio(armor, type) * 100).NormalizeToInt();
    };
    EXPECT_EQ(percent(ArmorType::iron, AtkType::normal), 100);
    EXPECT_EQ(percent(ArmorType::iron, AtkType::puncture), 50);
    EXPECT_EQ(percent(ArmorType::iron, AtkType::magic), 150);
    EXPECT_EQ(percent(ArmorType::iron, AtkType::thump), 200);
    EXPECT_EQ(percent(ArmorType::iron, AtkType::holy), 0);
    EXPECT_EQ(percent(ArmorType::iron, AtkType::skill), 100);
    EXPECT_EQ(percent(ArmorType::wall, AtkType::holy), 100);  // no row
}

TEST_F(DamageHelperTest, AnAttackMeetsArmourTwice) {
    const FixedNum damage = DamageHelper::CalculateAttackDamage(attacker->characterData(), hitter);
    // The 10 points of armour first come off the attack, 100 - 10 = 90, and then weaken it again
    // as a factor, which leaves about 56.25.
    EXPECT_EQ(damage, 90 * FixedNum::FromRaw(40961));
    EXPECT_EQ(Report(2, "1002").receieveDamage(), 100);
    // This ratio is added to one, so 1 doubles the damage.
    hitter->ChangeDamageExtraRatio(1);
    EXPECT_EQ(DamageHelper::CalculateAttackDamage(attacker->characterData(), hitter), 2 * damage);
    EXPECT_EQ(DamageHelper::CalculateExtraDamage(90, AtkType::normal, hitter), 2 * damage);
    // Skill damage skips the defence factor but keeps the extra ratio: 90 * 2.
    EXPECT_EQ(DamageHelper::CalculateExtraDamage(90, AtkType::skill, hitter), 180);
}

TEST_F(DamageHelperTest, ShieldsAreAllAskedAndPreventNoMoreThanTheDamage) {
    const auto first = std::make_shared<Shield>(hitter, 70, 0), second = std::make_shared<Shield>(hitter, 70, 0);
    hitter->AddBuff(first);
    EXPECT_EQ(DamageHelper::AbsorbDamage(100, AtkType::normal, hitter), 70);
    hitter->AddBuff(second);
    EXPECT_EQ(DamageHelper::AbsorbDamage(100, AtkType::normal, hitter), 100);
    // Nothing is left to prevent, yet both shields are still asked; the counts below include this
    // call.
    EXPECT_EQ(DamageHelper::AbsorbDamage(0, AtkType::normal, hitter), 0);
    EXPECT_EQ(first->asked, 3);
    EXPECT_EQ(second->asked, 2);
}

TEST_F(DamageHelperTest, OnlySkillDamageIsReducedByMagicResistance) {
    hitter->ChangeMagicReduceRate(FixedNum(300, FixedNumRatio::Permill));
    // 0.3 is held as 19660 / 65536, so the result falls just short of 30.
    EXPECT_EQ(DamageHelper::AbsorbDamage(100, AtkType::skill, hitter), 100 * FixedNum::FromRaw(19660));
    EXPECT_EQ(DamageHelper::AbsorbDamage(100, AtkType::normal, hitter), 0);
}

TEST_F(DamageHelperTest, DealsWhatIsLeftReflectsAndSteals) {
    hitter->SetHp(30);
    attacker->SetHp(50);
    attacker->ChangeSuckerRatio(FixedNum(50, FixedNumRatio::Percentage));
    hitter->AddBuff(std::make_shared<Shield>(hitter, 0, 20));
    Hit(50);
    EXPECT_EQ(hitter->hp(), 0);
    EXPECT_TRUE(hitter->stateController()->isNextStateDead());
    // Stealing goes by the 30 hp really lost, not by the 50 dealt: half of that is 15, and the 20
    // sent back come off.
    EXPECT_EQ(attacker->hp(), 50 - 20 + 15);
    EXPECT_EQ(Report(1, "1001").damage(), 30);
    EXPECT_EQ(Report(2, "1002").damage(), 20);
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(1).killCharacterCount(), 1);
    EXPECT_EQ(hitter->attacker(), attacker);
    Hit(50);  // the dying take and reflect nothing
    EXPECT_EQ(attacker->hp(), 45);
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(1).killCharacterCount(), 1);
}

TEST_F(DamageHelperTest, NoDamageLeavesNoTrace) {
    Hit(0);
    Hit(-5);
    EXPECT_FALSE(hitter->characterData().hpChanged());
    EXPECT_FALSE(hitter->beHitted());
    // Unlike the extra ratio, this one is the factor itself: 5 * 2 takes 10 of the 200 hp.
    attacker->ChangeDamageFinalRatio(2);
    Hit(5);
    EXPECT_EQ(hitter->hp(), 190);
    EXPECT_TRUE(attacker->characterData().hpChanged());  // it took the reflected nothing
}

TEST_F(DamageHelperTest, HealsPerTick) {
    const FixedNum fifth(20, FixedNumRatio::Percentage);
    EXPECT_EQ(HealHelper::CalculateHeal(10, fifth), 10 * fifth);
    // 3 percent of 150 is 4.5, cut to 4 before the time is multiplied in.
    EXPECT_EQ(HealHelper::CalculateHealByPercent(3, 150, fifth), 4 * fifth);
    EXPECT_EQ(DamageHelper::CalculateSkillDamagePerSecond(10, fifth, fifth), 10 * fifth * (1 - fifth));
}

}  // namespace ZQ
