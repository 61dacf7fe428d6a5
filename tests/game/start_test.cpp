// From the first scene to the login, with every feature absent.

#include <gmock/gmock.h>

#include "account/login_controller.h"
#include "core/app/game_state_controller.h"
#include "core/app/start_game.h"
#include "core/base/log.h"
#include "engine/scene.h"
#include "source_content.h"
#include "temp_home.h"

namespace ZQ {
namespace {

TEST(Start, ReachesTheLoginWithoutAnyFeature) {
    // The log lines are collected in a vector that is declared before the capture, so it is still
    // there whenever the callback writes into it.
    const TempHome home;
    const SourceContent content;
    std::vector<std::string> lines;
    const LogCapture log([&](std::string_view line) { lines.emplace_back(line); });
    StartGame();
    // Two frames of 20 ms must be enough for the whole way to the login, as nothing else here
    // drives the engine.
    engine::Engine::Frame(0.02f);
    engine::Engine::Frame(0.02f);
    EXPECT_EQ(GameStateController::instance->curStateType(), GameStateType::Login);
    EXPECT_EQ(engine::CurrentScene(), "Login");
    for (auto& l : lines) std::cout << l << "\n";
    EndGame();
}

}  // namespace
}  // namespace ZQ
