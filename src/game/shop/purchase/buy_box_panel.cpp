/*
 * Runs the window that sells one box for diamonds. Init stores the box and draws it, and the buy
 * button checks the diamonds before it passes the box to ShopController. A completed purchase
 * closes the window by the same path as the back button.
 */
#include "game/shop/purchase/buy_box_panel.h"

#include "base/text.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/rewards.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void BuyBoxPanel::Created() {
    // The base class must be named, because Init(box) hides the Init of UIBaseWindow.
    UIBaseWindow::Init();
    buyBTN->clicked.Add(this, &BuyBoxPanel::OnBuyBtnClick);
    backBTN->clicked.Add(this, &BuyBoxPanel::OnBackClick);
}

void BuyBoxPanel::Init(std::shared_ptr<ShopBoxModel> box) {
    _model = std::move(box);
    preview->Show(SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(_model->grade, _model->boxId)));
    levelLabel->text(Str(_model->grade));
    RefreshCostUI();
}

void BuyBoxPanel::RefreshCostUI() { PriceLabel::ShowDiamonds(boxCost, _model->costDiamond); }

void BuyBoxPanel::OnBuyBtnClick() {
    if (!Accout::CheckIsDiamondEnough(_model->costDiamond))
        return NoteController::ShowNote(Constant::IDS_Common_UserJewelNotEnough);
    // The player may close the window before the answer comes, hence the Ref that is tested first.
    ShopController::instance->BuyBox(_model, [window = engine::Ref(this)] {
        if (window) window->OnBackClick();
    });
}

void BuyBoxPanel::OnBackClick() {
    ShopController::instance->VirtualCoinChangeAllShopCellsRefresh();
    preview->EndScene();  // now: the window that opens the box brings a scene of its own
    DestroyUIAfterAnimation();
}

}  // namespace ZQ
