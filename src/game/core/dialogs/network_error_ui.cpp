/*
 * Connects the buttons of three connection windows. Each handler first starts the way out, back to
 * the login or a new connection to the scene server, and then destroys its window.
 */
#include "game/core/dialogs/network_error_ui.h"

#include "game/account/login_controller.h"
#include "game/app/global_mgr.h"
#include "net/scene_pomelo_client_helper.h"

namespace ZQ {

void NetworkErrorUIInMainUI::Created() {
    backToLogin->clicked.Add(this, &NetworkErrorUIInMainUI::OnBackToLogin);
    retry->clicked.Add(this, &NetworkErrorUIInMainUI::OnRetry);
}

void NetworkErrorUIInMainUI::OnBackToLogin() {
    GlobalMgr::instance->BackToLogin();
    DestroyUI();
}

void NetworkErrorUIInMainUI::OnRetry() {
    // Without the helper, the button just closes the window.
    if (ScenePomeloClientHelper::instance) ScenePomeloClientHelper::instance->ReconnectSceneServer();
    DestroyUI();
}

void NetworkErrorLoginFailed::Created() { confirm->clicked.Add(this, &NetworkErrorLoginFailed::OnConfirm); }

void NetworkErrorLoginFailed::OnConfirm() {
    // Asked for even when the login is the current state, unlike in LeaveForLogin.
    GlobalMgr::instance->BackToLogin();
    DestroyUI();
}

void NetworkErrorUI::Created() { confirm->clicked.Add(this, &NetworkErrorUI::OnConfirm); }

void NetworkErrorUI::OnConfirm() {
    GlobalMgr::instance->BackToLogin();
    if (LoginController::instance) LoginController::instance->ShowBtnGroup();
    DestroyUI();
}

}  // namespace ZQ
