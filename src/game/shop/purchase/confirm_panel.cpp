/*
 * Shows the cost of the next refresh and, on confirmation, passes the click on to ShopController
 * and closes.
 */
#include "game/shop/purchase/confirm_panel.h"

#include "base/text.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void ConfirmPanel::Created() {
    confirmBTN->clicked.Add(this, &ConfirmPanel::OnConfirm);
    cancleBTN->clicked.Add(this, &ConfirmPanel::DestroyUI);
}

void ConfirmPanel::RefreshUI() { nextRefreshLabel->text(Str(ShopController::instance->NextRefreshCost())); }

void ConfirmPanel::OnConfirm() {
    ShopController::instance->OnRefreshClick();
    DestroyUI();
}

}  // namespace ZQ
