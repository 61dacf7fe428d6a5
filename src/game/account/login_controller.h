#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/routine.h"
#include "game/app/global_mgr.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class AccurateTimer;
class LoginInputUI;
class LoginModel;
class LoginUI;
class RegisterUI;
class SendHandle;
struct ChannelUser;
struct SDUIConfig;
struct WeChatData;
namespace Protocol {
struct LoginData;
struct LoginReply;
}  // namespace Protocol

enum class LoginStateType { WaitCheckVersion, SmallUpdate, BigUpdate, Login, OnLoginFinish };

// The way from the login scene into the game: choose a way, check the version, log in. It lives as long as the program,
// since every reconnect logs in through it again.
class LoginController : public BaseUIController {
public:
    static inline std::shared_ptr<LoginController> instance;

    LoginController();
    ~LoginController() override;
    void Init();  // at every entry into the login scene
    LoginModel* loginModel() const { return _loginModel.get(); }
    bool isNewPlayer() const;  // there is no record to log in by
    LoginStateType loginStateType() const { return _loginStateType; }
    void loginStateType(LoginStateType value) { _loginStateType = value; }

    // Windows
    void OpenLoginPanel();
    void OpenLoginInputPanel();
    void OpenRegisterPanel();
    void DestroyInputUI();
    void OpenGameIllustrateObj();
    void ShowBtnGroup();  // the ways to log in, in place of the bar
    void SetSliderAndButtonActive(bool sliderVisible);
    void ShowLoginFailedBox();
    void ClearAll();
    bool isLoginUIShow() const;
    bool isProgressFull() const;
    // The login window stays as the loading screen of what follows, and runs this when it closes.
    bool isUseLoginUILoad() const;
    std::function<void()> LoadUIClosed;

    // What the player chose
    void OnLoginBtnClick(LoginWay way);
    void OnManuallyLogin(const std::string& userName, const std::string& pwd, bool isMd5);
    void Register(const std::string& userName, const std::string& pwd);

    // The version check, and what it may ask for
    void BeginCheckVesrionAnimation();
    void LoginWithChceckVersion();
    void BeginAutoLoginAfterInit();  // both
    void BeginRegisterAfterInit();
    void GoOnAfterLoss();                                 // of the connection, at the login window
    void HandleBigVersionUpdate(const std::string& url);  // of the store
    void HandleServerNotRun(const std::string& msg);      // JSON with content and title
    void SetVersionVerifySuccess() { _versionVerifySuccess = true; }

    void BeginLogin();  // by the record; ends with the event LoginCallback

    // Services outside that vouch for a player (platforms/sign_ins.cpp). `finish` runs once the record holds a valid
    // id and token.
    void WeChatAutoLogin(std::function<void()> finish);
    void OnWeChatCalkkback(const std::string& reply);
    void OnWeChatRefreshCallback(const std::string& reply);
    void QQAutoLogin(std::function<void()> finish);
    void OnQQLoginCallback(const std::string& reply);
    void OnQuickLogin(std::function<void()> finish);
    void QkSDKSendMsgToPomelo(const ChannelUser& user);
    void GiveUpLogin();         // no reply will come: back to the buttons
    void SetExpireTimeIsNow();  // the next login asks the service again
    void SetGameCenterID(const std::string& id);

private:
    using Reply = Protocol::LoginReply;
    static constexpr const char* qkFlag = "_qf2017@";  // between the pieces of a channel's user id

    void InitLoginModel();
    void ShowSlider() { SetSliderAndButtonActive(true); }
    void OnCheckVersionCallback(const NetworkMsgResponse& response);
    void OnRegisterConnectCallback(const NetworkMsgResponse& response);
    bool HandleVersionVerdict(const NetworkMsgResponse& response, std::function<void()> afterUpdate);
    static void HandleBigVersonUpdate(const std::string& url, const std::string& tips);  // records the verdict
    void HandleSmallVersonUpdate(const std::string& url, std::function<void()> finish);
    void OnUpdateFinishedLogin() { LoginWithChceckVersion(); }
    void BeginSamllUpdateAnimation();
    void BeginLoginAnimation();
    static engine::Routine DelayBeginLogin(std::weak_ptr<LoginController> self);

    static void SetChannelInfo(const std::string& name);
    void GuestLoginAuto();
    void ManuallyLoginAuto();
    void BeginRegister();
    void OnRegisterCallback(const Reply& reply);
    void OnGuestLoginCallback(const Reply& reply);
    void OnLoginWithUserNameAndPwdCallback(const Reply& reply) { HandleLoginReply(reply); }
    void OnThirdPlatformLoginCallback(const Reply& reply);
    bool HandleLoginReply(const Reply& reply);  // true: the player is in
    void GiveUpWhenLost(const SendHandle& request);
    void SetLoginData(const Protocol::LoginData& data);
    void OnSetIsInGaming(const Protocol::LoginData& data);
    void LoginFailed(const std::string& msg);
    void RetryAfterFakeUser();
    static void FakeUsedReloginTimeComed();
    void ReleaseFakeUserTimer();

    void OnWechatCallback(const std::optional<WeChatData>& data);
    void OnThirdPlatformLoginAuto();
    void ChannelSDKLogin();
    void SendQuickLoginMsg();
    void SendOutsideLogin(const std::string& platform, const std::string& uid, const std::string& type);
    void SignInFailed(const std::string& msg);
    static engine::Routine WaitForGameCenterLogin();

    engine::Ref<LoginUI> _loginUI;
    engine::Ref<RegisterUI> _registerUI;
    engine::Ref<LoginInputUI> _inputUI;
    std::unique_ptr<LoginModel> _loginModel;
    const SDUIConfig* _sdUIConfig = nullptr;
    LoginStateType _loginStateType = LoginStateType::WaitCheckVersion;
    bool _isDelayLogin = false, _isRegistering = false, _isDownloading = false, _versionVerifySuccess = false;
    std::shared_ptr<AccurateTimer> _fakeUserTimer;
    std::function<void()> _wechatLoginFinish, _qqLoginFinish, _quickLoginFinish;
};

}  // namespace ZQ
