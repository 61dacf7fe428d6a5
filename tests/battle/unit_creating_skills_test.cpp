/*
 * Casts the skills that create units and watches the caster's team grow and shrink. The caster is
 * a member of that team, so a count of 1 means that no created unit is left. Summons, copies of a
 * target and the second life of a dead unit are checked for place, health, looks and end.
 */
#include "skill_test.h"

namespace ZQ {

struct UnitCreatingSkillsTest : SkillTest {
    // Refers to the manager's living list, so sizes change as units come and go.
    // CharacterMgr::instance must exist before this member is built.
    const CharacterMgr::Characters& units = CharacterMgr::instance->GetTeamCharacters(TeamNum::team_left);
};

TEST_F(UnitCreatingSkillsTest, SummonsAreCountedByCast) {
    MakeCard("1007", R"("HpFull":50,"ColliderSize":1)");
    caster->forward = FixedVector3::right;
    const std::string columns = R"("SummonCardId":"1007","SummonCount":3,"ContinueTime":500,"ForwardDistance":2000,)";
    Hit<SkillSummon>(caster, columns + R"("MaxSummonTimes":0,"TargetEffectId":"call")");
    ASSERT_EQ(units.size(), 4);
    EXPECT_EQ(units[1]->curNode, AStarUtil::GetAStarNode(5, 14));
    EXPECT_TRUE(units[3]->isSummonCharacter());
    EXPECT_EQ(units[3]->GetSourceCardID(), "1001");
    // The three units of the first cast count as one cast, which already fills the limit of 1. So
    // neither units nor a second "call" effect appear.
    Hit<SkillSummon>(caster, columns + R"("MaxSummonTimes":1,"TargetEffectId":"call")");
    EXPECT_EQ(units.size(), 4);
    EXPECT_EQ(Shown(caster), std::vector<std::string>{"call"});
    // ContinueTime 500 is 10 frames of 50 ms; 12 frames leave room for the removal.
    Run(12);
    EXPECT_EQ(units.size(), 1);

    caster->forward = FixedVector3::left * 9;  // beyond the edge of the map
    Hit<SkillSummon>(caster, columns + R"("MaxSummonTimes":-1)");
    ASSERT_EQ(units.size(), 4);
    // A place off the map is not used: the units stand within 1 of the caster instead.
    EXPECT_LE(Rounded(units[1]->pos().Distance(caster->pos())), 1);
    Hit<SkillSummon>(caster, R"("SummonCardId":"9999","SummonCount":3,"MaxSummonTimes":-1)");
    EXPECT_EQ(units.size(), 4);
}

TEST_F(UnitCreatingSkillsTest, APhantomIsACopyOfTheTargetWithTheCastersHealth) {
    caster->SetHp(77);
    Hit<SkillPhantom>(enemy, R"("PhantomCount":2,"AttackPercent":50,"HitPercent":50,"ContinueTime":0,"Invincible":1,)"
                             R"("BirthEffect":"birth","DeathEffect":"gone")");
    ASSERT_EQ(units.size(), 3);
    Character* copy = units[1];
    EXPECT_EQ(&copy->cardData(), &enemy->cardData());
    EXPECT_EQ(copy->hp(), 77);
    EXPECT_EQ(copy->mpMax(), 0);
    EXPECT_TRUE(copy->isPhantom() && copy->invincible());
    // Half of the damage, compared as a whole number by doubling it.
    EXPECT_EQ(copy->characterData().finalDamageRatio() * 2, 1);
    EXPECT_EQ(copy->damageExtraRatio() * 2, 1);
    EXPECT_TRUE(looks.looks[copy].colour);
    Kill(copy);
    EXPECT_EQ(Shown(copy), (std::vector<std::string>{"birth", "gone"}));
    Hit<SkillPhantom>(enemy, R"("PhantomCount":0)");
    // One of the two copies was killed and a count of 0 adds none: the caster and one copy remain.
    EXPECT_EQ(units.size(), 2);
}

TEST_F(UnitCreatingSkillsTest, TheDeadComeBackForATimeAndLeaveNoBody) {
    // Before the body is gone, and after.
    for (const auto& [delay, invincible] : {std::pair(0, 0), {0, 1}, {5000, 0}}) {
        Character* unit = Unit(1, 5, 30, &enemy->cardData());
        const std::string columns = Str(R"("ContinueTime":500,"DelayTime":)", delay, R"(,"Invincible":)", invincible);
        // The skill is generated while the unit lives, but done after its death.
        const auto cast = unit->skillController()->GenerateSkill(Skill<SkillRebirth>(columns), nullptr);
        Kill(unit);
        cast->DoSkill(unit);
        EXPECT_EQ(units.size(), 1);
        // A delay of 5000 needs 100 frames and one more; without a delay 2 frames are enough.
        Run(std::max(delay / 50, 1) + 1);
        ASSERT_EQ(units.size(), 2) << delay;
        Character* copy = units[1];
        EXPECT_EQ(copy->curNode, AStarUtil::GetAStarNode(5, 30));
        EXPECT_EQ(copy->hp(), 1000);
        EXPECT_TRUE(copy->isPhantom());
        EXPECT_EQ(copy->invincible(), invincible);
        EXPECT_EQ(looks.looks[copy].colour.has_value(), invincible);
        // An invincible copy is tinted and has no bar; an ordinary one has a bar and no tint.
        EXPECT_EQ(looks.looks[copy].hasBar, !invincible);
        EXPECT_EQ(&unit->look(), &looks.noUnitLook());
        Run(12);
        EXPECT_EQ(units.size(), 1);
    }
    Hit<SkillRebirth>(caster);  // by another trigger than its death
    Run(2);
    EXPECT_EQ(units.size(), 1) << "the living need no second life";
    EXPECT_NE(&caster->look(), &looks.noUnitLook());
}

}  // namespace ZQ
