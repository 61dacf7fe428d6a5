/*
 * Takes a name and a password, typed or filled in from the record, and hands them to the login
 * controller. `_md5Pwd` remembers the digest that was filled in, until either field changes.
 */
#include "game/account/login/login_input_ui.h"

#include <utility>

#include "base/zq_logger.h"
#include "game/account/login_controller.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

void LoginInputUI::Created() {
    loginBTN->clicked.Add(this, &LoginInputUI::OnLoginClick);
    for (engine::InputField* field : {accountLabel.get(), pwdLabel.get()})
        field->changed.Add(this, &LoginInputUI::ForgetDigest);
}

// It belongs to the name that it came with, and leaves no room to type in.
void LoginInputUI::ForgetDigest() {
    if (!std::exchange(_md5Pwd, "").empty()) pwdLabel->value("");
}

void LoginInputUI::ShowLoginInput(const std::string& userName, const std::string& pwd) {
    accountLabel->value(userName);
    pwdLabel->value(pwd);
    // Set last: a change reported by the two lines above would otherwise wipe it.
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
    // Equal only while the recorded digest stands untouched in the field; a typed password is
    // passed as plain text, still to be hashed.
    _loginController->OnManuallyLogin(name, password, password == _md5Pwd);
    DestroyUI();
}

}  // namespace ZQ
