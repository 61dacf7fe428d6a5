/*
 * Checks skills that reach more units than the one they hit: splashes and bounces. The enemy
 * starts with 600 hit points, and Row puts weaker units of its own side next to it. The expected
 * numbers come from the caster's attack of 100 and the armour table, which halves puncture and
 * doubles magic.
 */
#include "skill_test.h"

namespace ZQ {

struct SplashSkillsTest : SkillTest {
    // Units of player 2 beside the enemy, half a unit apart, with 100 hit points.
    std::vector<Character*> Row(int count) {
        std::vector<Character*> row;
        for (int i = 1; i <= count; ++i) row.push_back(Dummy(2, 5, 20 + i));
        return row;
    }
    static std::vector<int> Hp(const std::vector<Character*>& units) {
        std::vector<int> hp;
        for (const Character* unit : units) hp.push_back(Rounded(unit->hp()));
        return hp;
    }
};

TEST_F(SplashSkillsTest, ASplashSparesTheFarAndTheInvincible) {
    const auto row = Row(5);
    row[1]->SetInvincible(true);
    row[2]->SetSkillMagicImmune(true);
    const std::string columns =
        R"("SputterRange":2,"DamageValue":20,"DamageType":"puncture","AttackDamagePercent":25,"MaxEnemyCount":)";
    // The unit hit takes the attack of 100 and half of the 20 puncture damage, 110 in all.
    EXPECT_EQ(Loss<SkillSputter>(columns + "9"), 110);
    // Neighbours take 10 puncture and 25 percent of the attack, 35 together. Immunity to magic
    // does not help the third one, while the invincible second one keeps its 100.
    EXPECT_EQ(Hp(row), (std::vector{65, 100, 65, 100, 100}));  // two units off is too far
    Loss<SkillSputter>(columns + "1");
    const auto hp = Hp(row);
    // Only one of the two that stand at 65 loses another 35, which leaves 65 + 30. The sum holds
    // for either of them.
    EXPECT_EQ(hp[0] + hp[2], 95);
}

TEST_F(SplashSkillsTest, ShieldsAreAskedTwiceForTheAttackOnTheUnitHit) {
    Character* other = Row(1)[0];
    Witness first(enemy), second(other);
    Hit<SkillSputter>(enemy, R"("SputterRange":2,"MaxEnemyCount":1,"DamageValue":20,"DamageType":"magic")");
    // The 20 magic damage counts double. The unit hit is asked about the attack of 100 first, and
    // then about the total of 140 as magic. The neighbour is asked about 40, and about an attack
    // share of 0, since the skill names no percentage.
    EXPECT_EQ(first.asked, (std::vector{std::pair(100, AtkType::normal), std::pair(140, AtkType::magic)}));
    EXPECT_EQ(second.asked, (std::vector{std::pair(40, AtkType::magic), std::pair(0, AtkType::normal)}));
}

TEST_F(SplashSkillsTest, ABounceJumpsOnAndWeakens) {
    const std::string columns = R"("BulletId":"1","EjectorRange":600,"DamageDamping":50,"LightningEffect":"l",)";
    Hit<SkillEjector>(enemy, columns + R"("EjectorTimes":0,"DamageValue":10,"DamageType":"normal")");
    Run(10);
    EXPECT_EQ(enemy->hp(), 490);

    Character* other = Row(1)[0];
    enemy->SetHp(1000);
    Hit<SkillEjector>(enemy, columns + R"("EjectorTimes":3,"DamageValue":10,"DamageType":"normal")");
    // Only the attack is halved with each jump, the 10 stay whole: 10 + 100, 10 + 50, 10 + 25, 10
    // + 12.5.
    Run(20);  // back and forth: 110, 60, 35, 22.5
    EXPECT_EQ(enemy->hp(), 1000 - 110 - 35);
    // Ten times the value keeps the half point from being rounded away: 100 - 60 - 22.5 leaves
    // 17.5, so 175.
    EXPECT_EQ(Rounded(other->hp() * 10), 1000 - 600 - 225);
    // One bolt for each of the two casts. The three jumps start at the enemy, the other unit and
    // the enemy again.
    EXPECT_EQ(Shown(caster), (std::vector<std::string>{"l>", "l>"}));
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>{"l>", "l>"}));
    EXPECT_EQ(Shown(other), (std::vector<std::string>{"l>"}));
}

TEST_F(SplashSkillsTest, AHealingBounceLooksForTheHurt) {
    const auto row = Row(2);
    row[1]->SetHp(10);
    Hit<SkillEjector>(enemy,
                      R"("BulletId":"1","EjectorRange":2000,"DamageDamping":50,"EjectorTimes":1,"HealValue":40)");
    Run(10);
    EXPECT_EQ(enemy->hp(), 640);
    // The nearer unit has full health and is passed over. The second gets half of 40, so 10
    // becomes 30.
    EXPECT_EQ(Hp(row), (std::vector{100, 30}));
}

}  // namespace ZQ
