/*
 * Takes the player from the login window into the game, and logs in again after a reconnect. A
 * chosen way leads to a version check on the scene server; its verdict starts the login or
 * registration, a download, or a return to the buttons. Replies end in SetLoginData, which stores
 * the account and outside battles picks the next game state, or in LoginFailed. _loginStateType
 * links this flow to the window's progress bar, and the model's record supplies the credentials
 * for each automatic login.
 */
#include "game/account/login_controller.h"

#include "base/accurate_timer_mgr.h"
#include "base/convert_helper.h"
#include "base/event_mgr.h"
#include "base/json.h"
#include "base/log.h"
#include "base/zq_logger.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "data/version_mgr.h"
#include "engine/host.h"
#include "game/account/accout.h"
#include "game/account/channel_sdk.h"
#include "game/account/login/login_input_ui.h"
#include "game/account/login/login_model.h"
#include "game/account/login/login_ui.h"
#include "game/account/login/register_ui.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/core/assets/hot_update_mgr.h"
#include "game/core/assets/version_update_ui.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/dialogs/connection_window.h"
#include "game/core/dialogs/network_error_ui.h"
#include "game/core/dialogs/server_not_run.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"
#include "game/guide/ui_guide_mgr.h"
#include "net/custom_pomelo_client.h"
#include "net/messages/login.h"
#include "net/messages/tower.h"
#include "net/net_host.h"
#include "net/network_helper.h"
#include "net/scene_pomelo_client_helper.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

// The field names are the JSON keys that HandleServerNotRun reads, so renaming one changes the
// format.
struct ServerMessage {
    std::string content, title;
};
BOOST_DESCRIBE_STRUCT(ServerMessage, (), (content, title))

constexpr int fakeUserWait = 2000;  // ms

bool IsInState(GameStateType type) { return GameStateController::instance->curStateType() == type; }

// Each other state counts as a battle here, Reconneting and WarAcademy included. There a login
// reply neither changes the game state nor brings up the buttons.
bool IsOutsideBattles() { return IsInState(GameStateType::Login) || IsInState(GameStateType::MainUI); }

// None when the login was refused, or says nothing that can be read.
std::optional<Protocol::LoginData> AccountOf(const Protocol::LoginReply& reply) {
    // A refusal and unreadable data both give none; HandleLoginReply tells them apart by the code.
    if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) return std::nullopt;
    return FromJson<Protocol::LoginData>(reply.userBasicInfoStr);
}

// A running game comes before the guide: with isGaming 1 the player goes to Reconneting even if
// the guide stands at "firstbattle". guideName is read from Accout, so SetUserGameInfo must have
// run for this login.
GameStateType StateAfterLogin(const Protocol::LoginData& data) {
    if (data.isGaming == 1) return GameStateType::Reconneting;
    if (Accout::guideName() != "firstbattle") return GameStateType::MainUI;
    if (!UIGuideMgr::instance) UIGuideMgr::Create();
    return GameStateType::WarAcademy;
}

}  // namespace

LoginController::LoginController() {
    // Made in another state, the controller has no pools to create and no music to start;
    // _sdUIConfig then stays null, which is why ClearAll tests it.
    if (!IsInState(GameStateType::Login)) return;
    ZQLogger::Log(LogModule::Login, "lc now state is login");
    _sdUIConfig = SDUIConfig::GetElement("1");
    PoolMgr& pools = PoolMgr::Create();
    pools.CreatePool(Constant::UI_POOL, 0);
    pools.CreatePool(Constant::AUDIO_POOL, 2);
    if (_sdUIConfig && AudioMgr::instance) AudioMgr::instance->PlayMusic(_sdUIConfig->LoginTheme);
}

LoginController::~LoginController() = default;

// Clears what the last visit left behind, the wait for a fake user and the closing callback, but
// keeps an existing model and with it the record.
void LoginController::Init() {
    ReleaseFakeUserTimer();
    LoadUIClosed = nullptr;
    if (!_loginModel) InitLoginModel();
    if (IsInState(GameStateType::Login)) OpenLoginPanel();
    if (!_loginUI) return;
    _loginUI->BeginAnew();
    _loginUI->SetVersionNum();
}

