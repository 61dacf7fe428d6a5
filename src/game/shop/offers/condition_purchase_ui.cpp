/*
 * Fills the offer's frame with the layout named by the model's bgSName, once per window.
 */
#include "game/shop/offers/condition_purchase_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/ui_manager.h"
#include "game/shop/offers/condition_purchase_content_ui.h"
#include "game/shop/offers/condition_purchase_controller.h"

namespace ZQ {

bool ConditionPurchaseUI::CreateConditionContent(ConditionPurchaseController& controller) {
    if (_cpContentUI) return true;
    // The name is read now, so the model must already hold an offer.
    const std::string path = Str(Constant::UI_CONDITION_PATH, controller.conditionPurchaseModel()->bgSName);
    _cpContentUI = UIManager::Open<ConditionPurchaseContentUI>(path, true);
    if (!_cpContentUI) return false;
    _cpContentUI->node()->parent(contentTrans);
    // The content receives the controller and this frame after it is attached.
    _cpContentUI->Init(controller, *this);
    return true;
}

}  // namespace ZQ
