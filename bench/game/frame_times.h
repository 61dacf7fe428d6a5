#pragma once
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include <algorithm>
#include <chrono>
#include <vector>

#include "engine/engine.h"

namespace ZQ {

// Milliseconds from the call until the picture of these frames is finished.
template <class Frames>
double TimeOf(const Frames& frames) {
    const auto start = std::chrono::steady_clock::now();
    frames();
    if (engine::Engine::backEnd()) glFinish();  // without a display nothing else waits for the picture
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

// One frame an iteration.
template <class Frame>
void TimeFrames(benchmark::State& state, const Frame& frame) {
    std::vector<double> times;
    for (auto _ : state) times.push_back(TimeOf(frame));
    std::ranges::sort(times);
    state.counters["median_ms"] = times[times.size() / 2];
    state.counters["p95_ms"] = times[times.size() * 95 / 100];
    state.counters["slowest_ms"] = times.back();
}

template <int count>
void AsFrames(benchmark::internal::Benchmark* run) {
    run->Unit(benchmark::kMillisecond)->Iterations(count)->MeasureProcessCPUTime()->UseRealTime();
}

}  // namespace ZQ
