/*
 * Checks how units are placed, found, chosen at random, summoned and removed. Distances between
 * units are measured at the end of a frame, which Measure() stands for. Searches that use these
 * wait for it, while others reckon from the present places and work at once. Columns lie half a
 * unit apart, which gives the distances below. Where several units are equally good, the one that
 * came first must win, so that a battle always goes the same way.
 */
#include "battle/units/character_mgr.h"

#include "battle/frame/portal_node_helper.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/team_helper.h"
#include "test_battle.h"

namespace ZQ {

struct CharacterMgrTest : TestBattle {
    CharacterMgrTest() { Begin(); }
    CharacterMgr& Units() { return *CharacterMgr::instance; }
    // An end of frame: from now on distances are known.
    void Measure() { Units().LateUpdate(); }
    static BattleList<Team*> Side(const Character* unit) { return TeamHelper::GetAllianceTeams(unit->team()); }
};

TEST_F(CharacterMgrTest, MakesNoUnitWithoutCardPlaceOrRoom) {
    const SDCard* card = MakeCard("1008", R"("HpFull":100,"ColliderSize":1)");
    const SDCard* giant = MakeCard("1009", R"("HpFull":100,"ColliderSize":20)");  // larger than the map
    Player* player = PlayerMgr::instance->GetPlayerByNumberID(1);
    AStarNode* node = AStarUtil::GetAStarNode(5, 5);
    // Without a card, without a node or without room the result is null, and nothing is left
    // behind: the one that succeeds is the only unit in the list.
    EXPECT_FALSE(Units().CreateCharacter(player, node, nullptr));
    EXPECT_FALSE(Units().CreateCharacter(player, nullptr, card));
    EXPECT_FALSE(Units().CreateCharacter(player, node, giant));
    EXPECT_TRUE(Units().CreateCharacter(player, node, card));
    EXPECT_EQ(Units().GetAllCharacter().size(), 1u);
}

TEST_F(CharacterMgrTest, TroopsStandBesideEachOtherButACarrierAnywhere) {
    const Character* first = Unit(1, 5, 10);
    const Character* second = Unit(1, 5, 10);
    const Character* carrier = Unit(1, 5, 10, SDCard::GetElement("1099"));
    EXPECT_EQ(first->curNode, AStarUtil::GetAStarNode(5, 10));
    // The node is taken, so the second is moved to another one. The carrier neither gives way nor
    // appears in the list of units.
    EXPECT_NE(second->curNode, first->curNode);
    EXPECT_EQ(carrier->curNode, first->curNode);
    EXPECT_EQ(carrier->pos(), first->pos());
    EXPECT_EQ(Units().GetAllCharacter().size(), 2u);
}

TEST_F(CharacterMgrTest, FindsTheNearestEnemyByTheLastFramesPlaces) {
    Character* unit = Unit(1, 5, 20);
    Character* far = Unit(2, 5, 30);
    Unit(1, 5, 21);
    EXPECT_EQ(Units().GetNearestCanAtkEnemy(unit), nullptr);  // not measured yet
    // The nearer unit in column 21 is on the same side and must not be found by either search.
    EXPECT_EQ(Units().GetClearestEnemy(5, unit), far);
    EXPECT_TRUE(unit->CheckAnyEnemyInView());
    EXPECT_FALSE(Unit(1, 8, 0)->CheckAnyEnemyInView()) << "a little more than 15 units away";
    Measure();
    EXPECT_EQ(Units().GetNearestCanAtkEnemy(unit), far);
    // Ten columns are 5 units from centre to centre; the two colliders take off half a unit.
    EXPECT_EQ(Units().GetColliderDisBetweenCharacters(unit, far), FixedNum(450, FixedNumRatio::Percentage));
    // A unit is immeasurably far from itself, so it cannot become its own nearest.
    EXPECT_GT(Units().GetColliderDisBetweenCharacters(unit, unit), 1000000);

    Character* left = Unit(2, 5, 16);
    // The newcomer is nearer, at 2 units, but has not been measured.
    EXPECT_EQ(Units().GetNearestCanAtkEnemy(unit), far);
    Character* right = Unit(2, 5, 24);
    Measure();
    EXPECT_EQ(Units().GetNearestCanAtkEnemy(unit), left);  // the first of equals
    left->SetInvincible(true);
    // Invincibility and removal count at once, without another measurement, although the distances
    // are still the old ones.
    EXPECT_EQ(Units().GetNearestCanAtkEnemy(unit), right);
    Units().RemoveCharacterDirectly(right);
    EXPECT_EQ(Units().GetNearestCanAtkEnemy(unit), far);
    Measure();
    // After the next measurement a removed unit is as far away as the unit itself.
    EXPECT_GT(Units().GetColliderDisBetweenCharacters(unit, right), 1000000);
    EXPECT_TRUE(CharacterMgr::CheckCharactersAreEnemy(unit, far));
    EXPECT_FALSE(CharacterMgr::CheckCharactersAreEnemy(left, far) ||
                 CharacterMgr::CheckCharactersAreEnemy(unit, nullptr));
}

TEST_F(CharacterMgrTest, ReachIncludesItsBorderButAnAreaDoesNot) {
    Character* unit = Unit(1, 5, 20);
    Character* enemy = Unit(2, 5, 24);  // 2 units away, 1.5 from edge to edge
    Measure();
    const FixedNum edge(150, FixedNumRatio::Percentage);
    const FixedNum smallest = FixedNum::FromRaw(1);
    EXPECT_EQ(Units().GetMinAngleEnemy(edge, unit), enemy);
    // This search goes from edge to edge and includes its limit: the smallest possible step below
    // 1.5 already misses.
    EXPECT_EQ(Units().GetMinAngleEnemy(edge - smallest, unit), nullptr);
    // This one goes from centre to centre, again with its limit.
    EXPECT_EQ(Units().GetClearestEnemy(2, unit), enemy);
    EXPECT_EQ(Units().GetClearestEnemy(2 - FixedNum(1, FixedNumRatio::Permill), unit), nullptr);
    // An area excludes its limit: at exactly 2 units the enemy is outside, and 3 are needed to
    // find it.
    EXPECT_TRUE(Units().GetAliveCharacterNearby(unit->pos(), 2, Side(enemy)).empty());
    EXPECT_EQ(Units().GetAliveCharacterNearby(unit->pos(), 3, Side(enemy)).size(), 1u);
}

TEST_F(CharacterMgrTest, PrefersTheEnemyStraightAhead) {
    Character* unit = Unit(1, 5, 20);
    Character* behind = Unit(2, 5, 18);
    Character* aside = Unit(2, 3, 22);
    Measure();
    unit->forward = FixedVector3::right;
    // The one behind is nearer, so it is the angle to forward that decides and not the distance.
    EXPECT_EQ(Units().GetMinAngleEnemy(5, unit), aside);
    unit->forward = FixedVector3::left;
    EXPECT_EQ(Units().GetMinAngleEnemy(5, unit), behind);
    // Without a direction all angles are equal.
    unit->forward = {};
    EXPECT_EQ(Units().GetMinAngleEnemy(5, unit), behind);  // the first of equals
}

TEST_F(CharacterMgrTest, AreasChooseSidesTypesAndTheUnitItself) {
    Character* unit = Unit(1, 5, 20, MakeCard("1001", R"("HpFull":100,"ColliderSize":1,"CardType":"ground")"));
    Character* bird = Unit(1, 5, 21, MakeCard("1002", R"("HpFull":100,"ColliderSize":1,"CardType":"flight")"));
    Character* enemy = Unit(2, 5, 22);
    const auto near = [&](const BattleList<Team*>& teams, bool self) {
        return Units().GetAliveCharacterNearby(unit, 3, teams, self);
    };
    // The side is chosen by the list of teams. Units on the ground and in flight are both found,
    // and the flag decides about the unit in the centre.
    EXPECT_EQ(near(Side(unit), true), (CharacterMgr::Found{unit, bird}));
    EXPECT_EQ(near(Side(unit), false), CharacterMgr::Found{bird});
    EXPECT_EQ(near(TeamHelper::instance->teamList(), true), (CharacterMgr::Found{unit, bird, enemy}));
    EXPECT_EQ(Units().GetEnemyLists(unit), CharacterMgr::Characters{enemy});
}

TEST_F(CharacterMgrTest, DrawsOnceForEachChosenUnit) {
    CharacterMgr::Found all;
    for (int column = 10; column < 15; ++column) all.push_back(Unit(1, 5, column));
    RandomHelper& random = *RandomHelper::instance;
    // How many draws an action takes: the next number tells.
    const auto draws = [&](auto action) {
        // Notes the first nine numbers of a seed, starts it again and runs the action. The place
        // of the next number in the notes is how many were used. It can tell up to eight.
        std::vector<std::uint32_t> next;
        random.InitWithSeed(7);
        for (int i = 0; i < 9; ++i) next.push_back(random.Random());
        random.InitWithSeed(7);
        action();
        return std::ranges::find(next, random.Random()) - next.begin();
    };
    CharacterMgr::Found chosen;
    EXPECT_EQ(draws([&] { chosen = CharacterMgr::GetRandomCharacter(all, 3); }), 3);
    ASSERT_EQ(chosen.size(), 3u);
    // Brings equal units together, so that a unit chosen twice would show up as neighbours.
    std::ranges::sort(chosen);
    EXPECT_EQ(std::ranges::adjacent_find(chosen), chosen.end());
    // When all are wanted there is nothing to choose: they come back in their order and no number
    // is used.
    EXPECT_EQ(draws([&] { chosen = CharacterMgr::GetRandomCharacter(all, 5); }), 0);
    EXPECT_EQ(chosen, all);
    // A single candidate still costs a draw, an empty list does not. Changing either would shift
    // the random numbers of the rest of the battle.
    EXPECT_EQ(draws([&] { EXPECT_EQ(CharacterMgr::GetRandomCharacter({all[2]}), all[2]); }), 1);
    EXPECT_EQ(draws([&] { EXPECT_EQ(CharacterMgr::GetRandomCharacter({}), nullptr); }), 0);
}

TEST_F(CharacterMgrTest, TheFrontUnitIsFarthestFromItsOwnPortal) {
    Character* back = Unit(1, 5, 8);
    Character* front = Unit(1, 5, 12);
    Measure();
    // Player 1 starts on the left, so the higher column is farther from the portal. The other side
    // has no units and therefore no front.
    EXPECT_EQ(Units().GetFrontCharacte(TeamNum::team_left), front);
    EXPECT_EQ(Units().GetFrontCharacte(TeamNum::team_right), nullptr);
    Units().RemoveCharacterDirectly(front);
    Measure();
    EXPECT_EQ(Units().GetFrontCharacte(TeamNum::team_left), back);
    back->SetPos(PortalNodeHelper::instance->GetPortalNode(TeamNum::team_left)->node());
    Measure();
    // At distance zero from its own portal a unit does not count as the front.
    EXPECT_EQ(Units().GetFrontCharacte(TeamNum::team_left), nullptr);
}

TEST_F(CharacterMgrTest, SummonedUnitsDieInTime) {
    Character* summoner = Unit(1, 5, 10);
    const SDCard* card = SDCard::GetElement("1008");
    // The last number is a lifetime, here up in the third frame; 0 sets no limit.
    const Character* brief = Units().Summon(summoner, summoner->curNode, card, 3);
    const Character* lasting = Units().Summon(summoner, summoner->curNode, card, 0);
    EXPECT_EQ(brief->GetSourceCardID(), "1008");
    EXPECT_TRUE(brief->isSummonCharacter());
    Run(2);
    EXPECT_NE(brief->stateController()->curStateType(), StateType::Dead);
    Run(1);
    EXPECT_EQ(brief->stateController()->curStateType(), StateType::Dead);
    EXPECT_NE(lasting->stateController()->curStateType(), StateType::Dead);
    // Without a node nothing is summoned.
    EXPECT_EQ(Units().Summon(summoner, nullptr, card, 0), nullptr);
}

}  // namespace ZQ
