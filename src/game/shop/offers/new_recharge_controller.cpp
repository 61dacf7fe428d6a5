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
    if (!_model->getDateSuccess() || !_model->haveNewrecharge() || !_isDirty) return;
    _model->AddUserCostRMB(amount);
    if (_model->canRequire()) ShopHelper::RefreshMainUI();
}

void NewRechargeController::AttempOpenNewRechargeUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    if (_model->getDateSuccess()) return OpenNewRechargeUI();
    _model->attempOpenUI = true;
    _model->SendGetNewRechargeInfo();
}

void NewRechargeController::OnModelGetCallback() {
    _needInitContent = true;
    if (_model->haveNewrecharge())
        OpenNewRechargeUI();
    else if (_rechargeUI && _rechargeUI->running())
        _rechargeUI->CloseUI();
}

void NewRechargeController::OpenNewRechargeUI() {
    if (!_rechargeUI) _needInitContent = true;
    if (!UIManager::OpenOrShow(_rechargeUI, Str(Constant::UI_NEW_RECHARGE_PATH, New_Recharge_Panel))) return;
    // Without content the window would have no button to close it.
    if (std::exchange(_needInitContent, false) && !_rechargeUI->InitContent(_model)) _rechargeUI->DestroyUI();
}

}  // namespace ZQ
