/*
 * Leads the scene connection through a chain in which each step starts from the answer to the one
 * before: connect, check the channel, check the version. Report ends the chain and uses up the
 * stored callback. A reconnect runs the same chain with OnReconnect as that callback, which then
 * logs in, plans another attempt or tells the player why it stops. The count of attempts outlives
 * each single chain and goes back to 0 when a login succeeds, when the error box is shown or when
 * Clear is called from elsewhere.
 */
#include "net/scene_pomelo_client_helper.h"

#include "base/clock.h"
#include "base/event_mgr.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "net/messages/login.h"
#include "net/net_host.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

constexpr auto scene = PomeloClientType::SceneServer;
// Compared with "greater than": a failure at a count of 5 still plans another attempt, one at 6
// asks the player.
constexpr int maxRetries = 5;

}  // namespace

ScenePomeloClientHelper::~ScenePomeloClientHelper() {
    // A newer helper may have taken the place already; its pointer must stay.
    if (instance == this) instance = nullptr;
}

void ScenePomeloClientHelper::Login(std::function<void(const NetworkMsgResponse&)> callback) {
    ZQLogger::Log(LogModule::Login, "Login  time ", DeviceNow());
    // Drops the former callback, a planned attempt and the wait for a login result, so that none
    // of them can act on this new chain. It also sets the count to 0, which ReconnectSceneServer
    // has to make up for.
    Clear();
    _connectCallback = std::move(callback);
    // With the connection up, only the two checks are left to do.
    if (PomeloStatueMgr::IsServerConnected()) return CheckWhiteList();
    if (const std::string why = NetHost::instance->StartServer(); !why.empty())
        return Report(static_cast<int>(PomeloCode::SERVER_NOT_RUN), why);
    // Refused while a connect is in flight, which then answers this call.
    PomeloStatueMgr::ConnectServer(scene, [this](const PomeloResult& result) {
        ZQLogger::Log(LogModule::Login, "connect result is ", result.code, " error ", result.errorMsg);
        if (NetworkHelper::CheckPomeloCodeIsFailed(result.code)) return Report(result.code, result.errorMsg);
        PomeloStatueMgr::SetClientState(scene, PomeloClientState::Connected);
        CheckWhiteList();
    });
}

void ScenePomeloClientHelper::Clear() {
    _attempts = 0;
    _connectCallback = nullptr;
    // The timed function holds this only weakly, so letting go of it here cancels the attempt
    // without touching the timer.
    _plannedAttempt = nullptr;
    EventMgr::instance->UnRegisterAction(EventName::LoginCallback, this, &ScenePomeloClientHelper::OnLoginCallback);
}

void ScenePomeloClientHelper::CheckWhiteList() {
    const NetHost::Client client = NetHost::instance->client();
    PomeloMsgSender::SendCheckWhiteList(client.channelName, client.channelType, [this](const auto& reply) {
        // A refusal ends the chain here; the version is asked for only after the channel has
        // passed.
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) return Report(reply.code, reply.errorMsg);
        CheckVersion();
    }).OnLost(FailWhenUnreadable());
}

void ScenePomeloClientHelper::CheckVersion() {
    ZQLogger::Log(LogModule::Login, "send version check");
    const NetHost::Client client = NetHost::instance->client();
    PomeloMsgSender::SendVerifyDeviceVersion(Constant::APP_VERSION(), Constant::RES_VERSION(), Constant::PLATFORM,
                                             Str(client.channelName, "_", client.channelType), client.country,
                                             [this](const auto& reply) {
                                                 std::vector<std::string> addresses;
                                                 for (const auto& url : reply.downLoadUrlArray)
                                                     addresses.push_back(url.downLoadUrl);
                                                 // Success and refusal are passed on alike, with the
                                                 // code as it came. The addresses go along because
                                                 // OnReconnect opens the first of them when the app
                                                 // itself is too old.
                                                 Report(reply.code, reply.errorMsg, std::move(addresses));
                                             })
        .OnLost(FailWhenUnreadable());
}

void ScenePomeloClientHelper::Report(int code, const std::string& msg, std::vector<std::string> url) {
    // The member is emptied before the call, since the callback may start another Login and store
    // a new one. Emptying it afterwards would wipe that out. A second Report finds nothing and
    // does nothing.
    if (const auto callback = std::exchange(_connectCallback, nullptr)) callback({code, msg, std::move(url)});
}

std::function<void()> ScenePomeloClientHelper::FailWhenUnreadable() {
    return [this] {
        // Speaks up only while the connection stands, when nobody else would notice the missing
        // answer. After a loss it keeps quiet, so that one failure does not set off two attempts.
        if (PomeloStatueMgr::IsServerConnected()) Report(static_cast<int>(PomeloCode::Failed), "");
    };
}

