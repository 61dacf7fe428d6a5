/*
 * Starts the program and takes it down again. Components are registered before the engine starts
 * and the first scene loads.
 */
#include "core/app/start_game.h"

#include "account/login_controller.h"
#include "core/app/level_load_controller.h"
#include "core/app/login_state.h"
#include "core/base/setting.h"
#include "core/register.h"
#include "engine/host.h"
#include "engine/scene.h"

namespace ZQ {

void StartGame(std::unique_ptr<engine::BackEnd> backEnd) {
    RegisterGame();
    engine::Engine::Start(std::move(backEnd));
    // The setting "scene" can name another first scene.
    engine::LoadScene(Setting("scene", "Start"));
}

void EndGame() {
    // Quitting is announced while the engine still runs; the static state is cleared around its
    // stop.
    engine::Host::Current().quitting();
    LoginState::Clear();
    LoginController::instance = nullptr;
    engine::Engine::Stop();
    LevelLoadController::Forget();
}

}  // namespace ZQ
