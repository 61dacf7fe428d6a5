/*
 * Fills the window of the limited offer and starts its purchase. Init connects the buttons and
 * draws the price texts and the awards once; Frame keeps redrawing the time left and whether the
 * price can be paid. A press goes one of three ways: to the store for money, to the controller's
 * request if the balance suffices, or else to the shop panel for what is missing.
 */
#include "game/shop/offers/condition_purchase_content_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "game/account/main_ui_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/award_info.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/store.h"
#include "net/messages/shop.h"

namespace ZQ {

// Meant for one call per window: it adds handlers and award cells without clearing earlier ones.
void ConditionPurchaseContentUI::Init(ConditionPurchaseController& controller, UIBaseWindow& parent) {
    _controller = &controller;
    _parent = &parent;
    closeBtn->clicked.Add(&parent, &UIBaseWindow::CloseUI);
    buyBtn->clicked.Add(this, &ConditionPurchaseContentUI::OnBuyBtnClick);
    ShowPrice();
    ShowAwards();
    // Draws the time and the price at once instead of at the next frame.
    Frame();
}

const ConditionPurchaseModel& ConditionPurchaseContentUI::offer() const {
    return *_controller->conditionPurchaseModel();
}

void ConditionPurchaseContentUI::Frame() {
    // Frames may run before Init.
    if (!_controller) return;
    offer().ShowLeftTime(leftTimeLabel);
    // Checked anew each frame, since the balance can change while the window is open.
    PriceLabel::Show(cost, offer().cost, ShopHelper::CanPay(offer().costType, offer().cost));
}

void ConditionPurchaseContentUI::ShowPrice() {
    // Called for all three labels, so that the one for the offer's cost type shows and the other
    // two are hidden.
    const auto show = [this](engine::Label* label, CostType type, const char* text) {
        label->node()->active(offer().costType == type);
        label->text(Format(IDSHelper::GetText(text), offer().cost));
    };
    show(diamondTips, CostType::Diamond, "IDS_Condition_Diamond_Tips");
    show(goldTips, CostType::Gold, "IDS_Condition_Gold_Tips");
    show(currencyTips, CostType::Currency, "IDS_Condition_Currency_Tips");
    buyTips->active(offer().costType != CostType::Currency);
    costSprite->spriteName(offer().costType == CostType::Gold ? "gold" : "jewel");
    rechargeTips->active(offer().costType == CostType::Currency);

    // The number names the sprite: a discount of 3 shows sprite "3", and one below 1 shows none.
    discountSprite->node()->active(offer().discount >= 1);
    discountSprite->spriteName(Str(offer().discount));
}

void ConditionPurchaseContentUI::ShowAwards() {
    for (const ProtocolAwardData& award : offer().awardList()) {
        AwardCell* cell = _cells.Add(Str(Constant::UI_GENERAL_PATH, AwardCell::AWARD_CELL_NAME), grid->node());
        if (!cell) continue;
        SetHoldHandler(cell->node(), TellIn(detaiInfoUI));
        cell->InitProtocolAward(award);
    }
    grid->Reposition();
}

void ConditionPurchaseContentUI::OnBuyBtnClick() {
    ShopController* shop = ShopController::instance.get();
    if (!shop) return;
    const CostType type = offer().costType;
    if (type == CostType::Currency) {
        if (shop->BeginBuyCommodity())
            shop->store().Buy({offer().itunesID, offer().activityId, "IDS_Condition_Title", "offer_gift"});
    } else if (ShopHelper::CanPay(type, offer().cost)) {
        _controller->SendBuyLimitActivity(offer().activityId);
    } else {
        UIBaseWindow* mainWindow = MainUIController::instance ? MainUIController::instance->mainUI() : nullptr;
        shop->OpenGoShopPanel(type == CostType::Gold ? BuyType::gold : BuyType::diamond, mainWindow, _parent);
    }
}

}  // namespace ZQ
