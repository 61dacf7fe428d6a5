/*
 * Places the layout named by the target inside the top-up frame, and reuses it while the name
 * stays the same.
 */
#include "game/shop/offers/new_recharge_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/ui_manager.h"
#include "game/shop/offers/new_recharge_content_ui.h"
#include "game/shop/offers/new_recharge_model.h"

namespace ZQ {

bool NewRechargeUI::InitContent(std::shared_ptr<NewRechargeModel> model) {
    // A new target may name another layout; the old one is destroyed so that the block below opens
    // its replacement.
    if (_contentUI && _contentUI->node()->name() != model->panelName()) _contentUI->DestroyUI();
    if (!_contentUI) {
        _contentUI =
            UIManager::Open<NewRechargeContentUI>(Str(Constant::UI_NEW_RECHARGE_PATH, model->panelName()), true);
        if (!_contentUI) return false;
        _contentUI->node()->parent(contentPosition);
        _contentUI->node()->localPosition(engine::Vec3(0));
    }
    // Also runs for a reused layout, to show the new target's data.
    _contentUI->Init(std::move(model), *this, awardInfo);
    return true;
}

}  // namespace ZQ