void ScenePomeloClientHelper::ReconnectDelay(float seconds) {
    NetHost& host = *NetHost::instance;
    // The limit is tested only when no attempt is planned: one that is already on its way still
    // gets its chance before the player is asked.
    if (!_plannedAttempt && HasFailedTooOften()) return AskThePlayer();
    host.OpenWaitMsg();
    // A second call while an attempt waits changes neither its time nor its number; it only shows
    // the overlay.
    if (_plannedAttempt) return;
    _plannedAttempt = std::make_shared<char>();
    host.RunAfter(seconds, [this, planned = std::weak_ptr(_plannedAttempt)] {
        // Expired means that Clear or another Login came in between. Otherwise the attempt calls
        // Login, whose Clear drops the plan and so makes room for the next one.
        if (!planned.expired()) ReconnectSceneServer();
    });
}

// Behind the login window the attempts go on until its bar is full.
bool ScenePomeloClientHelper::HasFailedTooOften() const {
    const NetHost& host = *NetHost::instance;
    // With the login window up the number does not matter, but at least one attempt must have been
    // made: a full bar at a count of 0 still lets the first one run.
    return host.isLoginUIShow() ? _attempts > 0 && host.isProgressFull() : _attempts > maxRetries;
}

void ScenePomeloClientHelper::ReconnectSceneServer() {
    const int former = _attempts;  // another login forgets them
    NetHost::instance->ReloadChannelLogin();
    Login([this](const NetworkMsgResponse& response) { OnReconnect(response); });
    // Set after Login, which has just put it to 0. With 2 attempts behind it, this one leaves 3.
    _attempts = former + 1;
}

void ScenePomeloClientHelper::OnReconnect(const NetworkMsgResponse& response) {
    NetHost& host = *NetHost::instance;
    const auto code = static_cast<PomeloCode>(response.code);
    if (code == PomeloCode::Success) {
        // Registered before the login begins, so that its result cannot be missed. Login has
        // removed any former registration, so there is just one.
        EventMgr::instance->RegisterAction(EventName::LoginCallback, this, &ScenePomeloClientHelper::OnLoginCallback);
        return host.BeginLogin();
    }
    if (code == PomeloCode::Client_ISBIGVERSION) {
        AskThePlayer();
        return host.ShowNote(Constant::IDS_CLIENT_BIG_VERSION);  // over that window
    }
    // Trying again cannot cure these, so they leave the loop. Any other failure plans the next
    // attempt a second later, until HasFailedTooOften stops it.
    const bool isFinal = code == PomeloCode::APP_VERSION_ERROR || code == PomeloCode::RES_VERSION_ERROR ||
                         code == PomeloCode::SERVER_NOT_RUN;
    if (!isFinal) return ReconnectDelay(1);
    host.CloseWaitMsg();
    if (code == PomeloCode::APP_VERSION_ERROR) host.ShowAppUpdate(response.url.empty() ? "" : response.url.front());
    if (code == PomeloCode::RES_VERSION_ERROR) host.ShowResourceUpdate();
    if (code == PomeloCode::SERVER_NOT_RUN) host.ShowServerNotRun(response.msg);
}

void ScenePomeloClientHelper::AskThePlayer() {
    NetHost& host = *NetHost::instance;
    host.CloseWaitMsg();
    host.isLoginUIShow() ? host.ShowLoginFailed() : ShowErrorBox();
}

void ScenePomeloClientHelper::ShowErrorBox() {
    // If the player goes on, the next loss has the full number of attempts again. The login
    // window's branch in AskThePlayer leaves the count as it is.
    _attempts = 0;
    NetHost::instance->ShowNetworkError();
}

void ScenePomeloClientHelper::OnLoginCallback(int code) {
    // One result for each registration: a later login that did not come from a reconnect must not
    // restore the game from here.
    EventMgr::instance->UnRegisterAction(EventName::LoginCallback, this, &ScenePomeloClientHelper::OnLoginCallback);
    if (NetworkHelper::CheckPomeloCodeIsFakeUserUsed(code)) return;  // the login closes the connection and tries again
    // The count stays, because the connection came up but the player is still not in.
    if (NetworkHelper::CheckPomeloCodeIsFailed(code)) return NetHost::instance->ShowLoginFailed();
    ZQLogger::Log(LogModule::Login, "reconnecting succeed");
    _attempts = 0;
    // The game is restored before the event goes out, so its listeners run after that call.
    NetHost::instance->RestoreGame();
    EventMgr::instance->TriggerAction(EventName::Reconnect);
}

}  // namespace ZQ
