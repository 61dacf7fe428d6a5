/*
 * Puts two shortcut buttons on the developer panel; the callback captures nothing and reads both
 * controllers anew whenever it runs.
 */
#include "core/developer/developer_panel.h"

#include "account/login_controller.h"
#include "core/app/game_state_controller.h"
#include "engine/developer.h"
#include "engine/scene.h"

namespace ZQ {

void DeveloperPanel::Created() {
    engine::Developer::Panel(this, [] {
        // Tested first, because the other branch calls the same instance.
        if (!GameStateController::instance) {
            if (engine::Developer::Button("Start the game")) engine::LoadScene("Start");
        } else if (LoginController::instance) {
            if (engine::Developer::Button("Guild war"))
                GameStateController::instance->SetNextState(GameStateType::UnionWarState);
        }
    });
}

}  // namespace ZQ
