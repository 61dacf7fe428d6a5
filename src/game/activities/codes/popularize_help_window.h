/*
 * Declares the window that presents the player's own code. The controller opens it and then calls
 * SetText, while the copy button goes back to the controller's model for the code.
 */
#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Shows the player's own invitation code, and copies it.
class PopularizeHelpWindow : public UIBaseWindow {
public:
    static constexpr const char* POPULARIZE_HELP_WINDOW_NAME = "PopularizeHelpWindow";

    // Called at each opening, so a reused window shows the current text.
    void SetText(const std::string& title, const std::string& content);

protected:
    void Created() override;

private:
    void OnCopyClick();

    engine::Ref<engine::Label> titleLabel, contentLabel;
    engine::Ref<engine::Button> close, copyBtn;

    BOOST_DESCRIBE_CLASS(PopularizeHelpWindow, (UIBaseWindow), (), (), (titleLabel, contentLabel, close, copyBtn))
};

}  // namespace ZQ
