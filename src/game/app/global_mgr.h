#pragma once
#include <string>
#include <vector>

#include "base/reflect.h"
#include "game/app/services.h"

namespace ZQ {

enum class Channel { TapTap, Offical, Velloy, QK, GooglePlus, Default };
BOOST_DESCRIBE_ENUM(Channel, TapTap, Offical, Velloy, QK, GooglePlus, Default)
enum class LoginWay {
    Guest,
    Facebook,
    Twitter,
    ManuallyRegister,
    ManuallyLogin,
    GooglePlus,
    WechatPlatform,
    QK,
    Velloy,
    QQ,
    Default
};
BOOST_DESCRIBE_ENUM(LoginWay, Guest, Facebook, Twitter, ManuallyRegister, ManuallyLogin, GooglePlus, WechatPlatform, QK,
                    Velloy, QQ, Default)

// Creates the application's services in their order and does the work that is tied to no scene.
class GlobalMgr : public engine::Component {
public:
    static GlobalMgr* instance;

    Channel channel = Channel::Default;
    LoginWay loginWay = LoginWay::Default;
    long long pausedTime = 0;  // device time
    float reLoginTime = 7200;  // seconds in the background after which the game starts at the login again

    void SetTargetFrame(int frame);
    void BackToLogin();
    void DidMemeoryWarning(const std::string& text);

protected:
    void Created() override;
    void Started() override;
    void Frame() override;
    void Destroyed() override;

private:
    void OnPaused();
    void OnResumed();
    void OnQuit();
    void OnMemoryWarning() { DidMemeoryWarning(""); }
    void Make(std::string_view className);

    std::vector<Service> _services;  // in the order of their making

    BOOST_DESCRIBE_CLASS(GlobalMgr, (), (reLoginTime, DidMemeoryWarning), (), ())
};

}  // namespace ZQ
