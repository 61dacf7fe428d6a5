#include "game/account/login/login_input_ui.h"

#include "base/zq_logger.h"
#include "game/account/login_controller.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

void LoginInputUI::Created() { loginBTN->clicked.Add(this, &LoginInputUI::OnLoginClick); }

void LoginInputUI::ShowLoginInput(const std::string& userName, const std::string& pwd) {
    accountLabel->value(userName);
    pwdLabel->value(pwd);
    _md5Pwd = pwd;
}

void LoginInputUI::OnLoginClick() {
    const std::string &name = accountLabel->value(), &password = pwdLabel->value();
    if (name.empty()) {
        NoteController::ShowNote("IDS_User_AccountCanNotBeNull");
        return ZQLogger::LogError(LogModule::Login, "Please Input Accout");
    }
    if (password.empty()) {
        NoteController::ShowNote("IDS_User_PwdCanNotBeNull");
        return ZQLogger::LogError(LogModule::Login, "Please Input Password");
    }
    _loginController->OnManuallyLogin(name, password, password == _md5Pwd);
    DestroyUI();
}

}  // namespace ZQ
