/*
 * Declares three windows that share the one place for connection windows, so enabling one destroys
 * another that is open. They differ in their buttons: the first offers a choice between login and
 * retry, the others only a confirmation.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/dialogs/connection_window.h"

namespace ZQ {

// Windows for connections that were given up. Their buttons destroy them.

class NetworkErrorUIInMainUI : public ConnectionWindow {
public:
    static constexpr const char* UI_NAME = "NetErrorInfoUI_2";

protected:
    void Created() override;

private:
    void OnBackToLogin();
    void OnRetry();

    engine::Ref<engine::Button> backToLogin, retry;

    // Boost.Describe makes the listed private members visible to reflection; one left out is not.
    BOOST_DESCRIBE_CLASS(NetworkErrorUIInMainUI, (ConnectionWindow), (), (), (backToLogin, retry))
};

class NetworkErrorLoginFailed : public ConnectionWindow {
public:
    static constexpr const char* UI_NAME = "NetErrorInfoUI_LoginFailed";

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirm;

    BOOST_DESCRIBE_CLASS(NetworkErrorLoginFailed, (ConnectionWindow), (), (), (confirm))
};

// Its confirmation also lets the login controller, if there is one, show its button group.
class NetworkErrorUI : public ConnectionWindow {
public:
    static constexpr const char* UI_NAME = "NetErrorInfoUI_No_NETWORK";

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirm;

    BOOST_DESCRIBE_CLASS(NetworkErrorUI, (ConnectionWindow), (), (), (confirm))
};

}  // namespace ZQ
