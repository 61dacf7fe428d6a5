/*
 * Declares the window that asks before quitting and the controller that opens it. Callers go
 * through the controller, which passes on the texts.
 */
#pragma once
#include <memory>
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Leave the game?
class QuitGameConfirmUI : public UIBaseWindow {
public:
    static constexpr const char* QUIT_GAME_CONFIRM_UI_NAME = "QuitGameConfirmUI";

    // Takes finished texts; the ids are looked up by the controller before.
    void SetText(const std::string& title, const std::string& content);

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Label> contentLabel, titleLabel;
    engine::Ref<engine::Button> confirmBtn, cancleBtn;

    BOOST_DESCRIBE_CLASS(QuitGameConfirmUI, (UIBaseWindow), (), (), (contentLabel, titleLabel, confirmBtn, cancleBtn))
};

class QuitGameConfirmUIController {
public:
    static std::unique_ptr<QuitGameConfirmUIController> instance;  // as long as the program

    void OpenQuitGameConfirmUI(const std::string& title, const std::string& text);  // text ids

private:
    // Kept between calls, so that OpenOrShow can show the same window again.
    engine::Ref<QuitGameConfirmUI> _quitGameConfirUI;
};

}  // namespace ZQ
