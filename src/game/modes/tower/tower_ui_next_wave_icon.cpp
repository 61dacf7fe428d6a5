/*
 * Shows one card of the next wave and, while pressed, its details. An id that is not in the card
 * table is treated as the covered card.
 */
#include "game/modes/tower/tower_ui_next_wave_icon.h"

#include "data/tables/cards.h"
#include "game/modes/tower/tower_card_info.h"

namespace ZQ {

void TowerUINextWaveIcon::SetCardID(const std::string& cardID) {
    const SDCard* card = SDCard::GetElement(cardID);
    if (!card) return SetUnkonwnCard();
    _cardID = cardID;
    icon->spriteName(card->Portrait);
}

void TowerUINextWaveIcon::SetUnkonwnCard() {
    _cardID.clear();
    icon->spriteName("Coins_03");
}

void TowerUINextWaveIcon::Pressed(bool down) {
    if (!towerCardInfo) return;
    // A release hides the details, and so does an id that SetCardInfo does not accept.
    if (down && towerCardInfo->SetCardInfo(_cardID))
        towerCardInfo->Show();
    else
        towerCardInfo->Hide();
}

}  // namespace ZQ
