/*
 * Adds buttons that feed invented service answers into the same listeners and controllers that
 * real answers reach. Sign-in buttons first choose a login way and then hand in a reply as text,
 * while the others call a listener or manager directly. Each button carries a condition, either
 * the login screen or the main screen, that matches the place where its answer makes sense.
 */
#include "game/account/platforms/developer_sign_ins.h"

#include "base/json.h"
#include "base/text.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/account/platforms/game_center_manager.h"
#include "game/account/platforms/rh_sdk_contrller.h"
#include "game/account/platforms/rh_sdk_listener.h"
#include "game/account/quick_event_listener.h"
#include "game/app/game_state_controller.h"
#include "game/app/login_helper.h"
#include "game/core/developer/developer_buttons.h"

namespace ZQ {
namespace {

// Being in the login state is not enough: the login window must be showing too, as the buttons act
// on its controller.
bool IsAtTheLogin() {
    return GameStateController::instance->curStateType() == GameStateType::Login &&
           LoginController::instance->isLoginUIShow();
}

bool IsOnTheMainScreen() { return MainUI::instance != nullptr; }

// Chooses the way, and answers as the service would.
void OfferSignIn(const char* title, LoginWay way, const char* callback, std::string answer) {
    // Everything is captured by copy, since the button is pressed long after RegisterSignInButtons
    // has returned and its local replies are gone.
    const auto signIn = [=] {
        // The click goes first so that the login way is chosen before the answer to it arrives.
        LoginController::instance->OnLoginBtnClick(way);
        LoginHelper::instance->Call(callback, answer);
    };
    RegisterDeveloperButton(title, signIn, IsAtTheLogin);
}

void PlayRhSession() {
    RhSDKContrller& sdk = RhSDKContrller::Instance();
    RhSDKListener::instance->RhSdkInitSuccess("");
    // Login also gives the listener this login way, which the success on the next line passes on
    // with its message. With a channel type of 0 the way is "Rh0".
    sdk.Login(Str("Rh", sdk.GetCurrentChannelType()));
    RhSDKListener::instance->RhSdkLoginSuccess("rh-developer");
    sdk.CreatRole(Str(Accout::numberID()), Accout::nickName());
    sdk.Enter(Str(Accout::numberID()), Accout::nickName());
    sdk.Logout();
    RhSDKListener::instance->RhSdkLogoutSuccess("");
}

void PlayRhFailures() {
    // The callbacks are called by name, as text, so each must stay in the listener's described
    // list under exactly this spelling.
    for (const char* callback : {"RhSdkInitFail", "RhSdkLoginFail", "RhSdkLoginCancel", "RhSdkLogoutFail"})
        RhSDKListener::instance->Call(callback, "failed");
}

void PlayRhExit() {
    RhSDKContrller::Instance().Exit();
    RhSDKListener::instance->RhSdkExitCustom("");
}

void HandInGameCenterPlayer() {
    // The fields are filled by position: data, puk, sig. The manager sends the JSON to the server,
    // and only the server's reply decides what follows.
    const GameCenterVerifyData player{"developer", "key", "signature"};
    GameCenterManager::GetInstance().IOSGameGameCenterVerifySuccess(ToJson(player));
}

}  // namespace

void RegisterSignInButtons() {
    // Also filled by position: access token, lifetime in seconds, openid, refresh token. A
    // lifetime of 7200 makes the login record valid for two hours.
    const WeChatData weChat{"token", 7200, "wechat-developer", "refresh"};
    const QQLoginData qq{.openid = "qq-developer", .access_token = "token"};
    OfferSignIn("WeChat", LoginWay::WechatPlatform, "WXLoginCallback", ToJson(weChat));
    OfferSignIn("WeChat refreshes", LoginWay::WechatPlatform, "WXRefreshCallback", ToJson(weChat));
    // A non-zero errcode is what LoginController::OnWechatCallback treats as a failure; the other
    // fields may stay empty because they are not read then.
    OfferSignIn("WeChat fails", LoginWay::WechatPlatform, "WXLoginCallback", ToJson(WeChatData{.errcode = 40029}));
    OfferSignIn("QQ", LoginWay::QQ, "OnQQJarCallBack", ToJson(qq));
    OfferSignIn("QQ fails", LoginWay::QQ, "OnQQJarCallBack", ToJson(QQLoginData{.ret = 100030}));
    RegisterDeveloperButton(
        "Channel fails", [] { QuickEventListener::instance->onLoginFailed("failed"); }, IsAtTheLogin);

    RegisterDeveloperButton(
        "Channel switches account",
        [] {
            QuickEventListener::instance->onSwitchAccountSuccess({"channel-developer", "Developer", "token"});
        },
        IsOnTheMainScreen);
    RegisterDeveloperButton("Game Center", HandInGameCenterPlayer, IsOnTheMainScreen);
    RegisterDeveloperButton("Rh session", PlayRhSession, IsOnTheMainScreen);
    RegisterDeveloperButton("Rh fails", PlayRhFailures, IsOnTheMainScreen);
    RegisterDeveloperButton(
        "Rh switches account", [] { RhSDKListener::instance->SwitchAccount("rh-developer"); }, IsOnTheMainScreen);
    RegisterDeveloperButton("Rh exit", PlayRhExit, IsOnTheMainScreen);
}

}  // namespace ZQ