void LoginController::InitLoginModel() { _loginModel = std::make_unique<LoginModel>(*this); }

bool LoginController::isNewPlayer() const { return !_loginModel || !_loginModel->loginUserInfo(); }

void LoginController::OpenLoginPanel() {
    if (UIManager::OpenOrShow(_loginUI, Str(Constant::UI_LOGIN_PATH, "LoginPanel"))) _loginUI->Init(this);
}

void LoginController::OpenLoginInputPanel() {
    if (!UIManager::OpenOrShow(_inputUI, Str(Constant::UI_LOGIN_PATH, "LoginBox"))) return;
    _inputUI->Init(this);
    // With a record the boxes open filled in. The second value is the stored digest, not the
    // password as typed.
    if (const LoginUserInfo* record = _loginModel->loginUserInfo())
        _inputUI->ShowLoginInput(record->lastLoginuserName.value_or(""), record->lastLoginPwd.value_or(""));
}

void LoginController::OpenRegisterPanel() {
    if (UIManager::OpenOrShow(_registerUI, Str(Constant::UI_LOGIN_PATH, "RegisterBox"))) _registerUI->Init(this);
}

void LoginController::DestroyInputUI() {
    if (_inputUI) _inputUI->DestroyUI();
}

void LoginController::OpenGameIllustrateObj() {
    if (_loginUI) _loginUI->OpenGameIllustrateObj();
}

// The bar's routine is stopped before the bar gives way to the buttons. GoOnAfterLoss takes a
// hidden bar as the sign that the player is choosing, so this also ends the automatic retries.
void LoginController::ShowBtnGroup() {
    if (_loginUI) _loginUI->StopProgress();
    SetSliderAndButtonActive(false);
}

void LoginController::SetSliderAndButtonActive(bool sliderVisible) {
    if (_loginUI) _loginUI->SetSliderAndButtonActive(sliderVisible);
}

void LoginController::ShowLoginFailedBox() {
    ShowBtnGroup();
    UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, NetworkErrorLoginFailed::UI_NAME), true);
}

void LoginController::ClearAll() {
    if (_loginUI) _loginUI->DestroyUI();
    DestroyInputUI();
    if (_registerUI) _registerUI->DestroyUI();
    if (IsInState(GameStateType::Login) && _sdUIConfig) AudioMgr::instance->StopMusic(_sdUIConfig->LoginTheme);
}

bool LoginController::isLoginUIShow() const { return _loginUI && _loginUI->node()->activeInScene(); }

// Without a window the bar counts as not full, so GoOnAfterLoss checks the version again instead
// of showing the failure box.
bool LoginController::isProgressFull() const { return _loginUI && _loginUI->isProgressFull(); }

bool LoginController::isUseLoginUILoad() const { return _loginUI && _loginUI->enabled(); }

void LoginController::OnLoginBtnClick(LoginWay way) {
    GlobalMgr::instance->loginWay = way;
    // For the outside services the version check waits until the record holds a valid id and
    // token, since the login after the check reads them from there.
    const auto goOn = [this] { BeginAutoLoginAfterInit(); };
    switch (way) {
        case LoginWay::Guest:
            return _loginModel->OnGuestLoginClick();
        case LoginWay::ManuallyRegister:
            return OpenRegisterPanel();
        case LoginWay::ManuallyLogin:
            return OpenLoginInputPanel();
        case LoginWay::WechatPlatform:
            return WeChatAutoLogin(goOn);
        case LoginWay::QK:
            return OnQuickLogin(goOn);
        case LoginWay::QQ:
            return QQAutoLogin(goOn);
        default:
            return;
    }
}

void LoginController::OnManuallyLogin(const std::string& userName, const std::string& pwd, bool isMd5) {
    _loginModel->OnManuallyLogin(userName, pwd, isMd5);
}

void LoginController::Register(const std::string& userName, const std::string& pwd) {
    _loginModel->Register(userName, pwd);
}

void LoginController::BeginCheckVesrionAnimation() {
    ShowSlider();
    // The state is set before the routine starts, because a routine moves the bar only while the
    // controller is in its state. The other two animations keep the same order.
    _loginStateType = LoginStateType::WaitCheckVersion;
    if (_loginUI) _loginUI->Start(_loginUI->WaitForCheckVersion());
}

