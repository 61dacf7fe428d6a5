/*
 * Asks whether to quit: confirming calls the exit of the channel SDK, cancelling only hides the
 * window. The controller opens it and looks up its texts.
 */
#include "game/core/dialogs/quit_game_confirm_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/account/channel_sdk.h"
#include "game/core/ui/ui_manager.h"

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
    // The texts are set at each successful opening, so a window shown again does not keep those of
    // the last call.
    if (UIManager::OpenOrShow(_quitGameConfirUI, path))
        _quitGameConfirUI->SetText(IDSHelper::GetText(title), IDSHelper::GetText(text));
}

}  // namespace ZQ
