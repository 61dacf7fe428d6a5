/*
 * Wires the skip window's buttons: cancel resumes through PauseWindow, while confirm sets time
 * running at scale 1, ends any battle as a win and destroys the window.
 */
#include "game/guide/skip_tutotrial_window_ui.h"

#include "battle/frame/fight_common_mgr.h"
#include "engine/clock.h"
#include "engine/widget.h"

namespace ZQ {

void SkipTutotrialWindowUI::Created() {
    PauseWindow::Created();
    confirm->clicked.Add(this, &SkipTutotrialWindowUI::OnConfirmClick);
    cancel->clicked.Add(this, &SkipTutotrialWindowUI::OnCancelClick);
}

void SkipTutotrialWindowUI::OnConfirmClick() {
    engine::Time().scale = 1;
    if (FightCommonMgr::instance) FightCommonMgr::instance->GameOver(BattleResult::Win);
    DestroyUI();
}

}  // namespace ZQ