void LoginController::BeginSamllUpdateAnimation() {
    _loginStateType = LoginStateType::SmallUpdate;
    if (_loginUI) _loginUI->Start(_loginUI->SmallUpdate());
}

void LoginController::BeginLoginAnimation() {
    _loginStateType = LoginStateType::Login;
    if (_loginUI) _loginUI->Start(_loginUI->Login());
}

void LoginController::LoginWithChceckVersion() {
    // Marks the attempt as a login, so that GoOnAfterLoss may repeat it. BeginRegisterAfterInit
    // sets the flag, and a loss then ends in the failure box.
    _isRegistering = false;
    ScenePomeloClientHelper::instance->Login([this](const auto& response) { OnCheckVersionCallback(response); });
}

void LoginController::BeginAutoLoginAfterInit() {
    BeginCheckVesrionAnimation();
    LoginWithChceckVersion();
}

void LoginController::BeginRegisterAfterInit() {
    _isRegistering = true;
    BeginCheckVesrionAnimation();
    ScenePomeloClientHelper::instance->Login([this](const auto& response) { OnRegisterConnectCallback(response); });
}

// The record is that of the former account while the player chooses or registers: nothing may log in by it then.
void LoginController::GoOnAfterLoss() {
    // A hidden bar means the buttons are showing, and the loss is left alone. Otherwise a login is
    // tried again until the bar is full, while a registration is not repeated.
    if (_loginUI && !_loginUI->isSliderVisible()) return;
    if (_isRegistering || isProgressFull())
        ShowLoginFailedBox();
    else
        LoginWithChceckVersion();
}

void LoginController::OnCheckVersionCallback(const NetworkMsgResponse& response) {
    ZQLogger::Log(LogModule::Login, "checkversion callback ", response.msg);
    if (NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) {
        // DelayBeginLogin is started ahead of BeginLoginAnimation because it looks for the
        // WaitCheckVersion state, which the animation replaces with Login.
        CoroutineHelper::StartCoroutineBehaviour(DelayBeginLogin(WeakSelf<LoginController>()));
        return BeginLoginAnimation();
    }
    // The login state hears of the loss, and tries again until the bar is full.
    if (!HandleVersionVerdict(response, [this] { OnUpdateFinishedLogin(); }))
        NetHost::instance->Disconnect(PomeloClientType::SceneServer, "check version failed " + response.msg);
}

void LoginController::OnRegisterConnectCallback(const NetworkMsgResponse& response) {
    if (NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) {
        // Registration goes out at once, without the pause of DelayBeginLogin. A failed check
        // brings the buttons back here instead of closing the connection.
        BeginRegister();
        return BeginLoginAnimation();
    }
    if (!HandleVersionVerdict(response, [this] { BeginRegister(); })) ShowBtnGroup();
}

// False when the check itself has failed.
bool LoginController::HandleVersionVerdict(const NetworkMsgResponse& response, std::function<void()> afterUpdate) {
    // Only the first address is used. Without one, an outdated client or outdated resources can
    // only be reported by a note.
    const std::string url = response.url.empty() ? "" : response.url.front();
    // Returns true because the verdict has been dealt with, so the caller adds no failure handling
    // of its own.
    const auto stopWithNote = [this](const std::string& textID) {
        ShowBtnGroup();
        NoteController::ShowNote(textID);
        return true;
    };
    switch (static_cast<PomeloCode>(response.code)) {
        case PomeloCode::APP_VERSION_ERROR:
            if (url.empty()) return stopWithNote("IDS_Update_Client");
            ShowBtnGroup();
            HandleBigVersionUpdate(url);
            HandleBigVersonUpdate(url, IDSHelper::GetText("IDS_Update_Client"));
            return true;
        case PomeloCode::RES_VERSION_ERROR:
            // A second resource error in the SmallUpdate state must not start the same download
            // again. While one is still running the verdict is swallowed, and true keeps the
            // caller from disconnecting; once it is over, the failure box ends the attempt.
            if (_loginStateType == LoginStateType::SmallUpdate) {
                if (!_isDownloading) ShowLoginFailedBox();  // the update did not help
                return true;
            }
            if (url.empty()) return stopWithNote("IDS_NEED_UPDTE_RESROUCES");
            // Enters the SmallUpdate state before the download starts, since the finish callback
            // goes on only in that state.
            BeginSamllUpdateAnimation();
            HandleSmallVersonUpdate(url, std::move(afterUpdate));
            return true;
        case PomeloCode::SERVER_NOT_RUN:
            ShowBtnGroup();
            HandleServerNotRun(response.msg);
            return true;
        case PomeloCode::Client_ISBIGVERSION:
            return stopWithNote(Constant::IDS_CLIENT_BIG_VERSION);
        default:
            return false;
    }
}

