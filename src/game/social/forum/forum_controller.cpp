#include "game/social/forum/forum_controller.h"

#include "game/social/forum/forum_ui.h"
#include "game/social/social_helpers.h"

namespace ZQ {

void ForumController::Init() {
    if (_ui)
        _ui->node()->active(true);
    else
        _ui = UIManager::Open<ForumUI>(Str(Constant::UI_MAINUI_PATH, ForumUI::FORUM_PANEL), true);
}

void ForumController::Close() {
    if (_ui) _ui->node()->active(false);
}

void ForumController::Clear(bool clearInstance) {
    if (clearInstance && _ui) _ui->DestoryUI();
}

}  // namespace ZQ
