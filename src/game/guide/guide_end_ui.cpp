/*
 * Wires the buttons of the window that pauses a battle: one leaves for the main menu, one begins
 * the academy battle again, and cancel goes to a handler inherited from the base class. Both ways
 * out tear the battle down through GiveUpBattle before they load or begin the next thing.
 */
#include "game/guide/guide_end_ui.h"

#include "engine/clock.h"
#include "engine/widget.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {

void GuideEndUI::Created() {
    PauseWindow::Created();
    confirm->clicked.Add(this, &GuideEndUI::OnConfirmClick);
    cancel->clicked.Add(this, &GuideEndUI::OnCancelClick);
    onceAgainBtn->clicked.Add(this, &GuideEndUI::OnOnceAgainBtnClick);
}

void GuideEndUI::OnConfirmClick() {
    GiveUpBattle();
    LevelLoadController::LoadLevel("Load");
    GameStateController::instance->SetNextState(GameStateType::MainUI);
}

void GuideEndUI::OnOnceAgainBtnClick() {
    WarAcademyGameMgr* academy = WarAcademyGameMgr::Current();
    // Tested before the teardown: without a manager to start the next battle, the present one is
    // left as it is.
    if (!academy) return;
    GiveUpBattle();
    academy->OnOnceAgainBtnClick();
}

void GuideEndUI::GiveUpBattle() {
    if (BattleGuideMgr::instance) BattleGuideMgr::instance->Clear();
    if (GameMgr::Instance) GameMgr::Instance->DestroyUI();
    // The scale belongs to the engine's clock and outlives this window, so the value of the pause
    // would carry over into what comes next.
    engine::Time().scale = 1;
    DestroyUI();
}

}  // namespace ZQ
