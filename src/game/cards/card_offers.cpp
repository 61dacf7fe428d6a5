/*
 * Leads from a card's window to the shop, and decides whether an upgrade can be paid for. Offers
 * are searched in the shop's current list first; if that does not help, the list is fetched and
 * the search repeated in the reply. Without a shop controller the ways to the shop do nothing.
 */
#include "game/cards/card_offers.h"

#include "data/constant.h"
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_base_window.h"
#include "game/shop/models/shop_card_model.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

// Opens the first offer of that card and tells whether there was one.
bool OpenOfferOfCard(int cardID, UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    for (const auto& offer : ShopController::instance->Cards()) {
        if (offer->cardID != cardID) continue;
        ShopController::instance->OpenBuyCardPanel(offer, lastWindow, topWindow);
        return true;
    }
    return false;
}

}  // namespace

void OpenShopTab(UIBaseWindow* from, ShopItemTable tab, bool backToMainUI) {
    if (ShopController::instance) ShopController::instance->AttemptOpenShopUI(from, tab, backToMainUI, nullptr);
}

void OfferCardInShop(int cardID, UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    const auto shop = ShopController::instance;
    // A fresh list that lacks the card leads to a fetch as well, so the toast speaks for the
    // newest list.
    if (!shop || (!shop->IsListStale() && OpenOfferOfCard(cardID, lastWindow, topWindow))) return;
    shop->GetShopInfo(false, [cardID, last = engine::Ref(lastWindow), top = engine::Ref(topWindow),
                              opening = AwaitedOpening::Here()] {
        if (opening.IsDue() && !OpenOfferOfCard(cardID, last, top)) NoteController::ShowNote("IDS_Cards_Not_In_Shop");
    });
}

bool CheckCanUpgrade(const SDCard* row, int copies, UIBaseWindow* window) {
    // Tested first: the top level has a gold cost of -1, which the gold test below would pass.
    if (row && IsTopLevel(*row)) {
        NoteController::ShowNote("IDS_Top_Level");
        return false;
    }
    const bool hasCopies = row && copies >= row->UpgradeCardCost;
    if (hasCopies && Accout::gold() >= row->UpgradeGoldCost) return true;
    CardUIController::FinishUpgradeGuide();  // which would wait for ever
    // Copies come before gold: with 8 of 10 copies and too little gold, the player hears of the
    // copies alone. A missing row ends here too.
    if (!hasCopies)
        NoteController::ShowNote(Constant::USER_CARD_NOT_ENOUGH);
    else if (ShopController::instance)
        ShopController::instance->OpenGoShopPanel(BuyType::gold, window, nullptr);
    return false;
}

}  // namespace ZQ
