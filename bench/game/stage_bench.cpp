// Whole frames of the real game, logged in, with each kind of stage on the screen: what a camera draws into a texture
// for a window to show. On software OpenGL each is to take less than 22 ms. Afterwards they lie as pictures in the build
// folder.

#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include <algorithm>
#include <chrono>

#include "base/text.h"
#include "engine/engine.h"
#include "journey.h"

namespace ZQ {
namespace {

class DrawnJourney : public Journey {
public:
    DrawnJourney() { Set("drawEveryFrame", "1"); }

private:
    void TestBody() override {}
};

// Each leads from the main screen to the first frame that counts.
void BoxSlots() { Wait(1); }

void BoxDetail() { Tap("box2", 0); }

void BoxOpening() {
    Tap("box3", 0);
    Sees("BoxOpeningPanel");
}

void HeroStage() {
    Tap("CardButton");
    Tap("CardPanel/card_001", 0);
}

void DeckStage() {
    Tap("BattleGroupButton");
    Tap("editBtn", 0);
}

// The first frames of a window paint its pictures; "slowest" tells of those.
void FrameWith(benchmark::State& state, void (*open)(), const char* picture) {
    using Clock = std::chrono::steady_clock;
    const DrawnJourney journey;
    LogIn();
    open();
    std::vector<double> times;
    for (auto _ : state) {
        const auto start = Clock::now();
        engine::Engine::Frame(0.02f);
        glFinish();  // without a display nothing else waits for the picture
        times.push_back(std::chrono::duration<double, std::milli>(Clock::now() - start).count());
    }
    std::ranges::sort(times);
    state.counters["median_ms"] = times[times.size() / 2];
    state.counters["nine_in_ten_ms"] = times[times.size() * 9 / 10];
    state.counters["slowest_ms"] = times.back();
    engine::Engine::backEnd()->SavePicture(Str(BINARY_DIR, "/", picture));
}

void FourSeconds(benchmark::internal::Benchmark* run) {
    run->Unit(benchmark::kMillisecond)->Iterations(200)->MeasureProcessCPUTime()->UseRealTime();
}
BENCHMARK_CAPTURE(FrameWith, box_slots, BoxSlots, "box_slots.png")->Apply(FourSeconds);
BENCHMARK_CAPTURE(FrameWith, box_detail, BoxDetail, "box_detail.png")->Apply(FourSeconds);
BENCHMARK_CAPTURE(FrameWith, box_opening, BoxOpening, "box_opening.png")->Apply(FourSeconds);
BENCHMARK_CAPTURE(FrameWith, hero_stage, HeroStage, "hero_stage.png")->Apply(FourSeconds);
BENCHMARK_CAPTURE(FrameWith, deck_stage, DeckStage, "deck_stage.png")->Apply(FourSeconds);

}  // namespace
}  // namespace ZQ