void LoginController::HandleSmallVersonUpdate(const std::string& url, std::function<void()> finish) {
    _isDownloading = true;
    // The callback is in place before StartDownload, so even a download that ends at once finds
    // it. It captures `this`, which relies on the controller living as long as the program.
    VersionMgr::instance->OnUpdateFinished = [this, finish = std::move(finish)] {
        _isDownloading = false;
        HotUpdateMgr::OnUpdateFinished();  // reads the new tables
        // The player may have gone back to the buttons during the download. The new tables are
        // read in any case, but the login or registration goes on only if the bar is still showing
        // in the SmallUpdate state.
        const bool isAwaited =
            _loginStateType == LoginStateType::SmallUpdate && _loginUI && _loginUI->isSliderVisible();
        if (isAwaited) finish();  // else the next press of a login button goes on
    };
    VersionMgr::instance->StartDownload(url);
}

void LoginController::HandleBigVersonUpdate(const std::string& url, const std::string& tips) {
    if (HotUpdateMgr::instance) HotUpdateMgr::instance->ManageHotUpdate(url, HotUpdateType::Big, tips);
}

void LoginController::HandleBigVersionUpdate(const std::string& url) {
    const std::string path = Str(Constant::UI_LOGIN_PATH, VersionBigUpdateUI::UI_NAME);
    if (auto* window = UIManager::Open<VersionBigUpdateUI>(path, true)) {
        window->SetBigVersionUsl(url);
        window->SetPromptNote(IDSHelper::GetText("IDS_Update_Client"), IDSHelper::GetText("IDS_Update_Client_Title"));
    }
}

void LoginController::HandleServerNotRun(const std::string& msg) {
    // Text that cannot be read as JSON gives an empty content and title, and the window opens all
    // the same.
    const auto message = FromJson<ServerMessage>(msg).value_or(ServerMessage{});
    if (auto* window = UIManager::Open<ServerNotRun>(Str(Constant::UI_LOGIN_PATH, ServerNotRun::UI_NAME), true))
        window->SetPromptNote(message.content, message.title);
}

engine::Routine LoginController::DelayBeginLogin(std::weak_ptr<LoginController> self) {
    auto login = self.lock();
    // Lets one delayed login run at a time: a second successful check during the pause finds the
    // flag set and ends here.
    if (std::exchange(login->_isDelayLogin, true)) co_return;
    if (login->_loginUI && login->_loginStateType == LoginStateType::WaitCheckVersion) {
        // Lets go of the strong reference for the pause, so the waiting routine does not keep the
        // controller alive. The lock afterwards shows whether it still exists.
        login = nullptr;
        co_await engine::Seconds{1};
        login = self.lock();
        if (!login) co_return;
    }
    // Cleared before the connection is tested. If it stayed set after a loss, no later check could
    // log in.
    login->_isDelayLogin = false;
    // After a loss during the wait the check runs again, and logs in then.
    if (PomeloStatueMgr::IsServerConnected()) login->BeginLogin();
}

