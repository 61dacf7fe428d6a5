/*
 * Declares the component that receives the second channel's answers by method name and holds what
 * a later login needs from them: the login way, the switched user's message and the switch flag.
 * RhSDKContrller::Login supplies the way beforehand, and the success report sends it on.
 */
#pragma once
#include <string>

#include "base/notification.h"
#include "engine/component.h"

namespace ZQ {

// Where the device delivers what the second channel reports, as one text for each operation.
class RhSDKListener : public engine::Component {
public:
    // Set on creation and cleared on destruction, without ownership, so users must expect null
    // outside that span.
    static inline RhSDKListener* instance = nullptr;

    Notification<const std::string&, const std::string&> GetloginTokenEvent;  // the message, and the login way

    void loginWay(const std::string& value) { _loginWay = value; }
    bool IsSwitch() const { return _isSwitch; }
    const std::string& UserMsg() const { return _userMsg; }

    void RhSdkInitSuccess(const std::string& msg);
    void RhSdkInitFail(const std::string& msg);
    void RhSdkLoginSuccess(const std::string& msg);
    // The reports with empty bodies leave the stored way, message and flag as they were.
    void RhSdkLoginFail(const std::string& /*msg*/) {}
    void RhSdkLoginCancel(const std::string& /*msg*/) {}
    void RhSdkLogoutSuccess(const std::string& /*msg*/) {}
    void RhSdkLogoutFail(const std::string& /*msg*/) {}
    void SwitchAccount(const std::string& msg);
    void RhSdkExitCustom(const std::string& msg);
    void RhSdkExitSuccess(const std::string& msg);

protected:
    void Created() override { instance = this; }
    void Destroyed() override;

private:
    std::string _loginWay, _userMsg;
    bool _isSwitch = false;

    // The public list is what makes a method callable by its name as text. A new report must be
    // added here too, and renaming one breaks callers that spell it out.
    BOOST_DESCRIBE_CLASS(RhSDKListener, (),
                         (RhSdkInitSuccess, RhSdkInitFail, RhSdkLoginSuccess, RhSdkLoginFail, RhSdkLoginCancel,
                          RhSdkLogoutSuccess, RhSdkLogoutFail, SwitchAccount, RhSdkExitCustom, RhSdkExitSuccess),
                         (), ())
};

}  // namespace ZQ
