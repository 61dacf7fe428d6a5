/*
 * Casts auras from the enemy `source` and reads from the armour of `unit` when their buffs come
 * and go. Each aura gives its own number as armour, so a sum tells which of them hold. Buffs
 * change while frames run, so a test moves or alters a unit first, runs at least one frame and
 * then reads.
 */
#include "battle/skills/skill_aura.h"

#include "battle/skills/skill_controller.h"
#include "test_buffs.h"

namespace ZQ {

struct SkillAuraTest : TestBuffs {
    SkillAuraTest() {
        // Both units have to stay where they are put, since the tests count on exact distances.
        Begin();
        source->ChangeMoveSpeed(-1);
        unit->ChangeMoveSpeed(-1);
    }
    // An aura around the enemy that reaches this unit, but for what the columns say.
    const SkillAura& Cast(const std::string& columns, int number = 1) {
        const std::string id = Str("SkillAura_", 1000 + number);
        // The given columns come last and may repeat a key such as InfluenceRange; the tests rely
        // on the later value.
        SkillAura::table.Read(
            Str(R"([{"Id":")", id,
                R"(","SkillType":"SkillAura","GroupId":"a","Target":2,"InfluenceRange":11,"ArmorValue":)", number, ",",
                columns, "}]"));
        const SkillAura& aura = *SkillAura::GetElement(id);
        source->skillAuraController()->GenerateAura(aura);
        return aura;
    }
    // By the armour that it gives.
    int Armour(int afterFrames = 1) {
        Run(afterFrames);
        return unit->def().NormalizeToInt();
    }
};

TEST_F(SkillAuraTest, ReachesSomeAndLeavesThemWhenTheyGo) {
    Cast(R"("InfluenceRange":10)");
    EXPECT_EQ(Armour(), 0);  // exactly at its border
    source->SetPos(AStarUtil::GetAStarNode(5, 29));
    EXPECT_EQ(Armour(), 1);
    // A second frame in reach must not add the armour again.
    EXPECT_EQ(Armour(), 1);
    EXPECT_EQ(source->def(), 0);
    unit->SetSkillMagicImmune(true);
    EXPECT_EQ(Armour(), 0);
    unit->SetSkillMagicImmune(false);
    EXPECT_EQ(Armour(), 1);
    source->Dead();
    EXPECT_EQ(Armour(2), 0);
}

TEST_F(SkillAuraTest, ActsOnItsSides) {
    struct {
        // Target 1 means the caster's side, 2 the other side, 3 both; 0 and 4 reach nobody.
        int target, unit, source;
    } const cases[] = {{0, 0, 0}, {1, 0, 1}, {2, 1, 0}, {3, 1, 1}, {4, 0, 0}};
    for (const auto& test : cases) {
        Cast(Str(R"("ContinueTime":100,"Target":)", test.target));
        EXPECT_EQ(Armour(), test.unit);
        EXPECT_EQ(source->def(), test.source);
        // The 100 ms are 2 frames, so five more frames clear this aura away before the next case.
        EXPECT_EQ(Armour(5), 0);
    }
}

TEST_F(SkillAuraTest, EndsAfterItsTime) {
    const int cast = LockStepEngine::curFrame();
    Cast(R"("ContinueTime":1000)");
    // 1000 ms are 20 frames of 50 ms; the buff is still there after 21 frames and gone after 22.
    EXPECT_EQ(Armour(21), 1);  // until frame cast + 20
    EXPECT_EQ(LiveAuras::instance->entities.size(), 1u);
    EXPECT_EQ(Armour(), 0);
    EXPECT_EQ(LockStepEngine::curFrame(), cast + 22);
    EXPECT_TRUE(LiveAuras::instance->entities.empty());
}

TEST_F(SkillAuraTest, OfAGroupTheSmallestPriorityHolds) {
    Cast(R"("Priority":2)", 1);
    Cast(R"("Priority":2)", 2);
    // With equal priority the earlier cast holds.
    EXPECT_EQ(Armour(), 1);
    Cast(R"("Priority":1,"ContinueTime":100)", 4);
    EXPECT_EQ(Armour(), 4);
    Cast(R"("Priority":3,"GroupId":"b")", 8);
    Cast(R"("Priority":0,"InfluenceRange":1)", 16);
    // 4 from group a and 8 from group b. The aura worth 16 has the smallest priority but does not
    // reach the unit, so it must not displace the 4.
    EXPECT_EQ(Armour(), 12);
    // The aura worth 4 has run out and the first one holds again: 1 + 8.
    EXPECT_EQ(Armour(5), 9);
}

TEST_F(SkillAuraTest, MayGiveTheBuffOfAnotherSkill) {
    SkillProperty::table.Read(
        R"([{"Id":"SkillProperty_1001","SkillType":"SkillProperty","ArmorValue":7,"ContinueTime":100}])");
    Cast(R"("ExtraSkill":"SkillProperty_1001")");
    // The other skill's 7 takes the place of the aura's own 1.
    EXPECT_EQ(Armour(), 7);
    EXPECT_EQ(Armour(10), 0);  // it ended by itself, and comes again only with the aura
    // The unit has to be out of reach for a frame before the aura can give the buff anew.
    source->SetPos(AStarUtil::GetAStarNode(5, 36));
    Run(1);
    source->SetPos(AStarUtil::GetAStarNode(5, 30));
    EXPECT_EQ(Armour(), 7);
    source->SetPos(AStarUtil::GetAStarNode(5, 36));
    EXPECT_EQ(Armour(), 0);
}

TEST_F(SkillAuraTest, ItsCastShowsItOnTheCaster) {
    const SkillAura& aura = Cast(R"("ContinueTime":1000)");
    const auto cast = source->skillController()->GenerateSkill(&aura, nullptr);
    ASSERT_EQ(source->currentBuff.size(), 1u);
    EXPECT_EQ(source->currentBuff[0]->loopFrame, 20);
    cast->DoSkill(source);
    // One aura from Cast and one from DoSkill; GenerateSkill alone added just the buff on the
    // caster.
    EXPECT_EQ(LiveAuras::instance->entities.size(), 2u);
}

}  // namespace ZQ
