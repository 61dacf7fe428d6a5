/*
 * Checks stuns and the skill that silences, in both their damage and the state they leave behind.
 * Damage shows at once, while a new state is given two frames to take hold.
 */
#include "skill_test.h"

namespace ZQ {

struct StunSkillsTest : SkillTest {};

TEST_F(StunSkillsTest, AStunHitsAndStunsUnlessItsCategoryIsCovered) {
    // Covers the stun categories 2 and 3 but not 1.
    Hit<SkillImmuneOtherSkill>(enemy, R"("ImmuneSkilltype":["SkillStun"],"ImmuneSkillparams":["2|3"])");
    const std::string columns = R"("DamageValue":100,"DamageType":"puncture","AttackPercent":20,"Stuntype":)";
    Witness witness(enemy);
    // 100 puncture halved by the armour and 20 percent of the attack make 70. The immunity holds
    // off the stun, not the damage.
    EXPECT_EQ(Loss<SkillStun>(columns + "3"), 70);
    EXPECT_EQ(witness.asked, (std::vector{std::pair(50, AtkType::puncture), std::pair(20, AtkType::normal)}));
    EXPECT_TRUE(enemy->beHitted());
    Run(2);
    EXPECT_NE(State(enemy), StateType::Stun);
    EXPECT_EQ(Loss<SkillStun>(columns + "1"), 70);
    Run(2);
    EXPECT_EQ(State(enemy), StateType::Stun);
}

TEST_F(StunSkillsTest, ItsCastEndsWithAnEffectOnTheCaster) {
    const auto cast = Cast(Skill<SkillStun>(R"("CastFinishedEffect":"done")"));
    cast->FireBullet(enemy);
    // The effect also shows without a target.
    cast->FireBullet(nullptr);
    EXPECT_EQ(Shown(caster), (std::vector<std::string>{"done", "done"}));
}

TEST_F(StunSkillsTest, ATerminalSkillAttacksAndSilences) {
    EXPECT_EQ(Loss<SkillTerminal>(R"("LastTime":1000)"), 100);
    EXPECT_TRUE(enemy->isTerminaled());
    // 1000 milliseconds are 20 frames, and one more sees the end.
    Run(21);
    EXPECT_FALSE(enemy->isTerminaled());
}

}  // namespace ZQ
