/*
 * Takes a deck's new name from the player and passes it to the controller, which closes the window
 * through a callback once the name is accepted or turns out to need no sending.
 */
#include "game/cards/decks/battle_card_group_rename_ui.h"

#include "game/cards/decks/battle_group_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/tint.h"

namespace ZQ {

void BattleCardGroupRenameUI::Created() {
    UIBaseWindow::Init();
    confirmBtn->clicked.Add(this, &BattleCardGroupRenameUI::OnConfirmBtnClick);
    closeBtn->clicked.Add(this, &BattleCardGroupRenameUI::OnCloseBtnClick);
    nameInput->changed.Add(this, &BattleCardGroupRenameUI::OnValueChange);
    OnValueChange();
}

void BattleCardGroupRenameUI::Init(const BattleCardGroupData& data) { _groupID = data.groupID(); }

// Only emptiness is tested while typing; length and characters wait for NameObstacle on confirm.
void BattleCardGroupRenameUI::OnValueChange() { SetConfirmBtnState(!nameInput->value().empty()); }

void BattleCardGroupRenameUI::SetConfirmBtnState(bool isClick) {
    SetGrey(confirmBtn, !isClick);
    confirmBtn->enabled(isClick);
}

void BattleCardGroupRenameUI::OnConfirmBtnClick() {
    const std::string name = nameInput->value();
    if (const char* obstacle = BattleGroupController::NameObstacle(name)) return NoteController::ShowNote(obstacle);
    // The window may be gone when the reply comes, hence the test of the reference.
    BattleGroupController::instance->SendRenameBattleGroup(_groupID, name, [window = engine::Ref(this)] {
        if (window) window->OnCloseBtnClick();
    });
}

void BattleCardGroupRenameUI::OnCloseBtnClick() {
    nameInput->value("");
    CloseUI();
}

}  // namespace ZQ
