/*
 * Adds to PropWindow the two kinds of goods sold singly. PropWindow::Init calls Refresh, which
 * shows either the card part or the time key part, and both buy buttons lead to Buy, which chooses
 * the way to pay by the type of the prop.
 */
#include "game/shop/purchase/buy_prop_no_count_panel.h"

#include "engine/node.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/store.h"
#include "net/messages/user.h"

namespace ZQ {

void BuyPropNoCountPanel::Created() {
    PropWindow::Created();
    buyOthers->clicked.Add(this, &BuyPropNoCountPanel::Buy);
    buyMonthCard->clicked.Add(this, &BuyPropNoCountPanel::Buy);
}

void BuyPropNoCountPanel::Refresh() {
    const bool isCard = _model->propsType == PropsType::JewelCard;
    moonCard->active(isCard);
    timeKeys->active(!isCard);
    ShopHelper::Light(buyOthers, _model->CanBuy());
    // Time keys return here without ShowTimeOf, so the remaining time stays 0 and
    // PropWindow::Frame has nothing to update.
    if (!isCard) return PriceLabel::ShowDiamonds(timeKeyCost, _model->costVal);
    moonCardCost->text(ShopController::instance->store().PriceText(_model->itunesID, _model->costVal));
    ShowTimeOf(PropsType::JewelCard, leftDays);
}

void BuyPropNoCountPanel::Buy() {
    if (!CheckCanBuy()) return;
    if (_model->propsType == PropsType::JewelCard)
        BuyDiamondCard();
    else if (_model->propsType == PropsType::TimeKeys)
        ShopController::instance->SendBuyShopProps(_model->id, 1, OnBuySucceed(1));
}

// The store's Buy is given no callback, so the follow-up is left in ShopController, where
// PropWindow::Destroyed clears it.
void BuyPropNoCountPanel::BuyDiamondCard() {
    ShopController& shop = *ShopController::instance;
    if (!shop.BeginBuyCommodity()) return;
    HideUI();
    shop.store().Buy({.productId = _model->itunesID, .name = _model->name(), .icon = _model->iconName()});
    shop.BuyPropsSucceedCallback = OnBuySucceed(1);
}

}  // namespace ZQ
