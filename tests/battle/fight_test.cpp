/*
 * Runs whole battles between marching troops and checks their outcome, their repeatability and the
 * map's record of occupied cells. March lines up two sides of identical soldiers and returns a
 * state hash for each frame, so two runs can be compared frame by frame. The last test mixes unit
 * sizes and recounts the cells as it goes.
 */
#include "base/text.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/units/team_helper.h"
#include "test_battle.h"

namespace ZQ {

// Troops march, meet, fight, die and break through.
struct FightTest : TestBattle {
    FightTest() {
        // The soldier's card names bullet 1, so this row has to be there before the troops shoot.
        SDBullet::table.Read(R"([{"Id":"1","FlightSpeed":15,"DelayTime":250,"MoveType":"line"}])");
        soldier =
            MakeCard("1001", R"("HpFull":100,"WalkSpeed":2,"ColliderSize":1,"AttackDistance":1000,"AttackBase":20,)"
                             R"("AttackCd":500,"BulletId":"1","KilledAward":5,"BreakDamage":1)");
    }
    // The battle's state after each frame.
    std::vector<std::uint64_t> March(int left, int right) {
        // A fresh battle each time lets one test march twice and compare.
        Begin();
        for (Team* side : TeamHelper::instance->teamList()) side->InitHP(20);
        for (int i = 0; i < left; ++i) Unit(1, 2 + i * 2, 8, soldier);
        for (int i = 0; i < right; ++i) Unit(2, 2 + i * 2, 32, soldier);
        std::vector<std::uint64_t> states;
        // A minute at 50 ms a frame; crossing the 24 columns of half a unit at speed 2 takes about
        // six seconds.
        for (int frame = 0; frame < 1200; ++frame) {
            Run(1);
            states.push_back(battle->StateHash());
        }
        return states;
    }
    const SDCard* soldier;
};

TEST_F(FightTest, TheLargerArmyWinsAndBreaksThrough) {
    March(5, 2);
    EXPECT_FALSE(CharacterMgr::instance->IsAnyCharacterInScene());
    EXPECT_EQ(PlayerMgr::instance->ownTeam()->hp(), 20);
    EXPECT_LT(PlayerMgr::instance->competitorTeam()->hp(), 20);
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(1).killCharacterCount(), 2);
    // Neither the dead nor those who broke through may leave a blocked cell behind.
    for (int row = 0; row < AStarUtil::mapRow(); ++row)
        for (int column = 0; column < AStarUtil::mapCol(); ++column)
            EXPECT_TRUE(AStarUtil::GetAStarNode(row, column)->waklable) << row << ", " << column;
}

TEST_F(FightTest, GoesTheSameWayEachTime) {
    const auto first = March(5, 4);
    EXPECT_EQ(March(5, 4), first);
    // Swapped armies must give other hashes, or the equality above would prove little.
    EXPECT_NE(March(4, 5), first);
}

// Units of all sizes, as many as the field holds: each cell belongs to the one that stands on it.
TEST_F(FightTest, NobodyStandsOnAnother) {
    Begin();
    std::vector<const SDCard*> cards;
    for (const int size : {1, 2, 3})
        cards.push_back(MakeCard("101" + Str(size), R"("HpFull":150,"WalkSpeed":)" + Str(4 - size) +
                                                        R"(,"AttackDistance":1500,"AttackBase":20,"AttackCd":700,)"
                                                        R"("BulletId":"1","ColliderSize":)" +
                                                        Str(size)));
    for (int frame = 0; frame < 600; ++frame) {
        // A wave of six a side at frames 0, 100 and so on up to 500, with facing units one size
        // apart.
        for (int i = 0; frame % 100 == 0 && i < 6; ++i) {
            Unit(1, 2 + i, 3 + i, cards[i % 3]);
            Unit(2, 2 + i, 36 - i, cards[(i + 1) % 3]);
        }
        Run(1);
        // Counted from the units' own positions, independently of the map's flags; a unit of size
        // 3 covers nine cells from curNode towards higher x and y.
        std::map<const AStarNode*, int> standing;
        for (const Character* unit : CharacterMgr::instance->GetAllCharacter())
            for (int x = 0; x < unit->capacity(); ++x)
                for (int y = 0; y < unit->capacity(); ++y)
                    ++standing[AStarUtil::GetAStarNode(unit->curNode->x + x, unit->curNode->y + y)];
        for (int x = 0; x < AStarUtil::mapRow(); ++x)
            for (int y = 0; y < AStarUtil::mapCol(); ++y) {
                const AStarNode* cell = AStarUtil::GetAStarNode(x, y);
                ASSERT_EQ(standing[cell], cell->waklable ? 0 : 1) << "frame " << frame << ": " << x << ", " << y;
            }
    }
    // Makes sure that there were deaths, so that the check covered cells being freed too.
    EXPECT_GT(BattleReportMgr::instance->GetOrCreatePlayerReport(1).killCharacterCount(), 3);
}

}  // namespace ZQ
