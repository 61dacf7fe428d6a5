/*
 * A portrait tile that shows one row's icon and passes its click to the window.
 */
#include "game/profile/players/icon_cell.h"

#include "base/text.h"
#include "data/tables/profile.h"
#include "game/account/accout.h"
#include "game/profile/players/portrait_change_ui.h"

namespace ZQ {

void IconCell::Init(const SDPortrait& row, PortraitChangeUI* window) {
    // Only the address is kept, so the row must outlive the cell.
    _model = &row;
    lastWindow = window;
    iconSprite->spriteName(row.PortraitIcon);
    // Cleared before SetClicked below; the other way round, a mark given there would be wiped at
    // once.
    SetBHSpriteVisible(false);
    if (row.PortraitIcon == Str(Accout::portrait())) window->SetClicked(this);
}

void IconCell::OnClick() {
    if (lastWindow) lastWindow->SetClicked(this);
}

void IconCell::SetBHSpriteVisible(bool isVisible) {
    bhObj->active(isVisible);
    duigouObj->active(isVisible);
}

}  // namespace ZQ