void LoginController::BeginLogin() {
    if (isNewPlayer()) {
        NoteController::ShowNote("LoginUserInfo is null");
        return GiveUpLogin();
    }
    // The way comes from the record, not from the button pressed last, so a reconnect needs no
    // choice by the player. A way without a case of its own here, such as ManuallyRegister, ends
    // in GiveUpLogin.
    const LoginWay way = _loginModel->loginUserInfo()->way();
    switch (way) {
        case LoginWay::Guest:
            GuestLoginAuto();
            break;
        case LoginWay::ManuallyLogin:
            ManuallyLoginAuto();
            break;
        case LoginWay::WechatPlatform:
            // The service may have to renew the token first, so the message to the server is sent
            // from the callback.
            WeChatAutoLogin([this] { OnThirdPlatformLoginAuto(); });
            break;
        case LoginWay::QK:
            OnQuickLogin([this] { SendQuickLoginMsg(); });
            break;
        case LoginWay::QQ:
            QQAutoLogin([this] { OnThirdPlatformLoginAuto(); });
            break;
        default:
            GiveUpLogin();
    }
    SetChannelInfo(ConvertHelper::ConvertToString(way));
}

void LoginController::SetChannelInfo(const std::string& name) {
    Accout::SetChannelName(name);
    Accout::SetChannelType(ChannelSDK::channelType());
}

void LoginController::GuestLoginAuto() {
    const std::string guestID = _loginModel->loginUserInfo()->guestID.value_or("");
    // The first argument says which id follows: 1 with the device's identifier when the record has
    // no guestID, 2 with the guestID itself.
    GiveUpWhenLost(PomeloMsgSender::SendGuestLogin(
        guestID.empty() ? 1 : 2, guestID.empty() ? engine::DeviceIdentifier() : guestID, _loginModel->cFrom(),
        Constant::REGION, [this](const Reply& reply) { OnGuestLoginCallback(reply); }));
}

void LoginController::ManuallyLoginAuto() {
    const LoginUserInfo& record = *_loginModel->loginUserInfo();
    GiveUpWhenLost(
        PomeloMsgSender::SendLogin(record.lastLoginuserName.value_or(""), record.lastLoginPwd.value_or(""),
                                   [this](const Reply& reply) { OnLoginWithUserNameAndPwdCallback(reply); }));
}

void LoginController::BeginRegister() {
    // Name and password come from the model, which keeps them through the version check and a
    // possible download, when the register window is already gone.
    GiveUpWhenLost(PomeloMsgSender::SendRegister(_loginModel->registerUserName(), _loginModel->registerPwd(),
                                                 Constant::REGION, _loginModel->cFrom(),
                                                 [this](const Reply& reply) { OnRegisterCallback(reply); }));
}

// A closed connection is the game state's business: it tries again.
void LoginController::GiveUpWhenLost(const SendHandle& request) {
    request.OnLost(WhileAlive(this, [this] {
        // Gives up only when the request was lost on a connection that still stands, as no
        // reconnect would then repeat it.
        if (PomeloStatueMgr::IsServerConnected()) GiveUpLogin();
    }));
}

void LoginController::GiveUpLogin() {
    // The bar rests while this flag is set, so it must be cleared or the next attempt's bar would
    // not move. The Failed event gives those waiting for LoginCallback an end although no reply
    // came.
    if (_loginUI) _loginUI->isLoginFormThirdplatform = false;
    ShowBtnGroup();
    EventMgr::instance->TriggerAction(EventName::LoginCallback, static_cast<int>(PomeloCode::Failed));
}

void LoginController::OnRegisterCallback(const Reply& reply) {
    const auto account = AccountOf(reply);
    if (!account) return LoginFailed(reply.errorMsg);
    // The record is made and filled only after the server has accepted the account, and before
    // SetLoginData, which saves it.
    _loginModel->CreateLoginUserInfo();
    LoginUserInfo& record = _loginModel->RecordFor(LoginWay::ManuallyLogin);
    record.lastLoginuserName = _loginModel->registerUserName();
    record.lastLoginPwd = _loginModel->registerPwd();
    SetLoginData(*account);
}

void LoginController::OnGuestLoginCallback(const Reply& reply) {
    // Only a login in the login scene goes on to Game Center; a guest who reconnects elsewhere
    // skips it.
    if (HandleLoginReply(reply) && IsInState(GameStateType::Login))
        CoroutineHelper::StartCoroutineBehaviour(WaitForGameCenterLogin());
}

