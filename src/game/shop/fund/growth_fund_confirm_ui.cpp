#include "game/shop/fund/growth_fund_confirm_ui.h"

#include "game/shop/fund/growth_fund_controller.h"

namespace ZQ {

void GrowthFundConfirmUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &GrowthFundConfirmUI::OnConfirm);
    cancleBtn->clicked.Add(this, &GrowthFundConfirmUI::CloseUI);
    closeBtn->clicked.Add(this, &GrowthFundConfirmUI::CloseUI);
}

void GrowthFundConfirmUI::OnConfirm() {
    if (GrowthFundController::instance) GrowthFundController::instance->SendBuyGrowthFund();
}

}  // namespace ZQ
