/*
 * Draws a card at the level the player holds and redraws it when that card is upgraded.
 */
#include "game/shop/window/shop_card_face.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/cards/card_ui_controller.h"

namespace ZQ {

void ShopCardFace::Created() {
    // The event comes for any card, so the callback compares ids before it draws.
    EventMgr::instance->RegisterAction(EventName::CardUpgrade, this, &ShopCardFace::CardUpgradeCallback);
}

const SDCard* ShopCardFace::Show(int cardID) {
    _cardID = cardID;
    const auto held =
        CardUIController::instance ? CardUIController::instance->GetCollectedCardElement(cardID) : nullptr;
    // A card the player does not hold is shown at level 1 with 0 copies.
    const int level = held ? held->level() : 1;
    const SDCard* row = CardUIController::GetSDCardElement(cardID, level);
    cardSprite->spriteName(row ? row->IconName : "");
    cardName->text(row ? IDSHelper::GetText(row->Name) : "");
    levelLabel->text(Str(level));
    // Without a row the progress bar is hidden, and switched on again by a later Show that finds
    // one.
    progress->node()->active(row != nullptr);
    if (row) progress->Show(*row, held ? held->cardCnt() : 0);
    return row;
}

void ShopCardFace::CardUpgradeCallback(const std::shared_ptr<ServerCard>& card) {
    if (card->cardID() == _cardID) Show(_cardID);
}

}  // namespace ZQ
