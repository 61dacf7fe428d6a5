// Two armies that march, meet and fight: what a frame of it costs, by the number of units, and how much memory it asks
// for. Nobody dies.

#include <benchmark/benchmark.h>

#include "../allocations.h"
#include "bench_battle.h"

namespace ZQ {
namespace {

void Frame(benchmark::State& state) {
    BenchBattle battle;
    const int columns = static_cast<int>(state.range(0)) / 2 / 30;
    for (int column = 0; column < columns; ++column)
        for (int row = 10; row < 70; row += 2) {
            battle.Unit(1, row, 80 - column * 3);
            battle.Unit(2, row, 100 + column * 3);
        }
    battle.Run(static_cast<int>(state.range(1)));
    const long long before = allocations;
    for (auto _ : state) battle.Run(1);
    state.counters["allocations"] = static_cast<double>(allocations - before);
}
BENCHMARK(Frame)
    ->ArgNames({"units", "afterFrames"})
    ->ArgsProduct({{60, 300, 600}, {3, 400}})
    ->Iterations(200)
    ->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace ZQ
