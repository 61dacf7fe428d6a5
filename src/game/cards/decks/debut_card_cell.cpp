/*
 * Fills one card cell through the base cell, then sets its index and writes the card's level into
 * the label's original text.
 */
#include "game/cards/decks/debut_card_cell.h"

#include "base/format.h"
#include "data/tables/cards.h"
#include "game/cards/server_card.h"

namespace ZQ {

void DebutCardCell::Init(const std::shared_ptr<ServerCard>& shown) {
    PortraitCell::Init(shown);
    if (!sdCard()) return;
    const SDHeroCard* hero = SDHeroCard::GetElement(sdCard()->Id);
    index = hero ? hero->Seat : card->cardID();
    level->text(Format(_defaultLevelTips, card->level()));
}

}  // namespace ZQ
