/*
 * Runs whole matches under the one versus one rules and checks waves, salary, population limit and
 * result. The rules come as parallel lists in the battle's columns: an entry of "Round" tells from
 * which wave the same entry of the other lists holds. Times are in milliseconds and a frame lasts
 * 50 ms, with fractions of a frame dropped. Begin sets the columns before it starts the battle,
 * and a test may call it again to start over with other rules.
 */
#include "battle/match/one_versus_one_battle_mgr.h"

#include "battle/match/battle_report_mgr.h"
#include "battle/match/building_mgr.h"
#include "test_battle.h"

namespace ZQ {

class OneVersusOneBattleMgrTest : public TestBattle {
protected:
    void Begin(const std::string& columns) {
        SetBattle(R"("BattleType":"oneVersusOne",)" + columns);
        TestBattle::Begin();
    }
    BattleMgr& rules() { return *BattleMgr::instance; }
    static Player& player(int number) { return *PlayerMgr::instance->GetPlayerByNumberID(number); }
};

TEST_F(OneVersusOneBattleMgrTest, SendsWavesByTheClockOfTheirSegment) {
    Begin(R"("Round":[0,5],"SpawnTime":[100,50],"GoldPerSecond":[1,2],"MaxPopulation":[3,4],"MaxRound":10,)"
          R"("LastRoundWaitTime":200)");
    // Five waves of 100 ms, five of 50 ms and the final wait of 200 ms make 950 ms, or 19 frames
    // counted from 0.
    EXPECT_EQ(rules().maxGameFrame(), 18);  // 950 ms

    Begin(R"("Round":[0,2],"SpawnTime":[500,1049],"GoldPerSecond":[30,40],"MaxPopulation":[8,12],"MaxRound":3,)"
          R"("LastRoundWaitTime":4000,"GoldOrigin":7)");
    Unit(1, 5, 20);
    std::vector<int> waves;
    rules().OnSpawnArmy.Add(this, [&] { waves.push_back(LockStepEngine::curFrame()); });
    Run(1);
    EXPECT_EQ(player(1).gold(), 37);  // the first salary comes at once
    Run(19);
    EXPECT_EQ(rules().curMaxPopulation(), 8);
    Run(1);
    EXPECT_EQ(rules().curMaxPopulation(), 12);
    // The start gold of 7, the 30 of frame 0 and the 40 of frame 20, by when the second segment
    // holds.
    EXPECT_EQ(player(2).gold(), 77);
    EXPECT_EQ(BattleReportMgr::instance->GetOrCreatePlayerReport(2).goldCount(), 77);
    Run(100);
    // Two waves 500 ms apart, then one after 1049 ms, which counts as 20 frames.
    EXPECT_EQ(waves, (std::vector{10, 20, 40}));
    EXPECT_EQ(rules().curWave(), 3);
    EXPECT_TRUE(lines.empty());
}

TEST_F(OneVersusOneBattleMgrTest, EndsWithTheLastUnitOrTheLastFrame) {
    const std::string columns =
        R"("Round":[0],"SpawnTime":[500],"MaxRound":2,"LastRoundWaitTime":1000,"GoldPerSecond":[1])";
    Begin(columns);
    Run(1000);
    EXPECT_EQ(battle->result(), BattleResult::Draw);
    EXPECT_EQ(battle->endFrame(), 21);  // nobody is left after the wave of frame 20

    for (const auto& [losing, result] :
         {std::pair{1, BattleResult::PerfectLose}, {2, BattleResult::PerfectWin}, {0, BattleResult::Draw}}) {
        Begin(columns);
        Unit(1, 5, 20);
        if (losing) player(losing).team()->RemoveHP(1);
        Run(1000);
        EXPECT_EQ(battle->result(), result);
        // Two waves of 500 ms and the wait of 1000 ms make 40 frames, the last of which is number
        // 39.
        EXPECT_EQ(battle->endFrame(), 39);
    }

    Begin(columns);
    // Taking the last health of a team ends the match at once, without running a frame.
    player(1).team()->RemoveHP(20);
    EXPECT_EQ(battle->result(), BattleResult::PerfectLose);
}

TEST_F(OneVersusOneBattleMgrTest, ListsOfUnequalLengthCountAsFarAsAllGo) {
    Begin(R"("Round":[0,1],"SpawnTime":[500],"GoldPerSecond":[1,2],"MaxPopulation":[8,9],"MaxRound":2)");
    EXPECT_EQ(lines.size(), 1u);
    Unit(1, 5, 20);
    Run(100);
    // "SpawnTime" has one entry, so the second segment is dropped with a log line and the limit of
    // 9 never comes.
    EXPECT_EQ(rules().curMaxPopulation(), 8);

    Begin(R"("Round":[1],"SpawnTime":[500],"GoldPerSecond":[1],"MaxPopulation":[8],"MaxRound":2)");
    Run(1);
    EXPECT_EQ(rules().curWave(), 1);  // before the first segment a wave is always due
    EXPECT_EQ(rules().spawnNextWaveFrame(), 10);
}

}  // namespace ZQ
