// How long the picture stands still for a sound: beside music that is being made, and the first time that it is heard.
// It is to stay below a millisecond.

#include <SDL_hints.h>
#include <benchmark/benchmark.h>

#include <chrono>
#include <thread>

#include "engine/assets.h"
#include "engine/mixer.h"
#include "engine/sound.h"
#include "source_content.h"

namespace ZQ {
namespace {

void SoundsAndMusic(benchmark::State& state) {
    using namespace std::chrono;
    const SourceContent content;
    const std::string folder = "prefabs/prefab/audio";
    SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    engine::OpenSoundDevice();
    double longest = 0;
    const auto timed = [&](const auto& call) {
        const auto start = steady_clock::now();
        call();
        longest = std::max(longest, duration<double, std::milli>(steady_clock::now() - start).count());
    };
    for (auto _ : state) {
        engine::ForgetAllAssets();
        engine::MakeSoundsAhead(folder);
        std::this_thread::sleep_for(seconds(1));
        const auto music = engine::LoadSound(folder + "/musicmain.json");
        int voice = 0;
        timed([&] { voice = engine::Mixer::Play(music, 1, true); });
        std::this_thread::sleep_for(milliseconds(20));
        for (const char* name : {"click", "win", "newcard", "lose"}) {
            const auto sound = engine::LoadSound(folder + "/" + name + ".json");
            timed([&] { engine::Mixer::Play(sound, 1, false); });
        }
        timed([&] { engine::Mixer::Stop(voice); });
    }
    engine::CloseSoundDevice();
    state.counters["halt_ms"] = longest;
}
BENCHMARK(SoundsAndMusic)->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace ZQ
