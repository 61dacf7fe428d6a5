/*
 * Aims a laser along the caster's forward direction at units placed around the edges of its
 * rectangle. It is updated by hand to time the burns, then cast through the controller to see when
 * it ends.
 */
#include "battle/units/skill_state.h"
#include "skill_test.h"

namespace ZQ {

struct LaserSkillTest : SkillTest {
    const std::string columns = R"("DamageDistance":5,"DamageWidth":2,"DamagePerSecond":100,"DamageType":"normal",)"
                                R"("BuffContinueTime":1000,"BulletId":"1","SkillActionTime":500)";
};

TEST_F(LaserSkillTest, BurnsWhatStandsInItsRectangle) {
    const std::tuple<int, int, bool> cells[] = {
        {5, 19, true},   // 4.5 ahead; the enemy stands at 5
        {5, 9, false},   // behind
        {6, 15, true},   // half a unit to the side
        {7, 15, false},  // one: the half width
    };
    std::vector<Character*> units;
    for (const auto& [row, column, burns] : cells) units.push_back(Dummy(2, row, column));
    // The rectangle lies along this direction, so it is set before the cast.
    caster->forward = FixedVector3::right;
    const auto laser = Cast(Skill<SkillLaser>(columns));
    for (int update = 1; update <= 8; ++update) {
        laser->Update();
        // 100 a second over four updates of 50 ms makes 20 for one burn.
        EXPECT_EQ(units[0]->hp(), update < 5 ? 100 : 80) << update;
    }
    for (std::size_t i = 0; i < units.size(); ++i) {
        EXPECT_EQ(units[i]->hp(), std::get<2>(cells[i]) ? 80 : 100) << i;
        EXPECT_EQ(units[i]->currentBuff.size(), std::get<2>(cells[i])) << i;
    }
    // Standing at exactly 5, it is out of reach: the distance is exclusive, as is the half width.
    EXPECT_EQ(enemy->hp(), 600);
    EXPECT_FALSE(units[0]->beHitted());
}

// 11 updates: it burns on the 5th and the 9th.
TEST_F(LaserSkillTest, LastsAsLongAsTheCast) {
    Character* near = Dummy(2, 5, 15);
    caster->forward = FixedVector3::right;
    caster->skillController()->DoSkillWithAnim(Cast(Skill<SkillLaser>(columns + R"(,"IsTriggerOntHit":1)")));
    // Runs well past the 500 ms of the cast, so a burn after its end would bring the hp below 60.
    Run(20);
    EXPECT_EQ(near->hp(), 60);
    EXPECT_TRUE(near->beHitted());
}

}  // namespace ZQ
