#pragma once
#include <optional>
#include <string>

#include "base/listener.h"
#include "game/account/login/login_user_info.h"

namespace ZQ {

class LoginController;

// Keeps the login record. It changes in memory while the player chooses, and reaches its file with a successful login.
class LoginModel : public Listener {
public:
    explicit LoginModel(LoginController& controller);
    LoginModel(const LoginModel&) = delete;

    LoginUserInfo* loginUserInfo() { return _loginUserInfo ? &*_loginUserInfo : nullptr; }
    const LoginUserInfo* RecordOf(LoginWay way) const;  // none when it is of another way
    LoginUserInfo& RecordFor(LoginWay way);             // made where there is none; only its way changes
    void CreateLoginUserInfo() { _loginUserInfo.emplace(); }
    void ForgetLoginUserInfo() { _loginUserInfo.reset(); }  // the file stays
    void SetThirdPlatformExpireTimeIsNow();
    void RememberGuestID(const std::string& id);  // in the file, whose other members stay, and in memory

    void OnGuestLoginClick();
    void OnManuallyLogin(const std::string& userName, const std::string& pwd, bool isMD5);
    void Register(const std::string& userName, const std::string& pwd);
    const std::string& registerUserName() const { return _registerUserName; }
    const std::string& registerPwd() const { return _registerPwd; }  // its digest
    std::string cFrom() const { return "Android"; }

    void SaveLoginUserInfo() const;
    void SaveUserOnDisk(const std::string& content) const;
    bool CheckCanLoadFromDisk();
    void LoadFromDisk();

private:
    static constexpr const char* fileName = "Userinfo";

    std::optional<LoginUserInfo> ReadRecord() const;

    LoginController& _loginController;
    std::string filePath;
    std::optional<LoginUserInfo> _loginUserInfo;
    std::string _registerUserName, _registerPwd;
};

}  // namespace ZQ
