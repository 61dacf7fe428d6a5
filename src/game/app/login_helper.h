#pragma once
#include <string>

#include "engine/component.h"

namespace ZQ {

// Where the device delivers what logins outside the game ended with, as one text for each operation.
class LoginHelper : public engine::Component {
public:
    static LoginHelper* instance;

    void WXLoginCallback(const std::string& val);
    void WXRefreshCallback(const std::string& val);
    void OnQQJarCallBack(const std::string& response);

    void Boot();          // server addresses, then the login
    void HelpQQSwitch();  // the next login asks QQ again

    bool isSingePlayer() const { return _isSingePlayer; }  // of a scene for trying out battles alone
    void isSingePlayer(bool value) { _isSingePlayer = value; }

protected:
    void Created() override { instance = this; }
    void Destroyed() override;

private:
    bool _isSingePlayer = false;

    BOOST_DESCRIBE_CLASS(LoginHelper, (), (WXLoginCallback, WXRefreshCallback, OnQQJarCallBack), (), (_isSingePlayer))
};

}  // namespace ZQ
