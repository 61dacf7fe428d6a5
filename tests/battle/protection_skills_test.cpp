/*
 * Checks which units a buff skill can reach and which buffs a dispersal takes away. LaysItsBuff
 * puts one kind of skill through three casts: on a living enemy, on a dead unit, and as a death
 * skill of that dead unit on itself. It clears buffs and effects in between, so that it can be
 * called for one kind after another on the same two units.
 */
#include "skill_test.h"

namespace ZQ {

struct ProtectionSkillsTest : SkillTest {
    template <class Record>
    void LaysItsBuff(SkillType type, bool onItsDyingCaster = true) {
        const std::string columns = R"("TargetEffectId":"effect","GroupId":")" + std::string(EnumName(type)) + "\"";
        Hit<Record>(enemy, columns);
        EXPECT_EQ(Buffs(enemy), std::vector{type});
        EXPECT_EQ(Shown(enemy), std::vector<std::string>{"effect"});
        enemy->ClearBuff();
        Shown(enemy).clear();

        Hit<Record>(dead, columns);
        EXPECT_TRUE(Buffs(dead).empty());
        EXPECT_TRUE(Shown(dead).empty());

        // A death skill finds its caster dead already.
        const SkillBase* skill = Skill<Record>(columns + R"(,"TriggerCondition":8,"TriggerParam":[0])");
        // Caster and target are the same dead unit here, which is the one case where a buff may be
        // laid on the dead.
        dead->skillController()->GenerateSkill(skill, nullptr)->DoSkill(dead);
        // The flag is compared with a count: true expects exactly one buff, false expects none.
        EXPECT_EQ(Buffs(dead).size(), onItsDyingCaster) << EnumName(type);
        dead->ClearBuff();
        Shown(dead).clear();
    }
    ProtectionSkillsTest() {
        dead = Unit(1, 5, 30);
        Kill(dead);
        // Drops whatever its death has shown, so that later checks see the effects of the casts
        // alone.
        Shown(dead).clear();
    }
    Character* dead;
};

TEST_F(ProtectionSkillsTest, MostKindsLayTheirBuffOnTheLiving) {
    LaysItsBuff<SkillMagicImmune>(SkillType::SkillMagicImmune);
    LaysItsBuff<SkillImmuneOtherSkill>(SkillType::SkillImmuneOtherSkill);
    LaysItsBuff<SkillParry>(SkillType::SkillParry);
    LaysItsBuff<SkillHPPercent>(SkillType::SkillHPPercent);
    LaysItsBuff<SkillDamagePerSecond>(SkillType::SkillDamagePerSecond);
    LaysItsBuff<SkillDot>(SkillType::SkillDot);
    LaysItsBuff<SkillPromoteRate>(SkillType::SkillPromoteRate);
    LaysItsBuff<SkillProperty>(SkillType::SkillProperty);
    LaysItsBuff<SkillTerminal>(SkillType::SkillTerminal);
    LaysItsBuff<SkillCharmControll>(SkillType::SkillCharmControll);
    // Stun is the exception and does not stick to a dying caster either.
    LaysItsBuff<SkillStun>(SkillType::SkillStun, false);
}

TEST_F(ProtectionSkillsTest, ADispersalTakesAllBuffsOfOneSort) {
    Hit<SkillStun>(enemy, R"("BuffEffectType":2,"diperseable":2)");
    Hit<SkillParry>(enemy, R"("GroupId":"p","BuffEffectType":2,"diperseable":1)");
    Hit<SkillProperty>(enemy, R"("GroupId":"x","BuffEffectType":1,"diperseable":2)");
    Hit<SkillTerminal>(enemy, R"("GroupId":"t")");
    Hit<SkillDisperseBuff>(enemy, R"("DisperseType":2)");
    // Just the stun goes, as it matches in sort 2 and has "diperseable" at 2. The parry is of the
    // same sort but has 1 there, and the property buff is of sort 1.
    EXPECT_EQ(Buffs(enemy), (std::vector{SkillType::SkillParry, SkillType::SkillProperty, SkillType::SkillTerminal}));
    Hit<SkillDisperseBuff>(enemy, R"("DisperseType":1)");
    // Now the property buff goes as well. The terminal buff names no sort and outlasts both
    // dispersals.
    EXPECT_EQ(Buffs(enemy), (std::vector{SkillType::SkillParry, SkillType::SkillTerminal}));
}

}  // namespace ZQ
