/*
 * A window that becomes enabled destroys the one enabled before it and takes over the reference
 * kept here, through which Close reaches it.
 */
#include "game/core/dialogs/connection_window.h"

#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"

namespace ZQ {
namespace {

engine::Ref<ConnectionWindow> openConnectionWindow;

}  // namespace

void ConnectionWindow::Close() {
    if (openConnectionWindow) openConnectionWindow->DestroyUI();
}

void ConnectionWindow::Enabled() {
    // Being enabled again must not make a window destroy itself.
    if (openConnectionWindow != this) Close();
    openConnectionWindow = this;
}

void ConnectionWindow::LeaveForLogin() {
    if (GameStateController::instance->curStateType() != GameStateType::Login) GlobalMgr::instance->BackToLogin();
    DestroyUI();
}

}  // namespace ZQ
