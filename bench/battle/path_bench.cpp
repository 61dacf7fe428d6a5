// A way across the whole field, among 100 units that stand in the way.

#include <benchmark/benchmark.h>

#include <random>

#include "bench_battle.h"

namespace ZQ {
namespace {

void Path(benchmark::State& state) {
    BenchBattle battle;
    // The fixed seed gives the same sequence of numbers in each repetition.
    std::mt19937 random(1);
    // Rows 1 to 70, which leaves out the first and the last row; columns firstColumn to
    // firstColumn + columns - 1.
    const auto cell = [&random](int firstColumn, int columns) {
        const int row = 1 + static_cast<int>(random() % (BenchBattle::ROWS - 2));
        return AStarUtil::GetAStarNode(row, firstColumn + static_cast<int>(random() % columns));
    };
    for (int unit = 0; unit < 100; ++unit) {
        // Columns 10 to 189, clear of the strips in which the ways start and end. Two units may
        // draw the same cell.
        AStarNode* const node = cell(10, BenchBattle::COLUMNS - 20);
        battle.Unit(1, node->x, node->y);
    }
    std::vector<std::pair<AStarNode*, AStarNode*>> ways;
    // From columns 1 to 5 over to columns 194 to 198.
    for (int way = 0; way < 1000; ++way) ways.emplace_back(cell(1, 5), cell(BenchBattle::COLUMNS - 6, 5));

    TargetPath path;
    std::size_t way = 0;
    for (auto _ : state) {
        // With 1000 iterations each of the 1000 ways is searched once; the modulo starts over if
        // there are more.
        const auto [start, end] = ways[way++ % ways.size()];
        benchmark::DoNotOptimize(AStarUtil::GetPath(start, end, path, static_cast<int>(state.range(0)), 0, 0));
    }
}
BENCHMARK(Path)->ArgName("size")->Arg(1)->Arg(2)->Iterations(1000)->Repetitions(11)->ReportAggregatesOnly();

}  // namespace
}  // namespace ZQ
