// Five minutes of battle between two rich players whose nine buildings each keep the field full, in one call: what a
// player waits for who comes back from a lost connection.

#include <benchmark/benchmark.h>

#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/static_data_loader.h"
#include "data/tables/battle.h"

namespace ZQ {
namespace {

// The whole input of the battle: two players and 18 records, nine for each. Seed and records are
// fixed, so each run starts from the same data.
Record RichPlayers() {
    Record record;
    record.battleID = "1";
    record.randomSeed = 1;
    for (const int number : {1, 2})
        record.recordPlayerList.emplace_back(number, "player", 0, 0, 0, number).cards.present(true);
    const int cards[] = {1001, 1002, 1003, 1004, 1005, 1006, 1011, 1012, 1014};
    for (int i = 0; i < 9; ++i)
        for (const int number : {1, 2}) {
            // Each player's nine stand in a square of three by three with a free cell between
            // them. Row and column are packed into one number: for i = 4 the row is 5 and the
            // column 6 or 33, which gives 5006 or 5033.
            const int row = 3 + i / 3 * 2, column = (number == 1 ? 4 : 31) + i % 3 * 2;
            record.records.emplace_back(i + 1, number, List<int>{row * 1000 + column, cards[i]}, 0);
        }
    return record;
}

void FiveMinutes(benchmark::State& state) {
    StaticDataLoader::LoadAllJson();
    // Comes after LoadAllJson, so that this battle is read last.
    SDBattle::table.Read(
        R"([{"Id":"1","BattleType":"oneVersusOne","ScenePath":"Stage_01","SubstrateId":"1099","SubstrateA":[5,2],)"
        R"("SubstrateB":[5,37],"MaxHp":1000000,"MaxRound":1000,"Round":[0],"SpawnTime":[9400],)"
        R"("GoldPerSecond":[0],"MaxPopulation":[9],"GoldOrigin":100000,"CrystalCardId":"1010"}])");
    const Record record = RichPlayers();
    constexpr int FRAMES = 300 * LockStepEngine::frameEachSecond();
    double units = 0;
    // Ties the handler below to an object. It has no members of its own and is declared outside
    // the loop, so it outlives the battles.
    struct : Listener {
    } counter;
    for (auto _ : state) {
        // Start and end of the battle are timed too, as it is destroyed at the end of the
        // iteration.
        const auto battle = ServerGameMgr::Begin(record, 1);
        LockStepEngine::instance->OnFrameUpdateFinish.Add(
            &counter, [&](int) { units += static_cast<double>(CharacterMgr::instance->GetAllCharacter().size()); });
        // One call with the full time makes the engine catch up on all frames at once.
        LockStepEngine::Update(FRAMES * LockStepEngine::frameInterval());
    }
    // The sum runs over all frames of all iterations, so dividing by both gives the average number
    // of characters on the field in a frame.
    state.counters["units"] = units / FRAMES / static_cast<double>(state.iterations());
}
BENCHMARK(FiveMinutes)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace ZQ
