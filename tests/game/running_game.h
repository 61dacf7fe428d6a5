/*
 * Starts the game for each test and ends it afterwards, with frames stepped by hand instead of in
 * real time. The device clock reads deviceNow, which no frame moves, so a test changes the date by
 * assigning to it.
 */
#pragma once
// The whole game, headless, from its first scene to the login. Nothing is logged that a player's start would not log.

#include <gmock/gmock.h>

#include "base/clock.h"
#include "base/log.h"
#include "engine/clock.h"
#include "engine/widget.h"
#include "game/app/game_state_controller.h"
#include "game/app/start_game.h"
#include "game/core/ui/ui_root_manager.h"
#include "net/pomelo_statue_mgr.h"
#include "source_content.h"
#include "temp_home.h"

namespace ZQ {

class RunningGame : public testing::Test {
protected:
    RunningGame() {
        SetDeviceClock([this] { return deviceNow; });
        StartGame();
        Frames(2);
    }
    ~RunningGame() override {
        EndGame();
        SetDeviceClock({});
    }

    static void Frames(int count, float seconds = 0.02f) {
        for (int i = 0; i < count; ++i) engine::Engine::Frame(seconds);
    }
    // At the default 0.02 s a second takes 50 frames; the added half rounds, so 0.1 s gives 5.
    static void Wait(float seconds) { Frames(static_cast<int>(seconds * 50 + 0.5f)); }

    static GameStateController& states() { return *GameStateController::instance; }
    static void Enter(GameStateType type) {
        states().SetNextState(type, true);
        Frames(1);
    }
    static std::string Toast() {
        const engine::Node* window = UIRootManager::kept()->node()->Child("Notes");
        return window && window->active() ? window->Below<engine::Label>()->text() : "";
    }

    long long deviceNow = 1'700'000'000'000;
    TempHome home;
    SourceContent content;
    std::vector<std::string> logged;
    // Declared after logged, so it is built later and destroyed earlier than the vector it writes
    // to, and is listening before StartGame runs.
    LogCapture log{[this](std::string_view line) { logged.emplace_back(line); }};
};

}  // namespace ZQ
