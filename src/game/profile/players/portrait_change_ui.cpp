/*
 * Fills a grid with a cell for each portrait row, tracks the cell clicked last and hands it out as
 * an event on confirming. Created only prepares the window and its buttons; InitPortrait fills the
 * grid.
 */
#include "game/profile/players/portrait_change_ui.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/tables/profile.h"
#include "game/profile/players/icon_cell.h"

namespace ZQ {

void PortraitChangeUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &PortraitChangeUI::ConfirmPortrait);
    cancletBtn->clicked.Add(this, &PortraitChangeUI::close);
}

void PortraitChangeUI::InitPortrait() {
    portraitList.Clear();
    for (const SDPortrait& row : SDPortrait::GetDataList())
        if (IconCell* cell = portraitList.Add(Str(Constant::UI_MAINUI_PATH, IconCell::ICON_CELL_NAME), grid->node()))
            cell->Init(row, this);
    grid->Reposition();
    scrollview->ToStart();
}

void PortraitChangeUI::SetClicked(IconCell* cell) {
    // The old mark goes first, so clicking the marked cell again leaves it marked.
    if (selectCell) selectCell->SetBHSpriteVisible(false);
    selectCell = cell;
    cell->SetBHSpriteVisible(true);
}

void PortraitChangeUI::ConfirmPortrait() {
    // Must come before close(), which forgets the cell. With nothing selected the event carries
    // null.
    EventMgr::instance->TriggerAction(EventName::ChangePortrait, selectCell.get());
    close();
}

void PortraitChangeUI::close() {
    selectCell = nullptr;
    CloseUI();
}

}  // namespace ZQ
