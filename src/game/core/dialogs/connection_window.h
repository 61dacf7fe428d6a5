#pragma once
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Says why there is no way to the server. Its layouts are kept, and lie above all that a scene or the loading shows.
// There is one at most, until the player answers it, is logged in again or comes to the login.
class ConnectionWindow : public UIBaseWindow {
public:
    static void Close();

protected:
    void Enabled() override;
    void LeaveForLogin();  // or stay there

private:
    BOOST_DESCRIBE_CLASS(ConnectionWindow, (UIBaseWindow), (), (), ())
};

}  // namespace ZQ
