/*
 * Runs the dialog that confirms quitting: the controller opens the window and fills it, confirming
 * calls ChannelSDK::Exit, and cancelling only hides the window.
 */
#include "core/dialogs/quit_game_confirm_ui.h"

#include "account/channel_sdk.h"
#include "core/base/ids_helper.h"
#include "core/base/text.h"
#include "core/ui/ui_manager.h"
#include "data/constant.h"

namespace ZQ {

std::unique_ptr<QuitGameConfirmUIController> QuitGameConfirmUIController::instance;

void QuitGameConfirmUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &QuitGameConfirmUI::OnConfirm);
    cancleBtn->clicked.Add(this, &QuitGameConfirmUI::HideUI);
}

void QuitGameConfirmUI::SetText(const std::string& title, const std::string& content) {
    titleLabel->text(title);
    contentLabel->text(content);
}

void QuitGameConfirmUI::OnConfirm() { ChannelSDK::Exit(); }

void QuitGameConfirmUIController::OpenQuitGameConfirmUI(const std::string& title, const std::string& text) {
    const std::string path = Str(Constant::UI_QUIT_GAME_PATH, QuitGameConfirmUI::QUIT_GAME_CONFIRM_UI_NAME);
    // Set on each successful opening, so a kept window doesn't show old texts. Both arguments are
    // looked up here; SetText takes finished texts.
    if (UIManager::OpenOrShow(_quitGameConfirUI, path))
        _quitGameConfirUI->SetText(IDSHelper::GetText(title), IDSHelper::GetText(text));
}

}  // namespace ZQ
