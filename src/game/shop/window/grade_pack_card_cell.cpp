/*
 * Fills a cell with a card row, which must outlive the cell's use of it.
 */
#include "game/shop/window/grade_pack_card_cell.h"

#include "data/tables/cards.h"
#include "game/cards/card_rows.h"

namespace ZQ {

void GradePackCardCell::InitData(const SDCard& card) {
    _card = &card;
    cardIcon->spriteName(card.IconName);
    frame->spriteName(CardFrameSprite(card.Rarity));
    // Negated so that rarity 4 gives -4 and sorts before rarity 1 at -1.
    index = -card.Rarity;
}

}  // namespace ZQ
