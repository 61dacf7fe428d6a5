/*
 * Lets the player pick a guild portrait from a grid and hands the number to a callback.
 * CreateCells fills the grid, and a click in a cell goes back to the window, which moves the mark.
 * Confirming reads the marked cell.
 */
#include "game/guild/hub/consortia_logo_ui.h"

#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaLogoUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &ConsortiaLogoUI::OnConfirmClick);
    cancleBtn->clicked.Add(this, &ConsortiaLogoUI::CloseUI);
}

void ConsortiaLogoUI::CreateCells() {
    UIPool::DespawnAll(cellList);
    for (const int portrait : portraits) {
        auto* cell = SpawnConsortiaCell<ConsortiaLogoCell>(portraitGrid);
        // Without a cell the remaining portraits are left out, but the grid is still laid out.
        if (!cell) break;
        cell->Init(portrait, this);
        cellList.push_back(cell);
    }
    portraitGrid->Reposition();
}

void ConsortiaLogoUI::SetDefaultSelectAndUnSelectCell(int defaultPortrait) {
    for (const auto& cell : cellList)
        if (cell->portrait() == defaultPortrait) SwitchSelectAndUnSelectCell(cell);
}

void ConsortiaLogoUI::SwitchSelectAndUnSelectCell(ConsortiaLogoCell* cell) {
    // The old mark goes first, so choosing the marked cell again leaves it marked.
    if (lastSelectCell) lastSelectCell->SetSelectObjVisible(false);
    lastSelectCell = cell;
    cell->SetSelectObjVisible(true);
}

void ConsortiaLogoUI::OnConfirmClick() {
    // With nothing marked the window just closes.
    if (confirmCallback && lastSelectCell) confirmCallback(lastSelectCell->portrait());
    CloseUI();
}

void ConsortiaLogoCell::Created() {
    selectBtn->clicked.Add(this, [this] { consortiaLogoUI->SwitchSelectAndUnSelectCell(this); });
}

void ConsortiaLogoCell::Init(int portrait, ConsortiaLogoUI* picker) {
    _portrait = portrait;
    consortiaLogoUI = picker;
    portraitSprite->spriteName(LogoSprite(portrait));
    // A cell from the pool may still carry the mark of its last use.
    SetSelectObjVisible(false);
}

}  // namespace ZQ
