// From the start to the login, as the player's first and every later start of the day.

#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>

#include "base/log.h"
#include "base/setting.h"
#include "engine/scene.h"
#include "engine/window/back_end.h"
#include "game/app/game_state_controller.h"
#include "game/app/start_game.h"

namespace ZQ {
namespace {

// The instance is null before the game has started, and the scene is checked as well as the state,
// so a state that is set before its scene is there does not end the wait.
bool IsAtLogin() {
    const GameStateController* states = GameStateController::instance;
    return states && states->curStateType() == GameStateType::Login && engine::CurrentScene() == "Login";
}

void Start(benchmark::State& state, bool inWindow) {
    const LogCapture quiet([](std::string_view) {});
    SetSetting("streaming", BINARY_DIR "/streaming");
    SetSetting("video", "offscreen");
    // The process id keeps benchmarks that run side by side out of each other's files. The folder
    // stays from one iteration to the next, so only the first finds it empty.
    const std::string home = std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    SetSetting("home", home);
    for (auto _ : state) {
        StartGame(inWindow ? engine::MakeWindowBackEnd("start") : nullptr);
        while (!IsAtLogin()) engine::Engine::Frame(0.02f);
        // Ending the game is not part of a start, so its time is left out.
        state.PauseTiming();
        EndGame();
        state.ResumeTiming();
    }
    std::filesystem::remove_all(home);
}

void StartHeadless(benchmark::State& state) { Start(state, false); }
void StartInWindow(benchmark::State& state) { Start(state, true); }  // until the login has been drawn
BENCHMARK(StartHeadless)->Unit(benchmark::kMillisecond);
BENCHMARK(StartInWindow)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace ZQ
