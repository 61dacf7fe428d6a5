#pragma once
#include <string_view>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class LoginController;

// Asks for the name and the password of a new account.
class RegisterUI : public UIBaseWindow {
public:
    void Init(LoginController* controller) { _controller = controller; }
    void OnRegisterClick();
    void OnBack();

    // The id of the text that says why this cannot be a name or a password; empty when it can.
    static std::string_view Objection(std::string_view text);

private:
    bool IsFilledIn() const;

    engine::Ref<engine::InputField> accountLabel, pwdLabel, pwdRepeatLabel;
    LoginController* _controller = nullptr;

    BOOST_DESCRIBE_CLASS(RegisterUI, (UIBaseWindow), (OnRegisterClick, OnBack), (),
                         (accountLabel, pwdLabel, pwdRepeatLabel))
};

}  // namespace ZQ
