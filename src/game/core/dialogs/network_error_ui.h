#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Windows for connections that were given up. Each opening makes a new one, and its buttons destroy it.

class NetworkErrorUIInMainUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "NetErrorInfoUI_2";

protected:
    void Created() override;

private:
    void OnBackToLogin();
    void OnRetry();

    engine::Ref<engine::Button> backToLogin, retry;

    BOOST_DESCRIBE_CLASS(NetworkErrorUIInMainUI, (UIBaseWindow), (), (), (backToLogin, retry))
};

class NetworkErrorLoginFailed : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "NetErrorInfoUI_LoginFailed";

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirm;

    BOOST_DESCRIBE_CLASS(NetworkErrorLoginFailed, (UIBaseWindow), (), (), (confirm))
};

class NetworkErrorUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "NetErrorInfoUI_No_NETWORK";

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirm;

    BOOST_DESCRIBE_CLASS(NetworkErrorUI, (UIBaseWindow), (), (), (confirm))
};

}  // namespace ZQ
