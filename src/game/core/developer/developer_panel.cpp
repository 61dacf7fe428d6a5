/*
 * Draws a panel that follows the state of the game: without a GameStateController it offers only
 * to load the Start scene, and once there is a LoginController too it offers the game's actions
 * and the registered buttons. With the first but not the second it stays empty. The state is asked
 * at each drawing, so the buttons change by themselves.
 */
#include "game/core/developer/developer_panel.h"

#include "engine/developer.h"
#include "engine/scene.h"
#include "game/account/login_controller.h"
#include "game/app/game_state_controller.h"
#include "game/core/assets/hot_update_mgr.h"
#include "game/core/developer/developer_buttons.h"
#include "net/http/http_msg_sender.h"

namespace ZQ {

void DeveloperPanel::Created() {
    engine::Developer::Panel(this, [] {
        if (!GameStateController::instance) {
            if (engine::Developer::Button("Start the game")) engine::LoadScene("Start");
        } else if (LoginController::instance) {
            if (engine::Developer::Button("Guild war"))
                GameStateController::instance->SetNextState(GameStateType::UnionWarState);
            // Without a NetHost the button is not even drawn.
            if (NetHost::instance && engine::Developer::Button("Failed request")) HttpMsgSender::Test404({});
            if (engine::Developer::Button("Update")) HotUpdateMgr::instance->BeginNewSmallUpdate();
            if (engine::Developer::Button("Update by list")) HotUpdateMgr::instance->BeganSmallUpdate();
            ShowDeveloperButtons();
        }
    });
}

}  // namespace ZQ
