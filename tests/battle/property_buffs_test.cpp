/*
 * Puts property buffs on a unit and checks the values they change, the way back when they are
 * removed, and who gets the credit. The tests give buffs through the fixture, whose source belongs
 * to player 2 while the unit belongs to player 1. Recovery and damage over time work in every
 * fourth frame, so the numbers of frames run here decide what has happened by each check.
 */
#include "battle/units/property_buffs.h"

#include "battle/match/battle_report_mgr.h"
#include "test_buffs.h"

namespace ZQ {

struct PropertyBuffsTest : TestBuffs {
    PropertyBuffsTest() { Begin(); }

    // The columns that both kinds have, and what they change.
    static constexpr const char* ALL =
        R"("MoveSpeedPercent":10,"ArmorValue":2,"AttackSpeedPercent":30,"AttackPercent":40,"AttackValue":5,)"
        R"("HpRecoveryValue":6,"HpRecoveryPercent":70,"DodgeRate":80,"HitRate":90)";
    std::vector<FixedNum> Values() const {
        const CharacterData& data = unit->characterData();
        return {data.moveRatio(),  data.def(),      data.atkSpeedRatio(),   data.atk(),
                data.dodgeRatio(), data.hitRatio(), data.magicReduceRatio()};
    }
};

TEST_F(PropertyBuffsTest, ChangeValuesAndTakeTheChangesBack) {
    unit->ChangeAtk(100);
    const auto before = Values();
    const auto percent = [](int value) { return FixedNum(value, FixedNumRatio::Percentage); };
    // In the order of Values(). Ratios that begin at 1 show 1 plus their percentage, dodging
    // begins at 0, and 105 is the attack of 100 plus the flat 5.
    const std::vector<FixedNum> property = {1 + percent(10), 2, 1 + percent(30), 105, percent(80), 1 + percent(90), 0};
    auto aura = property;
    aura.back() = percent(15);

    const auto first = Give<SkillProperty>(ALL);
    EXPECT_EQ(Values(), property);
    first->OnBuffRemove();
    EXPECT_EQ(Values(), before);
    const auto second = Give<SkillAura>(Str(ALL, R"(,"MagicReduceRate":15,"ManaRecoveryValue":20)"));
    EXPECT_EQ(Values(), aura);
    // Makes room for both recoveries before the four frames that work them out.
    unit->CostMP(50);
    unit->SetHp(10);
    Run(4);
    EXPECT_EQ(unit->mpRecoveryFinalVal(), 20);
    EXPECT_EQ(unit->hpRecoveryFinalVal(), 75);  // 6, and 70 % of 100, a little less
    second->OnBuffRemove();
    EXPECT_EQ(Values(), before);
}

TEST_F(PropertyBuffsTest, TwoStrongSlowsLeaveTheUnitFaster) {
    const auto first = Give<SkillProperty>(R"("CanOverlay":1,"MoveSpeedPercent":-60)");
    const auto second = Give<SkillProperty>(R"("CanOverlay":1,"MoveSpeedPercent":-60)");
    // The ratio goes from 1 to 0.4 and then stops at 0 instead of reaching -0.2.
    EXPECT_EQ(unit->speed(), 0);
    first->OnBuffRemove();
    second->OnBuffRemove();
    // Each removal adds its whole 0.6 back to that 0, which makes 1.2.
    EXPECT_EQ((unit->characterData().moveRatio() * 100).CeilToInt(), 120);
}

TEST_F(PropertyBuffsTest, CreditWhatTheyHealAndHurtInEveryFourthFrame) {
    const auto credit = [this](int player) -> PlayerReport& {
        return BattleReportMgr::instance->GetOrCreatePlayerReport(player);
    };
    // Three frames first, so that the next one is a fourth frame and the buff acts right after it
    // was given.
    Run(3);
    Give<SkillProperty>(R"("CanOverlay":1,"HpRecoveryValue":50)");
    Run(1);
    EXPECT_EQ(credit(2).healAll(), 0);  // full of health
    unit->SetHp(1);
    Run(3);
    EXPECT_EQ(credit(2).healAll(), 0);
    Run(1);
    // 50 a second for 4 of 20 frames is 10. Scaling by ten before rounding up forgives a tiny loss
    // of precision but not a wrong tenth.
    EXPECT_EQ((credit(2).healAll() * 10).CeilToInt(), 100);
    Give<SkillProperty>(R"("CanOverlay":1,"HpRecoveryValue":-50)");
    Give<SkillProperty>(R"("CanOverlay":1,"SkillDamagePerSecond":50)");
    Run(4);
    // The healing buff is still on but is not set off against the others: negative recovery and
    // damage are credited with 10 each.
    EXPECT_EQ((credit(2).damageAll() * 10).CeilToInt(), 200);
    EXPECT_EQ(credit(1).recvDamageAll(), credit(2).damageAll());
}

}  // namespace ZQ
