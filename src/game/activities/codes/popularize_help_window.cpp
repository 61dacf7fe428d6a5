/*
 * Shows a title and a text handed in by the controller, and copies the player's code. Unlike the
 * two panels it calls Init itself on creation, so the controller only has to set the text.
 */
#include "game/activities/codes/popularize_help_window.h"

#include "game/activities/codes/popularize_controller.h"
#include "game/core/ui/tools.h"

namespace ZQ {

void PopularizeHelpWindow::Created() {
    Init();
    close->clicked.Add(this, &PopularizeHelpWindow::HideUI);
    copyBtn->clicked.Add(this, &PopularizeHelpWindow::OnCopyClick);
}

void PopularizeHelpWindow::SetText(const std::string& title, const std::string& content) {
    titleLabel->text(title);
    contentLabel->text(content);
}

void PopularizeHelpWindow::OnCopyClick() {
    // Taken from the model because the label holds the code within a longer text.
    if (const auto invitations = PopularizeController::instance)
        Tools::CopyTextToClipboard(invitations->popularizeModel().virusCode);
}

}  // namespace ZQ
