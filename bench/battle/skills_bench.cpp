// A fight in which every unit casts and every tenth carries an aura: what a frame of it costs. Nobody dies.

#include <benchmark/benchmark.h>

#include "bench_battle.h"
#include "data/tables/skills.h"

namespace ZQ {
namespace {

void FrameOfCasters(benchmark::State& state) {
    SkillProperty::table.Read(
        R"([{"Id":"SkillProperty_1001","SkillType":"SkillProperty","TriggerCondition":2,"TriggerParam":[50],"BulletId":"1",)"
        R"("TargetSelectLogic":2,"Target":2,"CanDodge":1,"ContinueTime":2000,"ArmorValue":1}])");
    SkillAura::table.Read(
        R"([{"Id":"SkillAura_1001","SkillType":"SkillAura","BulletId":"1","TargetSelectLogic":1,"Target":1,"GroupId":"a",)"
        R"("InfluenceRange":6,"ArmorValue":1}])");
    BenchBattle battle;
    // Has to follow the constructor of BenchBattle, which reads this same table with cards that
    // have no SkillId, and has to come before the first unit is made.
    SDHeroCard::table.Read(
        R"([{"Id":"1008","HpFull":1000000,"WalkSpeed":2,"ColliderSize":1,"AttackDistance":1000,"AttackBase":10,)"
        R"("AttackCd":1000,"BulletId":"1","SkillId":"SkillProperty_1001"},)"
        R"({"Id":"1009","HpFull":1000000,"WalkSpeed":2,"ColliderSize":1,"AttackDistance":1000,"AttackBase":10,)"
        R"("AttackCd":1000,"BulletId":"1","SkillId":"SkillAura_1001"}])");
    SDCard::table.Read(R"([{"Id":"1008"},{"Id":"1009"}])");
    // A column is 30 units a side, in rows 10 to 68: 60 units give 60 / 2 / 30 = 1 column, 300
    // give 5.
    const int columns = static_cast<int>(state.range(0)) / 2 / 30;
    int made = 0;
    for (int column = 0; column < columns; ++column)
        for (int row = 10; row < 70; row += 2) {
            // Both sides get the same card, so the aura goes to every tenth pair: of 300 units, 15
            // pairs or 30 units carry it.
            const char* card = ++made % 10 ? "1008" : "1009";
            // Further columns stand behind the first: 80, 77, 74 for player 1 and 100, 103, 106
            // for player 2.
            battle.Unit(1, row, 80 - column * 3, card);
            battle.Unit(2, row, 100 + column * 3, card);
        }
    // These 400 frames pass before the timing starts, so the placing of the units and the first
    // frames do not count.
    battle.Run(400);
    for (auto _ : state) battle.Run(1);
}
BENCHMARK(FrameOfCasters)->ArgName("units")->Arg(60)->Arg(300)->Iterations(400)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace ZQ
