/*
 * Shows the award for the first top-up and lets its single action button follow the recharge
 * state. Init must run before RefreshUI, since it supplies the controller that the awards and the
 * state are read from.
 */
#include "game/shop/offers/first_recharge_ui.h"

#include <utility>

#include "data/ids_helper.h"
#include "game/core/widgets/ui_button_shield_helper.h"
#include "game/rewards/awards/award_info.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "net/messages/activity.h"

namespace ZQ {

void FirstRechargeUI::Init(SalePromotionController& controller) {
    UIBaseWindow::Init();
    _controller = &controller;
    closeBtn->clicked.Add(this, &FirstRechargeUI::CloseUI);
    getBtn->clicked.Add(this, &FirstRechargeUI::CheckGotoShopPanelUIOrGetAward);
}

void FirstRechargeUI::CreatePopularCell() {
    const auto entry = _controller->salePromotionModel()->Find(SalePromotionType::FirstRecharge);
    // Without an entry, or with one that has no awards, the list is hidden.
    awardListUI->node()->active(entry && !entry->awardList().empty());
    if (entry) FillAwardList(*awardListUI, entry->awardList(), TellIn(awardInfoObj));
}

void FirstRechargeUI::RefreshUI() {
    CreatePopularCell();
    const FirstRechargeState state = _controller->firstRechargeState();
    // This caption stands for the state in which nothing has been topped up yet; the two tests
    // below replace it for the others.
    const char* caption = "IDS_FirstRechargePanel_6";
    if (state == FirstRechargeState::RechargedAndNotReceieve) caption = "IDS_FirstRechargePanel_5";
    if (state == FirstRechargeState::RechargedAndRecieved) caption = "IDS_FirstRechargePanel_4";
    multyLabel->text(IDSHelper::GetText(caption));
    ShopHelper::Offer(getBtn, state != FirstRechargeState::RechargedAndRecieved);
}

// Reads the state again at the click instead of relying on the last refresh. Once the award has
// been received, neither branch applies and the click does nothing.
void FirstRechargeUI::CheckGotoShopPanelUIOrGetAward() {
    const FirstRechargeState state = _controller->firstRechargeState();
    if (state == FirstRechargeState::RechargedAndNotReceieve) {
        // Blocks a second claim while the first is under way. The callback holds its own copy of
        // the button reference, so it does not need this window when it runs.
        UIButtonShieldHelper::SetBtnUnTouchable(getBtn);
        _controller->SendGetFirstRechargeAward([button = getBtn] { UIButtonShieldHelper::SetBtnTouchable(button); });
    } else if (state == FirstRechargeState::NotRechargeAndNotReceieved && ShopController::instance) {
        ShopController::instance->AttemptOpenShopUI(this, ShopItemTable::Jewel, false, nullptr);
    }
}

}  // namespace ZQ
