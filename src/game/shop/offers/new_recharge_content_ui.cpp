/*
 * Shows a top-up target with its awards and progress, and offers either the claim or the way to
 * the shop. Init connects the buttons and builds the award cells, and Refresh reads the numbers
 * from the model again.
 */
#include "game/shop/offers/new_recharge_content_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/dan_cell.h"
#include "game/shop/offers/new_recharge_model.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void NewRechargeContentUI::Init(std::shared_ptr<NewRechargeModel> model, UIBaseWindow& frame, DetaiInfoUI* awardInfo) {
    _model = model;
    _frame = &frame;
    closeBtn->clicked.Add(&frame, &UIBaseWindow::CloseUI);
    getAwardBtn->clicked.Add(this, &NewRechargeContentUI::OnGetAwardClick);
    goForwardBtn->clicked.Add(this, &NewRechargeContentUI::OnGoForwardClick);

    // Init also runs on a layout that is already open, so the former target's cells have to go
    // first.
    _itemList.Clear();
    for (const ProtocolAwardData& award : model->awardList()) {
        DanCell* cell = _itemList.Add(Str(Constant::UI_DANCELL_PATH, DanCell::DAN_CELL_NAME), awardGrid->node());
        // A cell that cannot be created is left out; the remaining awards still appear.
        if (!cell) continue;
        cell->InitProtocolAward(award);
        SetHoldHandler(cell->node(), TellIn(awardInfo));
    }
    awardGrid->Reposition();
    Refresh();
}

void NewRechargeContentUI::Refresh() {
    const auto model = _model.lock();
    if (!model) return;
    getAwardBtn->node()->active(model->canRequire());
    goForwardBtn->node()->active(!model->canRequire());
    const int paid = model->userCostRMB(), target = model->targetRMB();
    // With 30 paid of 120 the bar stands at 0.25. A target of 0 or less shows it full and avoids
    // the division.
    progress->value(target > 0 ? static_cast<float>(paid) / static_cast<float>(target) : 1);
    progressText->text(Format("{0}/{1}", paid, target));
}

void NewRechargeContentUI::OnGetAwardClick() {
    if (const auto model = _model.lock()) model->SendGetNewRechargeAward();
}

void NewRechargeContentUI::OnGoForwardClick() {
    _frame->CloseUI();
    if (ShopController::instance)
        ShopController::instance->AttemptOpenShopUI(_frame, ShopItemTable::Jewel, false, nullptr);
}

}  // namespace ZQ
