/*
 * Checks how a side loses life and how sides find their opponents. The fixture starts the
 * two-player battle and gathers the results it reports, so a test sees both which result came and
 * how often.
 */
#include "battle/units/team_helper.h"

#include "test_battle.h"

namespace ZQ {

struct TeamTest : TestBattle {
    TeamTest() {
        Begin();
        battle->ResgisterGameResult([this](BattleResult end, int) { results.push_back(end); });
    }
    std::vector<BattleResult> results;
};

TEST_F(TeamTest, ASideWithoutLifeLosesOnce) {
    Team& own = *PlayerMgr::instance->ownTeam();
    Team& other = *PlayerMgr::instance->competitorTeam();
    std::vector<int> shown;
    other.onLifeChanged = [&](int hp, int) { shown.push_back(hp); };
    own.InitHP(5);
    other.InitHP(4);
    own.RemoveHP(1);
    other.AddCountDamage(9);
    other.SetCountDamageID("streak");
    // The 9 points of counted damage have taken no life by themselves. This removal leaves 4 - 3 =
    // 1, so nobody has lost yet, and it clears the count together with its ID.
    other.RemoveHP(3);
    EXPECT_TRUE(results.empty());
    EXPECT_EQ(other.countDamage(), 0);
    EXPECT_EQ(other.countDamageID(), "");
    other.RemoveHP(3);
    // The other side has just fallen to -2, which gave the Win. A second loser must not add
    // another result.
    own.RemoveHP(9);
    EXPECT_EQ(results, std::vector{BattleResult::Win});
    EXPECT_EQ(shown, (std::vector{4, 1, -2}));
}

TEST_F(TeamTest, KnowsFriendsAndEnemies) {
    TeamHelper& sides = *TeamHelper::instance;
    Team* left = sides.GetTeam(TeamNum::team_left);
    Team* right = sides.GetTeam(TeamNum::team_right);
    EXPECT_EQ(sides.GetOrCreatTeam(TeamNum::team_left), left);
    EXPECT_EQ(sides.GetCompetitorTeam(left), right);
    EXPECT_EQ(sides.GetCompetitorTeam(right), left);
    EXPECT_EQ(sides.GetEnemyTeams(left), BattleList<Team*>{right});
    Team* npc = sides.GetOrCreatTeam(TeamNum::team_npc);
    EXPECT_EQ(sides.GetCompetitorTeam(npc), nullptr);
    EXPECT_EQ(sides.GetEnemyTeams(npc), (BattleList<Team*>{left, right}));
    EXPECT_TRUE(TeamHelper::IsEnemyTeam(npc, left));
}

}  // namespace ZQ
