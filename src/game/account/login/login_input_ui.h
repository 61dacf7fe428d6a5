#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class LoginController;

// Asks for the name and the password of an account.
class LoginInputUI : public UIBaseWindow {
public:
    void Init(LoginController* controller) { _loginController = controller; }
    void ShowLoginInput(const std::string& userName, const std::string& pwd);  // from the record: its digest
    void OnBack() { HideUIDirctly(); }

protected:
    void Created() override;

private:
    void OnLoginClick();
    void ForgetDigest();

    engine::Ref<engine::InputField> accountLabel, pwdLabel;
    engine::Ref<engine::Button> loginBTN;
    LoginController* _loginController = nullptr;
    std::string _md5Pwd;

    BOOST_DESCRIBE_CLASS(LoginInputUI, (UIBaseWindow), (OnBack), (), (accountLabel, pwdLabel, loginBTN))
};

}  // namespace ZQ
