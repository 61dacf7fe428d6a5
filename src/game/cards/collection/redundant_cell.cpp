/*
 * Shows the spare copies of one card and their gold in total, with the portrait of the level that
 * the player holds.
 */
#include "game/cards/collection/redundant_cell.h"

#include "base/text.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"

namespace ZQ {

void RedundantCell::Refresh() {
    countLabel->text(Str(_data.cardCnt()));
    // Widened before the multiplication, so a large product doesn't overflow int.
    costLabel->text(Str(static_cast<long long>(_data.cardCnt()) * _data.cost()));
    const int level = CardUIController::instance->GetCollectedCardLevel(_data.cardID());
    const SDCard* row = CardUIController::GetSDCardElement(_data.cardID(), level);
    iconSprite->spriteName(row ? row->Portrait : "");
    frameSprite->spriteName(row ? PortraitFrameSprite(row->Rarity) : "");
}

}  // namespace ZQ
