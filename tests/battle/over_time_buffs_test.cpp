/*
 * Gives a unit buffs that act again and again while they last, and checks in which frames they do
 * so. Damage is read from the unit's health. Casts are read from the view, which notes the frame
 * and the first effect of each cast, so every laser in the table has an effect name of its own.
 * With frames of 50 ms, a second is 20 frames.
 */
#include "battle/units/over_time_buffs.h"

#include "battle/skills/skill_controller.h"
#include "test_buffs.h"

namespace ZQ {

struct OverTimeBuffsTest : TestBuffs {
    // Sees whom the buffs let cast, by the effects of their casts.
    struct View : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        int BeginEffects(const List<std::string>& ids) override {
            casts.emplace_back(LockStepEngine::curFrame(), ids[0]);
            return 0;
        }
        std::vector<std::pair<int, std::string>> casts;
    } looks;
    using Casts = std::vector<std::pair<int, std::string>>;

    OverTimeBuffsTest() {
        view = &looks;
        SkillLaser::table.Read(
            R"([{"Id":"SkillLaser_1001","SkillType":"SkillLaser","TargetSelectLogic":1,"SpellEffect_id":["low"]},
                {"Id":"SkillLaser_1002","SkillType":"SkillLaser","TargetSelectLogic":2,"SpellEffect_id":["high"]}])");
        Begin();
    }
};

TEST_F(OverTimeBuffsTest, HurtOnceASecondWithTheStrengthThatTheSourceHad) {
    const std::string columns = R"("DamageValue":10,"DamageType":"skill","ContinueTime":2000,"CanOverlay":1)";
    const auto healthAfter = [this](int frames) {
        Run(frames);
        return unit->hp().NormalizeToInt();
    };
    Give<SkillDamagePerSecond>(columns);
    EXPECT_EQ(healthAfter(19), 100);
    // Raised after the first buff was given, so that one keeps hurting for 10 while the second
    // hurts for 20. The second starts 19 frames later, which gives 90 at frame 20, 70 at 39, 60 at
    // 40 and finally 40 at 59.
    source->ChangeDamageFinalRatio(2);
    Give<SkillDamagePerSecond>(columns);  // counts its own seconds
    // The death of the source neither ends its buffs nor weakens them.
    source->Dead();
    EXPECT_EQ(healthAfter(1), 90);
    EXPECT_EQ(healthAfter(18), 90);
    EXPECT_EQ(healthAfter(1), 70);
    EXPECT_EQ(healthAfter(1), 60);
    EXPECT_EQ(healthAfter(100), 40);
    EXPECT_TRUE(unit->currentBuff.empty());
}

TEST_F(OverTimeBuffsTest, CastAtOnceAndThenAtAnInterval) {
    const int start = LockStepEngine::curFrame();
    Give<SkillDot>(R"("CallSkill":"SkillLaser_1001","IntervalTime":500,"ContinueTime":1000)");
    Run(50);
    // The frame of the first cast counts as part of the interval, hence 9 and 19 instead of 10 and
    // 20. The next would be 29, after the buff's 20 frames.
    EXPECT_EQ(looks.casts, (Casts{{start, "low"}, {start + 9, "low"}, {start + 19, "low"}}));
    looks.casts.clear();
    // An interval shorter than a frame leaves the buff with its first cast instead of one in every
    // frame.
    Give<SkillDot>(R"("CallSkill":"SkillLaser_1001","IntervalTime":49)");
    Run(50);
    EXPECT_EQ(looks.casts.size(), 1u);
}

TEST_F(OverTimeBuffsTest, CastWhenTheHealthCrossesALine) {
    Give<SkillHPPercent>(
        R"("CriticalHpPercent":50,"LowerBuffSkillID":["SkillLaser_1001"],"HigherBuffSkillID":["SkillLaser_1002"])");
    const int start = LockStepEngine::curFrame();
    for (const int hp : {80, 60, 40, 30, 50}) {
        unit->SetHp(hp);
        Run(1);
    }
    // The first look at the health always casts, here for 80. After that a cast needs a change of
    // side: 60 and 30 bring none, 40 is below the line, and exactly 50 counts as above it.
    EXPECT_EQ(looks.casts, (Casts{{start, "high"}, {start + 2, "low"}, {start + 4, "high"}}));
}

TEST_F(OverTimeBuffsTest, RaiseTheChanceOfASkillMeanwhile) {
    SkillHeal::table.Read(
        R"([{"Id":"SkillHeal_1001","SkillType":"SkillHeal","TriggerCondition":4,"TriggerParam":[0]}])");
    // Replaces the fixture's unit with one that has the skill, and Give then works on this one.
    unit = Unit(1, 5, 14, MakeCard("1002", R"("HpFull":100,"SkillId":"SkillHeal_1001")"));
    const auto offered = [this] { return unit->skillController()->OnHit() != nullptr; };
    EXPECT_FALSE(offered());
    // The skill's own chance is 0, so adding 100 percent makes it certain, and removing the buff
    // makes it impossible again.
    const auto buff = Give<SkillPromoteRate>(R"("ExtralSkillID":"SkillHeal_1001","PromoteRate":100)");
    EXPECT_TRUE(offered());
    buff->OnBuffRemove();
    EXPECT_FALSE(offered());
}

}  // namespace ZQ
