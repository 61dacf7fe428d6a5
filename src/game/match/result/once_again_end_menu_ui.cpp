/*
 * Adds a button for another try to the base menu's setup and passes its clicks to the current
 * academy manager.
 */
#include "game/match/result/once_again_end_menu_ui.h"

#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {

void OnceAgainEndMenuUI::Created() {
    EndMenuUI::Created();
    onceAgainBtn->clicked.Add(this, &OnceAgainEndMenuUI::OnOnceAgainBtnClick);
}

void OnceAgainEndMenuUI::OnOnceAgainBtnClick() {
    if (auto* academy = WarAcademyGameMgr::Current()) academy->OnOnceAgainBtnClick();
}

}  // namespace ZQ
