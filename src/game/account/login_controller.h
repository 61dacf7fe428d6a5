#pragma once
#include <functional>
#include <string>

#include "game/core/ui/base_ui_controller.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

// The way from the login scene into the game.
class LoginController : public BaseUIController {
public:
    static inline std::shared_ptr<LoginController> instance;

    void Init() {}                             // opens the login window
    bool isNewPlayer() const { return true; }  // nobody has logged in on this device
    void ShowBtnGroup() { NoteController::ShowNote("IDS_Championship_NotStart"); }  // the ways to log in, again
    void BeginCheckVesrionAnimation() {}                                            // the bar in their place
    void LoginWithChceckVersion() {}                                                // as the player who was here last
    void ShowLoginFailedBox();
    void ReadVersonFile() {}
    void SetVersionVerifySuccess() {}  // an update has ended: the waiting login goes on
    bool isProgressFull() const { return false; }

    // The login window stays as the loading screen of what follows, and runs this when it closes.
    bool isUseLoginUILoad() const { return false; }
    std::function<void()> LoadUIClosed;

    bool isLoginUIShow() const { return false; }
    void BeginLogin();  // as the player who was here last; ends with the event LoginCallback
    void HandleBigVersionUpdate(const std::string& url);  // of the store
    void HandleServerNotRun(const std::string& msg);      // JSON with content and title
    void SetExpireTimeIsNow() {}                          // the next login asks the outside service again
    void OnWeChatCalkkback(const std::string& /*reply*/) {}
    void OnWeChatRefreshCallback(const std::string& /*reply*/) {}
    void OnQQLoginCallback(const std::string& /*reply*/) {}
};

}  // namespace ZQ
