/*
 * Reacts to the second channel's reports: a login message is passed to subscribers, an account
 * switch leads back to the login state, and exits either ask the player or end the program. The
 * message of a switch is kept so that a later login can read it.
 */
#include "game/account/platforms/rh_sdk_listener.h"

#include "base/zq_logger.h"
#include "data/constant.h"
#include "engine/engine.h"
#include "game/account/platforms/rh_sdk_contrller.h"
#include "game/app/game_state_controller.h"
#include "game/app/states/login_state.h"
#include "game/core/dialogs/quit_game_confirm_ui.h"

namespace ZQ {

void RhSDKListener::Destroyed() {
    // The pointer is cleared only if it still names this object, so a listener created before the
    // old one is destroyed stays reachable.
    if (instance == this) instance = nullptr;
}

void RhSDKListener::RhSdkInitSuccess(const std::string& /*msg*/) { ZQLogger::Log(LogModule::Login, "Init Success"); }

void RhSDKListener::RhSdkInitFail(const std::string& /*msg*/) { ZQLogger::Log(LogModule::Login, "Init Fail"); }

void RhSDKListener::RhSdkLoginSuccess(const std::string& msg) {
    // An empty message is no login, and subscribers never hear of it.
    if (!msg.empty()) GetloginTokenEvent(msg, _loginWay);
}

void RhSDKListener::SwitchAccount(const std::string& msg) {
    GameStateController::instance->SetNextState(GameStateType::Login);
    LoginState::SetAutoLogin();
    RhSDKContrller::Instance().RhNeedLoadFromDisk = false;
    _userMsg = msg;
    _isSwitch = true;
}

void RhSDKListener::RhSdkExitCustom(const std::string& /*msg*/) {
    QuitGameConfirmUIController::instance->OpenQuitGameConfirmUI(Constant::QUIT_GAME_CONFIRM_TITLE,
                                                                 Constant::QUIT_GAME_CONFIRM_HELP);
}

// This one quits at once, without the question that RhSdkExitCustom puts to the player.
void RhSDKListener::RhSdkExitSuccess(const std::string& /*msg*/) { engine::Engine::Quit(); }

}  // namespace ZQ
