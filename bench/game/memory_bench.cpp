// The resident size of a process that holds game, window and local server, as the program does. It is to stay below
// 400 MiB, and to grow by less than 5 % from the 5th battle to the 50th. Run each in a process of its own.

#include <benchmark/benchmark.h>

#include <fstream>

#include "base/text.h"
#include "match/battle_steps.h"
#include "tour.h"

namespace ZQ {
namespace {

// "VmRSS:" is now, "VmHWM:" the most that it ever was.
double MiB(std::string_view which = "VmRSS:") {
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word && word != which;) {
    }
    double kiB = 0;
    status >> kiB;
    return kiB / 1024;
}

void Look(const Visit& visit) {
    TapAt(Approach(visit));
    Wait(1);
}

void Fight(float seconds) {
    StartLadderBattle();
    BuildTroops(3);
    Wait(seconds);
}

void MemoryOnEveryScreen(benchmark::State& state) {
    for (auto _ : state) {
        const DrawnJourney journey(8);
        Start();
        Wait(5);
        state.counters["login"] = MiB();
        LogInVeteran();
        state.counters["main"] = MiB();
        for (const Visit& visit : Tour()) {
            Look(visit);
            if (visit.goal == "BoxOpeningPanel") state.counters["box"] = MiB();
            if (visit.goal == "CardInfoUI") state.counters["card"] = MiB();
            if (visit.goal == "BattleArrayPanel") state.counters["deck"] = MiB();
            GoHome();
        }
        Fight(60);
        state.counters["battle"] = MiB();
        state.counters["most"] = MiB("VmHWM:");
    }
}
BENCHMARK(MemoryOnEveryScreen)->Iterations(1)->Unit(benchmark::kSecond);

void MemoryOver50Battles(benchmark::State& state) {
    for (auto _ : state) {
        const DrawnJourney journey(16);
        LogInVeteran();
        for (int battle = 1; battle <= 50; ++battle) {
            Fight(30);
            EndBattle(battle % 2 ? BattleResult::Win : BattleResult::Lose);
            GoHome();
            for (const char* menu :
                 {"CardButton", "BattleGroupButton", "ShopButton", "RecordButton", "RankListButton"}) {
                Tap(menu);
                GoHome();
            }
            if (battle == 5 || battle % 25 == 0) state.counters[Str("after_", battle)] = MiB();
        }
        state.counters["more_percent"] = 100 * (state.counters["after_50"] / state.counters["after_5"] - 1);
    }
}
BENCHMARK(MemoryOver50Battles)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
}  // namespace ZQ
