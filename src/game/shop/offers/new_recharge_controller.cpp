/*
 * Connects the top-up target's model with its window. Replies and reported purchases change the
 * model, and the window and main UI are brought up to date from here.
 */
#include "game/shop/offers/new_recharge_controller.h"

#include <utility>

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/ui_manager.h"
#include "game/shop/offers/new_recharge_ui.h"
#include "game/shop/shop_helper.h"

namespace ZQ {

void NewRechargeController::Clear(bool clearInstance) {
    if (_rechargeUI) _rechargeUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void NewRechargeController::SetUserCostRMB(int amount) {
    // Both tests are needed: the record id starts at 0, so haveNewrecharge is already true before
    // the first reply.
    if (!_model->getDateSuccess() || !_model->haveNewrecharge()) return;
    _model->AddUserCostRMB(amount);
    if (_model->canRequire()) ShopHelper::RefreshMainUI();
}

void NewRechargeController::AttempOpenNewRechargeUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    // Without content the window would have no button to close it.
    if (!UIManager::OpenOrShow(_rechargeUI, Str(Constant::UI_NEW_RECHARGE_PATH, New_Recharge_Panel))) return;
    if (!_rechargeUI->InitContent(_model)) _rechargeUI->DestroyUI();
}

void NewRechargeController::OnModelGetCallback() {
    if (_rechargeUI && _rechargeUI->running()) {
        // An open window moves on to the new target, or closes when there is none or its layout
        // cannot be opened.
        if (!_model->haveNewrecharge() || !_rechargeUI->InitContent(_model)) _rechargeUI->DestroyUI();
    }
    ShopHelper::RefreshMainUI();
}

}  // namespace ZQ
