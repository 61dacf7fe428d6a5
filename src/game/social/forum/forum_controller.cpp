/*
 * Opens the forum panel once, then shows and hides that same panel; Clear destroys it when
 * clearInstance is set.
 */
#include "game/social/forum/forum_controller.h"

#include "game/core/ui/ui_manager.h"
#include "game/social/forum/forum_ui.h"

namespace ZQ {

void ForumController::Init() {
    if (_ui)
        _ui->node()->active(true);
    else
        _ui = UIManager::Open<ForumUI>(ForumUI::FORUM_PANEL_PATH(), true);
}

void ForumController::Close() {
    if (_ui) _ui->node()->active(false);
}

void ForumController::Clear(bool clearInstance) {
    if (clearInstance && _ui) _ui->DestoryUI();
}

}  // namespace ZQ
