/*
 * Checks that a property skill hurts with every cast while its buff does not pile up, and that a
 * two-sided skill casts on its caster as well as on its target.
 */
#include "skill_test.h"

namespace ZQ {

struct PropertySkillsTest : SkillTest {};

TEST_F(PropertySkillsTest, EachCastHitsButTheBuffIsOnlyRefreshed) {
    for (int cast = 0; cast < 2; ++cast)
        EXPECT_EQ(Loss<SkillProperty>(R"("AdditionAttackPercent":50,"ArmorValue":0,"AttackValue":5)"), 50);
    // Two buffs side by side would have added 10.
    EXPECT_EQ(enemy->atk(), 105);
}

TEST_F(PropertySkillsTest, ATwoSidedSkillCastsOnBoth) {
    const auto heal = [](const char* number) {
        // The number is also the effect's name, so what a unit shows tells which heal reached it.
        return Str(R"({"Id":"SkillHeal_)", number, R"(","SkillType":"SkillHeal","TargetSelectLogic":2,"BulletId":"1",)",
                   R"("TargetEffectId":")", number, "\"}");
    };
    SkillHeal::table.Read("[" + heal("1001") + "," + heal("1002") + "]");
    Hit<SkillBothWay>(enemy, R"("TargetSelfSkills":["SkillHeal_1001"],"TargetEnemySkills":["SkillHeal_1002"],)"
                             R"("TargetEffectId":"both")");
    // The heals travel as bullets and need time to arrive.
    Run(10);
    EXPECT_EQ(Shown(caster), std::vector<std::string>{"1001"});
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>{"both", "1002"}));
}

}  // namespace ZQ
