/*
 * Runs the window that sells one card for gold, singly or in tens. Both buy buttons lead to Buy,
 * which checks the limit and then the gold before it asks ShopController for the cards. After a
 * purchase the window stays open and Refresh draws the new counts.
 */
#include "game/shop/purchase/buy_card_panel.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/cards/card_rows.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"

namespace ZQ {

void BuyCardPanel::Created() {
    UIBaseWindow::Init();
    buyOneBTN->clicked.Add(this, &BuyCardPanel::OnBuyOneBtnClick);
    buyTenBTN->clicked.Add(this, &BuyCardPanel::OnBuyTenBtnClick);
    backBTN->clicked.Add(this, &BuyCardPanel::DestroyUIAfterAnimation);
}

void BuyCardPanel::Init(std::shared_ptr<ShopCardModel> card, UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    _model = std::move(card);
    _lastWindow = lastWindow;
    _topWindow = topWindow;
    Refresh();
}

void BuyCardPanel::Refresh() {
    // Compares ids, not pointers, so a new model of the same card still counts as listed.
    const auto isThis = [this](const auto& card) { return card->cardID == _model->cardID; };
    if (std::ranges::none_of(ShopController::instance->Cards(), isThis))
        return DestroyUIAfterAnimation();  // the next day's list has come without it

    const SDCard* row = face->Show(_model->cardID);
    // An id without a row in the card table leaves the name and frame empty.
    nameLabel->text(row ? IDSHelper::GetText(row->Name) : "");
    face->frameSprite->spriteName(row ? CardFrameSprite(row->Rarity) : "");

    // Prices and limits are asked for by rarity alone, so cards of one rarity share them. With 12
    // bought of 20 the label reads 12/20.
    const RarityType rarity = _model->cardRarity;
    PriceLabel::ShowGold(oneCardCostLabel, ShopCardModel::GetOneCost(rarity));
    PriceLabel::ShowGold(tenCardCostLabel, ShopCardModel::GetTenCost(rarity));
    const bool canBuy = ShopCardModel::CheckIfCanBuyDesignedCnt(rarity, 1);
    canBuyObj->active(canBuy);
    alreadySoldOutSprite->active(!canBuy);
    ShopHelper::Light(buyTenBTN, ShopCardModel::CheckIfCanBuyDesignedCnt(rarity, 10));
    alreadyBuyCntLabel->text(Str(ShopCardModel::GetAlreadyCnt(rarity), "/", ShopCardModel::GetTotalCnt(rarity)));
}

void BuyCardPanel::OnBuyOneBtnClick() { Buy(1, ShopCardModel::GetOneCost(_model->cardRarity)); }

void BuyCardPanel::OnBuyTenBtnClick() { Buy(10, ShopCardModel::GetTenCost(_model->cardRarity)); }

void BuyCardPanel::Buy(int count, int cost) {
    // The limit comes before the gold, so that a player who may not buy more is not sent off to
    // get gold.
    if (!ShopCardModel::CheckIfCanBuyDesignedCnt(_model->cardRarity, count))
        return NoteController::ShowNote(Constant::IDS_History_ExceedMaxBuyCount);
    ShopController& shop = *ShopController::instance;
    if (!Accout::CheckIsGoldEnough(cost)) {
        shop.OpenGoShopPanel(BuyType::gold, _lastWindow, _topWindow);
        return DestroyUI();
    }
    // The shop cells are refreshed even if this window has gone by then. The window's own Refresh
    // may close it, if the card has left the list meanwhile.
    shop.BuyCard(_model, count, [&shop, window = engine::Ref(this)] {
        shop.VirtualCoinChangeAllShopCellsRefresh();
        if (window) window->Refresh();
    });
}

}  // namespace ZQ
