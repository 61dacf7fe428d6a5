// The part of LoginController that deals with services outside. What they answer is secret: none of it is logged.

#include <ranges>

#include "base/json.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "engine/host.h"
#include "game/account/login/login_model.h"
#include "game/account/login/login_ui.h"
#include "game/account/login_controller.h"
#include "game/account/platforms/game_center_manager.h"
#include "game/account/platforms/iap_helper.h"
#include "game/account/platforms/sign_in_data.h"
#include "game/account/quick_event_listener.h"
#include "net/messages/login.h"

namespace ZQ {
namespace {

constexpr const char* weChatHost = "WXLogin.WXLoginHelper";
// The one errcode that makes OnWeChatRefreshCallback discard the stored refresh token.
constexpr int refusedRefreshToken = 40030;

// An empty reply, the word "failed" and text that does not parse all end as no data, so callers
// have a single case to test.
std::optional<WeChatData> ReadWeChatReply(const std::string& reply) {
    return reply.empty() || reply == "failed" ? std::nullopt : FromJson<WeChatData>(reply);
}

// The action may put another in its own place.
void RunFinish(const std::function<void()> finish) {
    if (finish) finish();
}

}  // namespace

void LoginController::WeChatAutoLogin(std::function<void()> finish) {
    // The action is stored because the host answers later, through a callback that ends in
    // OnWechatCallback.
    _wechatLoginFinish = std::move(finish);
    const LoginUserInfo* record = _loginModel->RecordOf(LoginWay::WechatPlatform);
    // A record that is still valid needs no host call. An expired one with a refresh token is
    // renewed, and without one the full WeChat login starts.
    if (record && !record->isExpired()) return RunFinish(_wechatLoginFinish);
    if (record && !record->refreshToken.value_or("").empty())
        engine::Host::Current().Call({weChatHost, "RefreshToken", {*record->refreshToken}});
    else
        engine::Host::Current().Call({weChatHost, "loginWeixin", {IAPHelper::WXApi()}});
}

void LoginController::OnWeChatCalkkback(const std::string& reply) {
    ZQLogger::Log(LogModule::Login, "GetWechatAuthInfo call back ");
    OnWechatCallback(ReadWeChatReply(reply));
}

void LoginController::OnWeChatRefreshCallback(const std::string& reply) {
    ZQLogger::Log(LogModule::Login, "refresh we chat call back ");
    const auto data = ReadWeChatReply(reply);
    // Other replies, good or bad, take the common path. Only the refused token needs more: it is
    // emptied, so that the next WeChatAutoLogin starts a full login instead of offering the same
    // token again.
    if (!data || data->errcode != refusedRefreshToken) return OnWechatCallback(data);
    if (!isNewPlayer()) _loginModel->loginUserInfo()->refreshToken = "";
    // Passing no data ends the attempt as a failure with an empty message.
    OnWechatCallback(std::nullopt);
    ZQLogger::Log(LogModule::Login, "Invaid Refresh token");
}

void LoginController::OnWechatCallback(const std::optional<WeChatData>& data) {
    // The model is tested as well, since a reply can arrive when the controller holds none.
    if (!data || !_loginModel) return SignInFailed("");
    if (data->errcode != 0) return SignInFailed(Str("WeChat Login Failed ", data->errcode));
    LoginUserInfo& record = _loginModel->RecordFor(LoginWay::WechatPlatform);
    // The new refresh token is stored before the finish action runs, as that action may already
    // use the record.
    record.refreshToken = data->refresh_token;
    record.SignIn(data->openid, data->access_token, std::chrono::seconds(data->expires_in));
    RunFinish(_wechatLoginFinish);
}

void LoginController::QQAutoLogin(std::function<void()> finish) {
    _qqLoginFinish = std::move(finish);
    const LoginUserInfo* record = _loginModel->RecordOf(LoginWay::QQ);
    if (record && !record->isExpired()) return RunFinish(_qqLoginFinish);
    engine::Host::Current().Call({"com.tarnwick.ZQ.MainActivity", "QQLogin", {}});
}

void LoginController::OnQQLoginCallback(const std::string& reply) {
    ZQLogger::Log(LogModule::Login, "QQ login call back");
    const auto data = FromJson<QQLoginData>(reply);
    if (!data || !_loginModel) return SignInFailed("");
    if (data->ret != 0) return SignInFailed(Str("QQ Login Failed ", data->ret));
    // The record is valid for 720 hours, which is 30 days, whatever expires_in says in the reply.
    _loginModel->RecordFor(LoginWay::QQ).SignIn(data->openid, data->access_token, std::chrono::hours(720));
    RunFinish(_qqLoginFinish);
}

// Reports the message first and then abandons the attempt; the failure paths of the outside logins
// meet here.
void LoginController::SignInFailed(const std::string& msg) {
    LoginFailed(msg);
    GiveUpLogin();
}

void LoginController::OnThirdPlatformLoginAuto() {
    // The record is dereferenced without a test, so a current login record must exist before this
    // is called.
    const LoginUserInfo& record = *_loginModel->loginUserInfo();
    SendOutsideLogin(record.lastLoginWay.value_or(""), record.lastLoginSdkID.value_or(""), "");
}

void LoginController::OnQuickLogin(std::function<void()> finish) {
    _quickLoginFinish = std::move(finish);
    const LoginUserInfo* record = _loginModel->RecordOf(LoginWay::QK);
    const QuickEventListener& listener = *QuickEventListener::instance;
    // A switched account comes before the expiry test, because a record that is still valid would
    // belong to the previous account. It signs in with the user the listener kept, without opening
    // the channel's login.
    if (record && listener.IsSwitch()) return QkSDKSendMsgToPomelo(listener.GetCurrentUserInfo());
    if (record && !record->isExpired()) return RunFinish(_quickLoginFinish);
    ChannelSDKLogin();
}

void LoginController::ChannelSDKLogin() {
    // The flag stays true while the channel's own login runs, and QkSDKSendMsgToPomelo sets it
    // back.
    if (_loginUI) _loginUI->isLoginFormThirdplatform = true;
    ChannelSDK::Login();
}

void LoginController::QkSDKSendMsgToPomelo(const ChannelUser& user) {
    // The channel type is packed into the ID so that SendQuickLoginMsg can recover it. For type 7
    // and uid "abc" the parts are "QK", "7" and "abc", joined by qkFlag.
    const std::string id = Str("QK", qkFlag, ChannelSDK::channelType(), qkFlag, user.uid);
    _loginModel->RecordFor(LoginWay::QK).SignIn(id, user.token, std::chrono::hours(24));
    if (_loginUI) _loginUI->isLoginFormThirdplatform = false;
    RunFinish(_quickLoginFinish);
}

void LoginController::SendQuickLoginMsg() {
    const std::string id = _loginModel->loginUserInfo()->lastLoginSdkID.value_or("");
    std::vector<std::string> pieces;
    for (const auto piece : std::views::split(id, std::string_view(qkFlag)))
        pieces.emplace_back(piece.begin(), piece.end());
    // Splitting the ID must give the prefix, the type and the uid. With "QK", "7" and "abc", piece
    // 2 is sent as the uid and piece 1 as the type; fewer pieces fail the login.
    if (pieces.size() < 3) return SignInFailed("");
    SendOutsideLogin("QK", pieces[2], pieces[1]);
}

void LoginController::SendOutsideLogin(const std::string& platform, const std::string& uid, const std::string& type) {
    // The token is read from the current record, so the sign-in must have been stored there before
    // sending.
    const Protocol::ThirdPartyLoginModel player{uid, _loginModel->loginUserInfo()->token.value_or(""), type};
    GiveUpWhenLost(
        PomeloMsgSender::SendThirdPlatfromLogin(platform, ToJson(player), _loginModel->cFrom(), Constant::REGION,
                                                [this](const Reply& reply) { OnThirdPlatformLoginCallback(reply); }));
}

void LoginController::SetExpireTimeIsNow() {
    if (_loginModel) _loginModel->SetThirdPlatformExpireTimeIsNow();
}

engine::Routine LoginController::WaitForGameCenterLogin() {
    co_await engine::Seconds{2};
    GameCenterManager::GetInstance().Login();
}

void LoginController::SetGameCenterID(const std::string& id) {
    // A new player has no account to attach the ID to, so the call is ignored.
    if (isNewPlayer()) return;
    _loginModel->loginUserInfo()->guestID = id;
    _loginModel->SaveLoginUserInfo();
}

}  // namespace ZQ
