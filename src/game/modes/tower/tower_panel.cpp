/*
 * Lets the player pick a tower and start a climb. A difficulty button only stores the choice;
 * AfterClick then hands it to the controller and starts the change of picture, and the awards
 * follow when the animator calls back through the controller. Counts and awards are read from the
 * controller's model, so the controller must exist before a refresh.
 */
#include "game/modes/tower/tower_panel.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/app/game_state_controller.h"
#include "game/app/states/tower_climb_state.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/tint.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/modes/shop_buttons.h"
#include "game/modes/tower/tower_award.h"
#include "game/modes/tower/tower_panel_animator.h"
#include "game/modes/tower/tower_panel_controller.h"

namespace ZQ {
namespace {

const TowerPanelModel& TowerModel() { return TowerPanelController::instance->towerPanelModel(); }

}  // namespace

void TowerPanel::Created() {
    simpleBtn->clicked.Add(this, [this] { _towerDifficulty = TowerDifficulty::simple; });
    difficultBtn->clicked.Add(this, [this] { _towerDifficulty = TowerDifficulty::difficult; });
    nightmareBtn->clicked.Add(this, [this] { _towerDifficulty = TowerDifficulty::nightmare; });
    startFightBtn->clicked.Add(this, &TowerPanel::StartFight);
    backBtn->clicked.Add(this, &TowerPanel::OnBackClick);
    LeadToShop(this, goldBTN, diamondBTN);
    // AfterClick is added last and counts on running last, since it reads the difficulty that the
    // same click has just set.
    for (const auto& button : {simpleBtn, difficultBtn, nightmareBtn, startFightBtn, backBtn, goldBTN, diamondBTN})
        button->clicked.Add(this, &TowerPanel::AfterClick);

    TellWhileHeld(waterInfoBtn, waterInfoObj);
    TellWhileHeld(fireInfoBtn, fireInfoObj);
    TellWhileHeld(windInfoBtn, windInfoObj);
    TellWhileHeld(solidInfoBtn, solidInfoObj);
}

void TowerPanel::Enabled() {
    if (const auto controller = TowerPanelController::instance) controller->SetCurDiff(_towerDifficulty);
}

void TowerPanel::RefreshUI() {
    restLabel->text(Str(TowerModel().restCount(), " / ", TowerModel().totalCount()));
    SetGrey(startFightBtn, TowerModel().restCount() < 1);
    ChangeTowerFinalAward(_towerDifficulty);
}

void TowerPanel::ChangeTowerFinalAward(TowerDifficulty difficulty) {
    // For nightmare with a detail of 1, nightmareAward shows with its flag on and the other two
    // are hidden.
    const auto show = [difficulty](TowerAward* award, TowerDifficulty of) {
        award->node()->active(of == difficulty);
        award->SetGetFlagActive(of == difficulty && TowerModel().DetailOf(of) == 1);
    };
    show(simpleAward, TowerDifficulty::simple);
    show(difficultAward, TowerDifficulty::difficult);
    show(nightmareAward, TowerDifficulty::nightmare);
}

void TowerPanel::AfterClick() {
    TowerPanelController::instance->SetCurDiff(_towerDifficulty);
    // The exchange stores the new choice and returns the earlier one. _lastDifficulty starts at 0,
    // so a first click plays the change even for simple (0 against 1); a second one compares 1
    // with 1 and plays nothing.
    if (std::exchange(_lastDifficulty, _towerDifficulty) != _towerDifficulty) towerPicAnimator->PlayPicOut();
    UIGuideMgr::FinishIfAt(GuideName::herotest);
}

void TowerPanel::StartFight() {
    if (TowerModel().restCount() < 1) return NoteController::ShowNote(Constant::TOWER_CLIMEB_TIMES_NOT_ENOUGH);
    const auto decks = BattleGroupController::instance;
    if (!decks) return;
    // The answer may come after the window has gone, hence the check. The difficulty is the one
    // chosen by then, and it is set before the change of state so that the climb can find it.
    decks->GetBattleDebutAndCardData([window = engine::Ref<TowerPanel>(this)] {
        if (!window) return;
        TowerClimbState::SetDifficult(window->_towerDifficulty);
        GameStateController::instance->SetNextState(GameStateType::TowerClimbState);
    });
}

void TowerPanel::OnBackClick() {
    CloseUI();
    TowerPanelController::instance->OnClose();
}

// One who has been to the top of this tower needs no explanation.
void TowerPanel::TellWhileHeld(BattlePressedBtns* button, engine::Node* info) {
    button->OnBtnPress = [this, info = engine::Ref<engine::Node>(info)](BattlePressedBtns*, bool visible) {
        // The choice is read at each press, so the hint follows the tower selected now; a release
        // hides it in either case.
        if (info) info->active(visible && TowerModel().DetailOf(_towerDifficulty) == 0);
    };
}

}  // namespace ZQ
