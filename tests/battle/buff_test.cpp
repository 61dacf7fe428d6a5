/*
 * Checks how long a buff stays on a unit and which buffs displace, restore or refuse one another.
 * Give() puts a skill's buff on the unit and returns it, Run() lets frames pass, and Has() tells
 * whether the unit still holds it. The number given with a skill sets it apart from others, since
 * the same skill again would only restore the buff that is there.
 */
#include "battle/units/buff.h"

#include "battle/skills/skill_type.h"
#include "test_buffs.h"

namespace ZQ {

// What all buffs have in common, and which of them a unit keeps.
struct BuffTest : TestBuffs {
    struct View : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        // The tokens count up from 1, so the list of ended ones shows which buff was taken down
        // and in what order.
        int BuffBegan(const SDBuff&) override { return ++began; }
        void BuffEnded(const SDBuff&, int token) override { ended.push_back(token); }
        int began = 0;
        std::vector<int> ended;
    } looks;

    BuffTest() {
        view = &looks;
        SDBuff::table.Read(R"([{"Id":"aura"}])");
        Begin();
    }
};

TEST_F(BuffTest, LastsItsFramesOrItsAttacks) {
    for (const int frames : {0, 20}) {
        // The 49 ms beyond whole frames are dropped: 1049 ms give 20 frames, and the buff goes in
        // the 21st. With 49 ms it goes in the first.
        const auto buff = Give<SkillProperty>(Str(R"("AddBuffId":"aura","ContinueTime":)", frames * 50 + 49));
        Run(frames);
        EXPECT_TRUE(Has(buff));
        Run(1);
        EXPECT_FALSE(Has(buff));
    }
    EXPECT_EQ(looks.ended, (std::vector{1, 2}));

    const auto twice = Give<SkillProperty>(R"("ContinueAttackTimes":2)"),
               always = Give<SkillProperty>(R"("ContinueAttackTimes":-1)", 2);
    // Without a time, frames do not wear a buff down; only attacks count, and -1 lets it outlast
    // these as well.
    Run(100);
    unit->UpdateBuffAfterAtk();
    EXPECT_TRUE(Has(twice));
    unit->UpdateBuffAfterAtk();
    EXPECT_FALSE(Has(twice));
    EXPECT_TRUE(Has(always));
}

TEST_F(BuffTest, LastsAsLongAsItsConditionHolds) {
    const auto few = Give<SkillProperty>(R"("TriggerCondition":5,"TriggerParam":[30])", 1);
    const auto many = Give<SkillProperty>(R"("TriggerCondition":12,"TriggerParam":[80])", 2);
    unit->onHpLessThanSkill = few->skillBase();
    unit->onHpMoreThanSkill = many->skillBase();
    // 29 is less than 30, so few holds, but not more than 80, so many ends and clears the unit's
    // pointer to its skill.
    unit->SetHp(29);
    Run(2);  // when one ends, the next one waits for the next frame
    EXPECT_TRUE(Has(few));
    EXPECT_FALSE(Has(many));
    EXPECT_FALSE(unit->onHpMoreThanSkill);
    // The limit itself no longer counts as less, so this ends the other buff.
    unit->SetHp(30);
    Run(1);
    EXPECT_FALSE(Has(few));
    EXPECT_FALSE(unit->onHpLessThanSkill);
}

TEST_F(BuffTest, TheSameSkillAgainOnlyRestoresItsTime) {
    const auto first = Give<SkillProperty>(R"("AddBuffId":"aura","ContinueTime":1000)");
    Run(15);
    const auto second = Give<SkillProperty>(R"("AddBuffId":"aura","ContinueTime":9000)");
    EXPECT_FALSE(Has(second));
    EXPECT_EQ(looks.began, 1);
    // 1000 ms are 20 frames. Counted from the renewal in frame 15 they end here; the 9000 ms of
    // the second skill are not taken over.
    Run(20);
    EXPECT_TRUE(Has(first));
    Run(1);
    EXPECT_FALSE(Has(first));

    Give<SkillStun>(R"("StunTime":1000)", 1);
    Give<SkillStun>(R"("StunTime":1000)", 2);  // any stun restores any other
    EXPECT_EQ(unit->currentBuff.size(), 1u);

    // The stun is still there, so the copies bring the size to 2 and then to 3.
    for (int copies = 2; copies < 4; ++copies) {
        Give<SkillProperty>(R"("CanOverlay":1)", 3);
        EXPECT_EQ(unit->currentBuff.size(), copies);
    }
}

TEST_F(BuffTest, OfAGroupTheLargerPriorityStays) {
    int number = 0;
    for (const char* group : {R"("a")", R"("")", "null"}) {  // no group is a group too
        const auto give = [&](int priority) {
            return Give<SkillProperty>(Str(R"("GroupId":)", group, R"(,"Priority":)", priority), ++number);
        };
        // 5 displaces 3, 4 is refused by 5, and an equal 5 displaces the one before it.
        const auto low = give(3), high = give(5), lower = give(4), equal = give(5);
        for (const auto& buff : {low, high, lower, equal}) EXPECT_EQ(Has(buff), buff == equal);
    }
    EXPECT_EQ(unit->currentBuff.size(), 3u);
}

TEST_F(BuffTest, ADispersalTakesAllOfItsSort) {
    const auto make = [this](int number, int type, int diperseable) {
        return Give<SkillProperty>(Str(R"("BuffEffectType":)", type, R"(,"diperseable":)", diperseable), number);
    };
    make(1, 2, 2);
    make(2, 2, 2);
    const auto good = make(3, 1, 2), lasting = make(4, 2, 1);
    make(5, 2, 2);
    // Takes the buffs of type 2 whose diperseable is 2. Two of them are neighbours and one is
    // last, so removing while walking the list must not skip any.
    unit->DisperseBuff(2);
    EXPECT_EQ(unit->currentBuff, (BattleList<std::shared_ptr<Buff>>{good, lasting}));
}

TEST_F(BuffTest, OnlyKindsWithABuffMakeOne) {
    EXPECT_FALSE(Give<SkillHeal>(""));
    EXPECT_EQ(lines.size(), 1u);
    EXPECT_TRUE(unit->currentBuff.empty());
}

TEST_F(BuffTest, NothingIsShownOnABody) {
    unit->Dead();
    // Death is at first only the next state; this frame makes it the current one.
    Run(1);
    Give<SkillProperty>(R"("AddBuffId":"aura")");
    EXPECT_EQ(looks.began, 0);
}

}  // namespace ZQ
