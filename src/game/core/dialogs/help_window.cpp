/*
 * Shows a title and a text, and shrinks the board when the text is short. The controller opens the
 * window and turns ids into texts.
 */
#include "game/core/dialogs/help_window.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

std::shared_ptr<HelpWindowController> HelpWindowController::instance;

void HelpWindow::Created() {
    Init();
    close->clicked.Add(this, &HelpWindow::HideUI);
    // Measured before the first fitting, which overwrites both sizes.
    _fullRoom = scrollView->panel()->clip().height;
    _fullHeight = static_cast<float>(board->height());
}

void HelpWindow::SetText(const std::string& title, const std::string& content) {
    contentLabel->text(content);
    titleLabel->text(title);
    // Needs the new text in its label, whose height it reads.
    FitToText();
    scrollView->ToStart();
}

void HelpWindow::FitToText() {
    engine::Panel& view = *scrollView->panel();
    Rect room = view.clip();
    room.height = std::min(static_cast<float>(contentLabel->height()) + 2 * view.softness().y, _fullRoom);
    view.clip(room);

    // With a full room of 400, leastRoom 150 and a text that needs 120, 250 are spare: the board
    // loses 250 and the head moves down by 125.
    const float spare = _fullRoom - std::max(room.height, leastRoom);
    board->height(static_cast<int>(_fullHeight - spare));
    head->localPosition({0, -spare / 2, 0});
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
