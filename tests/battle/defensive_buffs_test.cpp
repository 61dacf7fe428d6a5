/*
 * Puts parries, reflections and immunities on a unit and asks it directly what it absorbs, sends
 * back or resists. Besides the amounts, the tests count random draws, since each draw moves the
 * sequence on for whatever draws next.
 */
#include "battle/units/defensive_buffs.h"

#include "test_buffs.h"

namespace ZQ {

struct DefensiveBuffsTest : TestBuffs {
    DefensiveBuffsTest() { Begin(); }
    // What a unit with such a parry takes off each of these hits.
    std::vector<int> Parried(const std::string& columns, const std::vector<int>& hits, AtkType type = AtkType::normal) {
        // The columns come last, so a key given twice takes the later value, as with
        // ParryProbability 0 below.
        const auto buff = Give<SkillParry>(R"("ParryProbability":100,"DamageType":["normal"],)" + columns);
        std::vector<int> absorbed;
        for (const int hit : hits) absorbed.push_back(unit->DamageAbsorb(hit, type).NormalizeToInt());
        // A worn parry has left the unit by itself; one that is left over is removed here, so that
        // it does not add to the next call.
        worn = !Has(buff);
        if (!worn) buff->OnBuffRemove();
        return absorbed;
    }
    bool worn = false;
};

TEST_F(DefensiveBuffsTest, AParryTakesItsShareUntilItIsWorn) {
    const std::string half = R"("ParryValue":10,"ParryPercent":50)";
    // 40 gives 10 + 20 = 30; 15 would give 17.5 and is cut to the hit itself; a negative hit comes
    // back unchanged.
    EXPECT_EQ(Parried(half, {40, 15, -4}), (std::vector{30, 15, -4}));
    EXPECT_FALSE(worn);
    EXPECT_EQ(Parried(half, {40}, AtkType::magic), std::vector{0});
    EXPECT_EQ(Parried(R"("ParryValue":20,"MaxAbsorbDamage":50)", {30, 30, 30, 30}), (std::vector{20, 20, 10, 0}));
    EXPECT_TRUE(worn);
    // Using up the limit exactly ends the parry at once, without a further hit.
    EXPECT_EQ(Parried(R"("ParryValue":20,"MaxAbsorbDamage":40)", {30, 30}), (std::vector{20, 20}));
    EXPECT_TRUE(worn);
    EXPECT_EQ(Parried(R"("ParryProbability":0,"ParryValue":20)", {30}), std::vector{0});
    unit->SetHp(50);
    // When turned into hp the whole hit is taken and the limit of 1 does not count: 50 + 30 = 80.
    EXPECT_EQ(Parried(R"("convertDamageToHp":1,"MaxAbsorbDamage":1)", {30}), std::vector{30});
    EXPECT_EQ(unit->hp(), 80);
    EXPECT_FALSE(worn);
}

TEST_F(DefensiveBuffsTest, AReflectionNeedsALivingAttackerOfItsType) {
    const auto sentBack = [this](const std::string& columns) {
        const auto buff = Give<SkillReverse>(R"("ReverseMultiple":30,"TriggerParam":[100])" + columns);
        const FixedNum back = unit->DamageReverse(200, source);
        buff->OnBuffRemove();
        return back;
    };
    EXPECT_EQ(sentBack(""), 60);
    // The draw is made before the attacker's type is compared, whereas a dead attacker below costs
    // no draw.
    EXPECT_EQ(Draws([&] { EXPECT_EQ(sentBack(R"(,"TargetType":["knight"])"), 0); }), 1);
    EXPECT_EQ(sentBack(R"(,"TriggerParam":[0])"), 0);
    source->Dead();
    Run(2);
    EXPECT_EQ(Draws([&] { EXPECT_EQ(sentBack(""), 0); }), 0);
}

TEST_F(DefensiveBuffsTest, AParryDrawsForHitsOfOtherTypesToo) {
    EXPECT_EQ(Draws([&] { Parried(R"("ParryValue":10)", {40, 0}, AtkType::magic); }), 2);
}

TEST_F(DefensiveBuffsTest, TheFirstEndOfAMagicImmunityEndsThemAll) {
    const auto first = Give<SkillMagicImmune>("", 1);
    Give<SkillMagicImmune>("", 2);
    EXPECT_TRUE(unit->skillMagicImmune());
    // The immunity is a flag, not a count: it falls although the second buff is still there.
    first->OnBuffRemove();
    EXPECT_FALSE(unit->skillMagicImmune());
}

TEST_F(DefensiveBuffsTest, AnImmunityNamesTheStunsThatItCovers) {
    // Types and parameters pair by position: 2 belongs to SkillCrit and 1|13 to the third entry,
    // while the fourth has no partner and covers nothing.
    const auto buff = Give<SkillImmuneOtherSkill>(
        R"("ImmuneSkilltype":["SkillStun","SkillCrit","SkillStun","SkillStun"],"ImmuneSkillparams":["","2","1|13"])");
    SkillStun stun;
    stun.SkillType = "SkillStun";
    for (const int type : {0, 1, 2, 3, 13}) {
        stun.Stuntype = type;
        EXPECT_EQ(static_cast<const SkillImmuneOtherSkillBuff&>(*buff).CheckCanImmuneStunBuff(stun),
                  type == 1 || type == 13);
    }
}

}  // namespace ZQ
