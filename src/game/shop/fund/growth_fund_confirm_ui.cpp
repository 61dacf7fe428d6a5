/*
 * Puts the current price into the question and sends the purchase on confirmation; the other two
 * buttons just close the window.
 */
#include "game/shop/fund/growth_fund_confirm_ui.h"

#include "base/format.h"
#include "game/shop/fund/grade_fund_model.h"
#include "game/shop/fund/growth_fund_controller.h"

namespace ZQ {

void GrowthFundConfirmUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &GrowthFundConfirmUI::OnConfirm);
    cancleBtn->clicked.Add(this, &GrowthFundConfirmUI::CloseUI);
    closeBtn->clicked.Add(this, &GrowthFundConfirmUI::CloseUI);
    // Taken before the first refresh overwrites the label, so that each later price goes into the
    // untouched pattern.
    _question = contentLabel->text();
    RefreshUI();
}

void GrowthFundConfirmUI::RefreshUI() {
    contentLabel->text(Format(_question, GrowthFundController::instance->gradeFundModel()->cost()));
}

void GrowthFundConfirmUI::OnConfirm() {
    if (GrowthFundController::instance) GrowthFundController::instance->SendBuyGrowthFund();
}

}  // namespace ZQ
