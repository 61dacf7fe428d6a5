/*
 * Fires skills that turn one shot into several hits and reads the outcome from the health that is
 * lost. The tests call FireBullet on a cast directly and then run enough frames for the bullets to
 * land. The first covers a delayed second bullet, the others how a split shot picks whom it hurts.
 */
#include "skill_test.h"

namespace ZQ {

struct MultiShotSkillsTest : SkillTest {};

TEST_F(MultiShotSkillsTest, ASecondBulletFollowsWhileTheCasterLives) {
    const SkillBase* skill =
        Skill<SkillMultiAttack>(R"("BulletId":"1","ExtralBulletID":"1","ExtralBulletTime":500,"TargetEffectId":"hit")");
    for (const bool dies : {false, true}) {
        enemy->SetHp(600);
        Cast(skill)->FireBullet(enemy);
        Run(9);
        EXPECT_EQ(enemy->hp(), 500);
        // The second bullet is due 500 ms, or 10 frames, after the first. A caster killed in
        // between does not fire it, so health goes 600, 500, 400 in the first pass and stays at
        // 500 in the second.
        if (dies) Kill(caster);
        Run(10);
        EXPECT_EQ(enemy->hp(), dies ? 500 : 400);
    }
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>(3, "hit")));
}

TEST_F(MultiShotSkillsTest, ASplitShotGoesForTheNearestToTheCaster) {
    std::vector<Character*> near;  // from far to near: 4, 3.5, 3 units from the caster
    for (const int column : {18, 17, 16}) near.push_back(Dummy(2, 5, column));
    const auto shoot = [&](const char* count) {
        for (Character* unit : near) unit->SetHp(100);
        enemy->SetHp(600);
        Cast(Skill<SkillDivide>(Str(R"("BulletId":"1","DivideRange":2500,"ExtraDamage":20,"DamageType":"puncture",)",
                                    R"("LightningEffect":"l","MaxEnemyCount":)", count)))
            ->FireBullet(enemy);
        Run(10);
        std::vector<int> lost;
        for (const Character* unit : near) lost.push_back(Rounded(100 - unit->hp()));
        lost.push_back(Rounded(600 - enemy->hp()));
        return lost;
    };
    // Losses are listed for near[0], near[1], near[2] and the enemy. With a count of 2 the units 3
    // and 3.5 away are hurt, while the enemy that was shot at goes free because it is 5 away.
    EXPECT_EQ(shoot("2"), (std::vector{0, 10, 10, 0}));
    EXPECT_EQ(Shown(caster).size(), 2);
    EXPECT_EQ(shoot("9"), (std::vector{10, 10, 10, 10}));
    near[2]->SetSkillMagicImmune(true);
    EXPECT_EQ(shoot("2"), (std::vector{0, 10, 0, 0}));  // nobody takes its place
}

// The squares of their distances to the caster are 17, 16.25 and 16.
TEST_F(MultiShotSkillsTest, AlmostEqualDistancesKeepTheOrderOfMaking) {
    std::vector<Character*> units;
    for (const int row : {7, 6, 5}) units.push_back(Dummy(2, row, 18));
    const std::string columns = R"("BulletId":"1","DivideRange":1800,"ExtraDamage":20,"DamageType":"normal",)";
    Cast(Skill<SkillDivide>(columns + R"("MaxEnemyCount":1)"))->FireBullet(units[2]);
    Run(10);
    // Differences this small do not count, so the unit made first is hit although it is the
    // farthest.
    EXPECT_EQ(units[0]->hp(), 80);
}

}  // namespace ZQ
