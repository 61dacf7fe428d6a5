#include "game/core/dialogs/help_window.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

std::shared_ptr<HelpWindowController> HelpWindowController::instance;

void HelpWindow::Created() {
    Init();
    close->clicked.Add(this, &HelpWindow::HideUI);
}

void HelpWindow::SetText(const std::string& title, const std::string& content) {
    contentLabel->text(content);
    titleLabel->text(title);
    scrollView->ToStart();
}

void HelpWindowController::OpenHelpWindow(const std::string& title, const std::string& text) {
    if (UIManager::OpenOrShow(_ui, Str(Constant::UI_CARD_PATH, HelpWindow::HELP_WINDOW_NAME)))
        _ui->SetText(IDSHelper::GetText(title), IDSHelper::GetText(text));
}

void HelpWindowController::Clear(bool clearInstance) {
    if (_ui) _ui->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
