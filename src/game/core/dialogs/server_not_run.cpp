#include "game/core/dialogs/server_not_run.h"

#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"

namespace ZQ {

void ServerNotRun::Created() { serverNotRunBTN->clicked.Add(this, &ServerNotRun::OnConfirm); }

void ServerNotRun::SetPromptNote(const std::string& note, const std::string& title) {
    tipsLabel->text(note);
    titleLabel->text(title);
}

void ServerNotRun::OnConfirm() {
    if (GameStateController::instance->curStateType() != GameStateType::Login) GlobalMgr::instance->BackToLogin();
    DestroyUI();
}

}  // namespace ZQ
