/*
 * Checks skills that change values for good, hand skills to their target, count buildings of the
 * same card, copy units or pay gold. Most tests let the skill act on the enemy directly through
 * Hit and read the result at once, while those with bullets or copies run some frames first. Each
 * test has a fixture of its own, but inside a test the changes to the enemy add up.
 */
#include "battle/match/building_mgr.h"
#include "battle/match/player.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/tables/general.h"
#include "skill_test.h"

namespace ZQ {

struct StatSkillsTest : SkillTest {};

TEST_F(StatSkillsTest, APermanentSkillChangesValuesForGood) {
    using Value = FixedNum (*)(const Character&);
    // The order matters, as the cases change the same enemy one after another. The 50 percent are
    // taken from the base of 100 and not from 107, which gives 157. Ratios are multiplied by 100
    // to compare them as whole numbers.
    const std::tuple<std::string, Value, int> cases[] = {
        {R"("AttackValue":7)", [](const Character& unit) { return unit.atk(); }, 107},
        {R"("AttackPercent":50)", [](const Character& unit) { return unit.atk(); }, 157},
        {R"("ArmorValue":5)", [](const Character& unit) { return unit.def(); }, 5},
        {R"("AttackSpeedPercent":25)", [](const Character& unit) { return unit.atkSpeed() * 100; }, 125},
        {R"("MoveSpeedPercent":-50)", [](const Character& unit) { return unit.characterData().moveRatio() * 100; }, 50},
        {R"("DodgeRate":25)", [](const Character& unit) { return unit.dodgeRatio() * 100; }, 25},
        {R"("HitRate":50)", [](const Character& unit) { return unit.characterData().hitRatio() * 100; }, 150},
    };
    for (const auto& [columns, value, expected] : cases) {
        Hit<SkillPermanent>(enemy, columns);
        EXPECT_EQ(value(*enemy), expected) << columns;
    }
    // The changes are written into the values themselves and leave no buff that could end.
    EXPECT_TRUE(enemy->currentBuff.empty());
    const auto& speeds = looks.looks[enemy].speeds;
    EXPECT_EQ(speeds.at(AnimatorState::Walk) * 100, 50);
    EXPECT_EQ(speeds.at(AnimatorState::Attack) * 100, 125);

    // Only the form with an id, a comma and a text shows something; an id alone or an empty text
    // shows nothing.
    for (const char* effect : {"up,+5", "up", ""})
        Hit<SkillPermanent>(enemy, Str(R"("PermanentEffect":")", effect, "\""));
    EXPECT_EQ(Shown(enemy), std::vector<std::string>{"up:+5"});
}

TEST_F(StatSkillsTest, TheTargetCastsWhatItIsGiven) {
    SkillHeal::table.Read(
        R"([{"Id":"SkillHeal_1001","SkillType":"SkillHeal","TargetSelectLogic":1,"BulletId":"1","TargetEffectId":"a"},)"
        R"({"Id":"SkillHeal_1002","SkillType":"SkillHeal","TargetSelectLogic":1,"BulletId":"1","TargetEffectId":"b"}])");
    // The skills are cast in the order of this list, not of the table. SkillHeal_1009 has no row
    // and is passed over without stopping the one after it.
    Hit<SkillAddBuff>(enemy, R"("AddSkillId":["SkillHeal_1002","SkillHeal_1009","SkillHeal_1001"])");
    Run(3);
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>{"b", "a"}));
}

TEST_F(StatSkillsTest, ATeamSkillActsAtOnceWhereEnoughOfTheSameCardStand) {
    Dummy(1, 1, 1);  // makes its card
    // The id has to be read before the slot is moved into the group data. A failed ASSERT ends
    // only this lambda.
    const auto build = [](TeamNum side, int column, const char* card) {
        auto slot = std::make_unique<SubStrate>(side == TeamNum::team_left ? PlayerSeat::Left_1 : PlayerSeat::Right_1,
                                                AStarUtil::GetAStarNode(8, column), SubStrateType::hero, side);
        const int id = slot->id();
        SubStrateGroupData::Add(std::move(slot));
        ASSERT_TRUE(BuildingMgr::instance->CreateBuilding(id, card));
    };
    // The enemy is on the right with card 1001 and needs two such buildings. The first is one too
    // few, the second is on the wrong side and the third has another card, so only the fourth
    // brings the 5 attack.
    const std::tuple<TeamNum, const char*, int> buildings[] = {{TeamNum::team_right, "1001", 100},
                                                               {TeamNum::team_left, "1001", 100},
                                                               {TeamNum::team_right, "1002", 100},
                                                               {TeamNum::team_right, "1001", 105}};
    // Only fills the table, so that the team skill below finds the row by its id.
    Skill<SkillPermanent>(R"("AttackValue":5)");
    int column = 10;
    for (const auto& [side, card, attack] : buildings) {
        build(side, column++, card);
        Hit<SkillTeam>(enemy, R"("ExtralSkillID":"SkillPermanent_1001","MemberCount":2)");
        EXPECT_EQ(enemy->atk(), attack);
    }
    // Skill gives the row this same id, so the skill names itself as the one to start. The test
    // passes if the call returns.
    Hit<SkillTeam>(enemy, R"("ExtralSkillID":"SkillTeam_1001")");  // for ever, if it were let
}

TEST_F(StatSkillsTest, CopiesMakeNoMoreCopies) {
    Skill<SkillVolume>(R"("VulumeCount":2,"TargetSelectLogic":1,"BulletId":"1")");
    Unit(1, 5, 30, MakeCard("1003", R"("HpFull":100,"ColliderSize":1,"SkillId":"SkillVolume_1001")"));
    Run(20);
    const auto& units = CharacterMgr::instance->GetTeamCharacters(TeamNum::team_left);
    // The caster, the unit with the skill and its two copies. The copies have the same card, so
    // they would make the number grow if they could use its skill.
    ASSERT_EQ(units.size(), 4);
    EXPECT_EQ(units[3]->cardData().Id, "1003");
    EXPECT_LE(Rounded(units[3]->pos().Distance(units[1]->pos())), 1);
}

TEST_F(StatSkillsTest, ABountyPaysForTheDead) {
    SDConstant::table.Read(R"([{"Id":"GoldEffect","Value":"gold"},{"Id":"GoldNumEffect","Value":"number"}])");
    Kill(enemy);
    // Read after the kill, so that gold from the kill itself is not counted.
    const int gold = caster->owner()->gold();
    Hit<SkillBounty>(enemy, R"("BountyMultiple":1500)");
    // 15 for the kill times 1500 thousandths is 22.5, cut down to 22.
    EXPECT_EQ(caster->owner()->gold(), gold + 22);
    EXPECT_EQ(Shown(caster), (std::vector<std::string>{"gold", "number:22"}));
}

}  // namespace ZQ
