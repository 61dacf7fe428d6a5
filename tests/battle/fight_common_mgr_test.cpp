/*
 * Creates, loads, runs and ends battles to check what they set up, what they refuse and what they
 * leave behind. Create reads the battle's record and map, LoadRecordData seats the players, and
 * Init and the frames follow. The managers are reached through static instances, so the order in
 * which battles are replaced and destroyed matters.
 */
#include "battle/frame/fight_common_mgr.h"

#include "battle/match/sub_strate_group_data.h"
#include "battle/units/character_state_controller.h"
#include "test_battle.h"

namespace ZQ {

using FightCommonMgrTest = TestBattle;

TEST_F(FightCommonMgrTest, RunsFramesAndLeavesNothingBehind) {
    std::uint64_t first = 0;
    // Both rounds run in one process, so a counter or unit left over from the first would change
    // the uid or the hash in the second.
    for (int round = 0; round < 2; ++round) {
        Begin();
        Character* unit = Unit(1, 5, 10);
        ASSERT_TRUE(unit);
        EXPECT_EQ(unit->uid(), 2);  // after the players' own
        Run(2);
        EXPECT_EQ(LockStepEngine::curFrame(), 2);
        EXPECT_EQ(unit->stateController()->curStateType(), StateType::Born);
        if (round == 0) first = battle->StateHash();
        EXPECT_EQ(battle->StateHash(), first);
    }
    battle.reset();
    EXPECT_EQ(FightCommonMgr::instance, nullptr);
    EXPECT_EQ(CharacterMgr::instance, nullptr);
    EXPECT_EQ(LockStepEngine::curFrame(), 0);
    EXPECT_EQ(AStarUtil::GetAStarNode(0, 0), nullptr);
}

TEST_F(FightCommonMgrTest, ANewBattleEndsTheFormerOne) {
    Begin();
    // Kept alive past the start of the next battle, so that its late Clear has a chance to hit the
    // new instance.
    const auto former = std::move(battle);
    Begin();
    former->Clear();
    EXPECT_EQ(FightCommonMgr::instance, battle.get());
    EXPECT_TRUE(Unit(1, 5, 10));
}

TEST_F(FightCommonMgrTest, RefusesWhatItCannotRun) {
    EXPECT_FALSE(FightCommonMgr::Create("2"));
    for (const char* type : {"", "chess", "climbtower"}) {  // the tower brings its rules only later
        SetBattle(R"("BattleType":")" + std::string(type) + "\"");
        EXPECT_FALSE(FightCommonMgr::Create("1")) << type;
    }
    SetBattle(R"("BattleType":"friendMatch")");
    SetMap("1,0\n0,x");
    EXPECT_FALSE(FightCommonMgr::Create("1"));
    std::filesystem::remove_all(folder);
    EXPECT_FALSE(FightCommonMgr::Create("1"));
    EXPECT_EQ(FightCommonMgr::instance, nullptr);
    // One log line at least for each refusal: an unknown id, three types, an unreadable map and a
    // missing folder.
    EXPECT_GE(lines.size(), 6u);
}

TEST_F(FightCommonMgrTest, RefusesPlayersWithoutPlaceOrCards) {
    // These lie just outside the two seats, 1 and 2.
    for (const int seat : {0, 3}) {
        Record record = TwoPlayers();
        record.recordPlayerList[1].seat = seat;
        battle = FightCommonMgr::Create("1");
        EXPECT_FALSE(battle->LoadRecordData(record, 1));
        EXPECT_TRUE(PlayerMgr::instance->playerList().empty());
    }
    Record record = TwoPlayers();
    record.recordPlayerList[0].cards.present(false);
    EXPECT_FALSE(battle->LoadRecordData(record, 1));
    EXPECT_FALSE(battle->Init());
}

TEST_F(FightCommonMgrTest, SeatsPlayersInOrderAndFindsTheOwnOne) {
    Record record = TwoPlayers();
    // After the reversal entry 1 holds player 1, who becomes an AI. Nobody has the id 99, so the
    // own player falls to number 2 and the left team becomes the competitor.
    std::ranges::reverse(record.recordPlayerList);
    record.recordPlayerList[1].isAI = 1;
    battle = FightCommonMgr::Create("1");
    ASSERT_TRUE(battle->LoadRecordData(record, 99));
    const PlayerMgr& players = *PlayerMgr::instance;
    EXPECT_EQ(players.playerList()[0]->numberID(), 1);
    EXPECT_EQ(players.ownPlayer()->numberID(), 2);  // the first human
    EXPECT_EQ(players.competitorTeam()->teamNum(), TeamNum::team_left);
}

TEST_F(FightCommonMgrTest, EndsOnceAndKnowsAPerfectResult) {
    using enum BattleResult;
    // 20 is full life. A win is perfect if the own side lost nothing, a defeat if the other side
    // lost nothing; a draw stays a draw.
    for (const auto& [result, ownLife, otherLife, expected] :
         {std::tuple{Win, 20, 0, PerfectWin}, {Win, 19, 0, Win}, {Lose, 0, 20, PerfectLose}, {Draw, 20, 20, Draw}}) {
        Begin();
        PlayerMgr::instance->ownTeam()->InitHP(ownLife);
        PlayerMgr::instance->competitorTeam()->InitHP(otherLife);
        std::vector<BattleResult> results;
        battle->ResgisterGameResult([&](BattleResult end, int) { results.push_back(end); });
        battle->GameOver(result);
        battle->GameOver(Draw);
        EXPECT_EQ(results, std::vector{expected});
    }
}

TEST_F(FightCommonMgrTest, ReadsSlotsAndPortalsOffTheMap) {
    // The break at the end opens a fourth, empty row. The width is 3, as in the first line, so the
    // last cell of the third line is dropped.
    SetMap("1,0,2\n0,9,10\r\n3,,6,3\n");
    battle = FightCommonMgr::Create("1");
    ASSERT_TRUE(battle);
    EXPECT_EQ(AStarUtil::mapRow(), 4);
    EXPECT_EQ(AStarUtil::mapCol(), 3);
    std::vector<int> ids;
    for (const auto& slot : SubStrateGroupData::allSubStrate()) ids.push_back(slot->id());
    // An id is row * 1000 + column, so 2002 is row 2, column 2.
    EXPECT_EQ(ids, (std::vector{0, 2, 2000, 2002}));
    EXPECT_EQ(SubStrateGroupData::Find(2002)->subStrateType(), SubStrateType::crystal);
    EXPECT_EQ(SubStrateGroupData::Find(2002)->teanNum(), TeamNum::team_right);
    EXPECT_TRUE(SubStrateGroupData::Find(2002)->isDefaultCrystal());
    EXPECT_FALSE(SubStrateGroupData::Find(2000)->isDefaultCrystal());
}

}  // namespace ZQ
