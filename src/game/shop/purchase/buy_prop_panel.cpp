/*
 * Adds a choice of quantity to PropWindow. The buttons propose a count, and Choose brings it
 * within the limit and shows the price, so the other methods need no range checks. Buy sends the
 * chosen count by the request that fits the type.
 */
#include "game/shop/purchase/buy_prop_panel.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/core/widgets/price_label.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "net/messages/user.h"

namespace ZQ {

void BuyPropPanel::Created() {
    PropWindow::Created();
    sub->clicked.Add(this, [this] { Choose(buyCnt - 1); });
    add->clicked.Add(this, [this] { Choose(buyCnt + 1); });
    max->clicked.Add(this, [this] { Choose(buyMaxCnt()); });
    buy->clicked.Add(this, &BuyPropPanel::Buy);
}

void BuyPropPanel::Refresh() {
    const bool isHorn = _model->propsType == PropsType::Horn;
    title->text(IDSHelper::GetText(isHorn ? "IDS_Buy_Thrumpet" : "IDS_Buy_Gold_Card"));
    tipsLabel->text(IDSHelper::GetText(isHorn ? "IDS_Buy_Thrumpet_Tips" : "IDS_Buy_Gold_Card_Tips"));
    ShopHelper::Light(buy, _model->CanBuy());
    // After a purchase less may be left to buy, so the old count is fitted to the limit again.
    Choose(buyCnt);
    ShowStock();
}

void BuyPropPanel::ShowStock() {
    if (_model->propsType != PropsType::Horn) {
        leftDesc->text(IDSHelper::GetText(Constant::IDS_LEFT_TIME_DESC));
        return ShowTimeOf(PropsType::GoldCard, leftNumOrTime);
    }
    // Trumpets are counted and do not run out with time, so the two marks that RefreshTime would
    // switch are set here.
    valid->active(true);
    invalid->active(false);
    leftDesc->text(IDSHelper::GetText(Constant::IDS_LEFT_NUN_DESC));
    leftNumOrTime->text(Str(KnapsackController::instance ? KnapsackController::instance->hornModel().trumpCnt() : 0));
}

int BuyPropPanel::buyMaxCnt() const { return std::max(0, _model->limitCnt - _model->buyCnt); }

void BuyPropPanel::Choose(int count) {
    // With a limit of 10 and 7 bought the maximum is 3, so 5 becomes 3 and 0 becomes 1. With
    // nothing left the outer min gives 0. std::clamp would not do, as its bounds must not cross.
    buyCnt = std::min(std::max(count, 1), buyMaxCnt());
    buycntLabel->text(Str(buyCnt));
    const int price = buyCnt * _model->costVal;
    PriceLabel::Show(cost, price, Accout::CheckIsDiamondEnough(price));
}

void BuyPropPanel::Buy() {
    if (!CheckCanBuy()) return;
    if (_model->propsType == PropsType::Horn)
        ShopController::instance->SendBuyShopProps(_model->id, buyCnt, OnBuySucceed(buyCnt));
    else if (_model->propsType == PropsType::GoldCard)
        ShopController::instance->SendBuyGoldTimeCard(_model->id, buyCnt, OnBuySucceed(buyCnt));
}

}  // namespace ZQ
