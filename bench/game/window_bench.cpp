// What it takes to open a window: anew from its layout, and one that was closed. The aim for the latter is 2 ms.

#include <benchmark/benchmark.h>

#include "base/log.h"
#include "game/app/start_game.h"
#include "game/core/settings/setting_controller.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {
namespace {

void OpenSettings(benchmark::State& state, bool anew) {
    const LogCapture quiet([](std::string_view) {});
    StartGame();
    for (int frame = 0; frame < 3; ++frame) engine::Engine::Frame(0.02f);
    SettingController& settings = *SettingController::instance;
    settings.OpenSettingUI(nullptr);
    for (auto _ : state) {
        UIManager::currentUI()->active(false);
        if (anew) settings.Clear(false);
        settings.OpenSettingUI(nullptr);
        engine::Engine::Frame(0.02f);
    }
    EndGame();
}
BENCHMARK_CAPTURE(OpenSettings, closed, false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenSettings, anew, true)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace ZQ
