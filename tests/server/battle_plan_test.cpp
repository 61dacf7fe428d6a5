#include "server/battle_plan.h"

#include <map>

#include "battle/frame/record.h"
#include "battle/match/player_mgr.h"
#include "battle/match/scripted_player.h"
#include "data/tables/battle.h"
#include "server/simulated.h"
#include "server_fixture.h"
#include "simulation.h"

namespace ZQ {
namespace {

using BattlePlan = ServerTest;

// Against one who builds, upgrades and casts at random, with equal cards.
TEST_F(BattlePlan, IsAsStrongAsThePointsSay) {
    constexpr int battles = 60;
    struct Level {
        int points, fewest, most;  // wins of the other, in percent
    };
    for (const auto& [points, fewest, most] : {Level{0, 60, 90}, {700, 40, 65}, {2500, 0, 35}, {4500, 0, 35}}) {
        SCOPED_TRACE(points);
        int wins = 0, goldLeft = 0;
        for (int seed = 1; seed <= battles; ++seed) {
            Record record = ScriptedDuel(seed, "1");
            RecordPlayer& computer = record.recordPlayerList[1];
            computer.isAI = 1;
            computer.numberID = Server::firstSimulated + seed % 12;  // each has a way of playing
            server.Do([&](Server::World& world) {
                const Protocol::PlayerInfo info{
                    computer.numberID, "Ben", points, 1, 2, ToJson(computer.cards), ToJson(computer.defaultCards), 1};
                for (const auto& command : PlanBattle(world, *SDBattle::GetElement(*record.battleID), info))
                    record.records.emplace_back(command.executeFrame, command.numberID, command.paramsList,
                                                command.type);
            });
            Simulation battle(record, 1);
            ScriptedPlayer player(1, seed, record);
            while (!battle.isOver()) {
                player.Think();
                battle.Take({battle.frame() + 1, {}});
                battle.Run();
            }
            wins += IsWin(battle.result());
            goldLeft += PlayerMgr::instance->GetPlayerByNumberID(computer.numberID)->gold();
        }
        EXPECT_GE(wins * 100, fewest * battles);
        EXPECT_LE(wins * 100, most * battles);
        EXPECT_LT(goldLeft / battles, 600);
    }
}

TEST_F(BattlePlan, OpponentsAreNearAndChange) {
    Outside::Player ann(*this, "ann");
    server.Do([&](Server::World& world) {
        Server::Account& account = *world.FindAccount(ann.info.numberID);
        for (const auto& [points, nearest, farthest] :
             {std::array{0, 120, 410}, {1400, 1320, 1500}, {9000, 4460, 2780}}) {
            account.info.integral = points;
            std::map<int, int> met;  // by their points
            int last = 0, before = 0;
            for (int i = 0; i < 300; ++i) {
                const int now = SimulatedOpponentFor(account).info.integral;
                EXPECT_FALSE(now == last && now == before);
                before = std::exchange(last, now);
                ++met[now];
            }
            EXPECT_GE(met.size(), 3u);
            EXPECT_GT(met[nearest], met[farthest]);
            EXPECT_GT(met[farthest], 0);
        }
    });
}

}  // namespace
}  // namespace ZQ