void LoginController::OnThirdPlatformLoginCallback(const Reply& reply) {
    ZQLogger::Log(LogModule::Login, "OnOnThirdPlatformLoginCallback ", reply.code);
    HandleLoginReply(reply);
}

bool LoginController::HandleLoginReply(const Reply& reply) {
    const auto account = AccountOf(reply);
    if (account) SetLoginData(*account);
    // A success code with data that cannot be read is no login. Listeners get Failed instead of
    // the success code, and LoginFailed runs below.
    const bool isUnreadable = !account && NetworkHelper::CheckPomeloCodeIsSuccess(reply.code);
    EventMgr::instance->TriggerAction(EventName::LoginCallback,
                                      isUnreadable ? static_cast<int>(PomeloCode::Failed) : reply.code);
    // Leaves before LoginFailed, which would forget the record that the retry needs. Any other
    // reply, good or bad, ends the wait and its lock.
    if (NetworkHelper::CheckPomeloCodeIsFakeUserUsed(reply.code)) {
        RetryAfterFakeUser();
        return false;
    }
    if (!account) LoginFailed(reply.errorMsg);
    ReleaseFakeUserTimer();
    return account.has_value();
}

// The order matters: the account is set before the gold and diamond events, whose listeners may
// read it, and the record is saved before a second BeginLogin uses it. That second login happens
// only in the login scene when DoReSend reports something sent; its own reply comes back here, and
// the game state is chosen once nothing is left to send. During a battle the state stays as it is.
void LoginController::SetLoginData(const Protocol::LoginData& data) {
    ConnectionWindow::Close();
    Accout::SetUserGameInfo(data);
    const bool hasNews = PomeloStatueMgr::GetPomeloClient(PomeloClientType::SceneServer)->DoReSend();
    Accout::OnGoldChanged();  // after a reconnect, any window may be open
    Accout::OnDiamondChanged();
    SceneServerTimeMgr::instance->SetServerTime(ConvertHelper::ConvertToLong(data.serverTime));
    _loginModel->SaveLoginUserInfo();
    if (hasNews && IsInState(GameStateType::Login)) return BeginLogin();  // which tells what the reports have changed
    if (IsOutsideBattles()) OnSetIsInGaming(data);
}

void LoginController::OnSetIsInGaming(const Protocol::LoginData& data) {
    engine::Host::Current().Call({"Analytics", "Login", {Str(data.numberID)}});
    ZQLogger::Log(LogModule::Login, "is gaming ", data.isGaming);
    if (data.isTowering == 1) PomeloMsgSender::SendEndTowerClimb({});
    GameStateController::instance->SetNextState(StateAfterLogin(data));
}

void LoginController::LoginFailed(const std::string& msg) {
    // A refused record is dropped, so the same credentials are not tried again. The note appears
    // only if the server gave a reason, and the buttons only outside battles.
    if (_loginModel) _loginModel->ForgetLoginUserInfo();
    if (!msg.empty()) NoteController::ShowNote(msg);
    if (IsOutsideBattles()) ShowBtnGroup();
}

// The account is still in use on the server. After the closing the game state connects and logs in again.
void LoginController::RetryAfterFakeUser() {
    // With a wait already set up, its timer is started afresh for another 2000 ms instead of
    // adding a second timer and a second lock.
    if (_fakeUserTimer) return AccurateTimerMgr::instance->ResetCallbackTimer(_fakeUserTimer);
    _fakeUserTimer = AccurateTimerMgr::instance->CreateTimer(fakeUserWait, FakeUsedReloginTimeComed);
    UIManager::OpenFakeLockUI();
}

void LoginController::FakeUsedReloginTimeComed() {
    UIManager::CloseFakeLock();
    PomeloStatueMgr::DisconnectAll("FakeLock");
}

void LoginController::ReleaseFakeUserTimer() {
    if (!_fakeUserTimer) return;
    // The member is emptied as the timer is handed over, so a further call does nothing. The lock
    // is closed only if a wait had been set up.
    AccurateTimerMgr::instance->ReleaseTimer(std::exchange(_fakeUserTimer, nullptr));
    UIManager::CloseFakeLock();
}

}  // namespace ZQ
