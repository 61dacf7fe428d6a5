/*
 * Hands the results of outside logins to LoginController and sets the game on its way to the login
 * state. A result that arrives while there is no LoginController is dropped.
 */
#include "game/app/login_helper.h"

#include "base/zq_logger.h"
#include "game/account/login_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "net/ip_mgr.h"

namespace ZQ {
namespace {

// LoginState::OnEnter creates the LoginController if there is none, which may happen only after
// BackToLogin has started this routine, hence the wait. If one exists already, its login expires
// at once.
engine::Routine ExpireLogin() {
    while (!LoginController::instance) co_await engine::NextFrame{};
    LoginController::instance->SetExpireTimeIsNow();
}

}  // namespace

LoginHelper* LoginHelper::instance = nullptr;

void LoginHelper::Destroyed() {
    if (instance == this) instance = nullptr;
}

// What these texts hold is secret: it logs the player in.
void LoginHelper::WXLoginCallback(const std::string& val) {
    ZQLogger::Log(LogModule::Debug, "WeChat Login callback is ");
    if (const auto login = LoginController::instance) login->OnWeChatCalkkback(val);
}
void LoginHelper::WXRefreshCallback(const std::string& val) {
    ZQLogger::Log(LogModule::Debug, "WeChat Refresh token callback is ");
    if (const auto login = LoginController::instance) login->OnWeChatRefreshCallback(val);
}
void LoginHelper::OnQQJarCallBack(const std::string& response) {
    if (const auto login = LoginController::instance) login->OnQQLoginCallback(response);
}

// Needs IPMgr and GameStateController to exist; GlobalMgr::Started makes IPMgr just before it
// calls this.
void LoginHelper::Boot() {
    IPMgr::instance->SetIPConfig("Channel");
    GameStateController::instance->SetNextState(GameStateType::Login);
}

void LoginHelper::HelpQQSwitch() { CoroutineHelper::StartCoroutineBehaviour(ExpireLogin()); }

}  // namespace ZQ
