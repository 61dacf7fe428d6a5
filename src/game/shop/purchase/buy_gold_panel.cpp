/*
 * Runs the window that sells one pack of gold for diamonds. Init stores the pack and draws it, and
 * a click on buy goes to ShopController once the diamonds suffice. Both the back button and a
 * completed purchase end in OnBackClick.
 */
#include "game/shop/purchase/buy_gold_panel.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void BuyGoldPanel::Created() {
    buyBTN->clicked.Add(this, &BuyGoldPanel::OnBuyBtnClick);
    backBTN->clicked.Add(this, &BuyGoldPanel::OnBackClick);
}

void BuyGoldPanel::Init(std::shared_ptr<ShopGoldModel> goldModel) {
    _model = std::move(goldModel);
    Refresh();
}

void BuyGoldPanel::Refresh() {
    PriceLabel::ShowDiamonds(costLabel, _model->costDiamond);
    getGoldLabel->text(Str(_model->goldOutput));
    goldSprite->spriteName(_model->iconName);
    buywhat->text(IDSHelper::GetText(_model->description) + "?");
}

void BuyGoldPanel::OnBuyBtnClick() {
    if (!Accout::CheckIsDiamondEnough(_model->costDiamond))
        return NoteController::ShowNote(Constant::IDS_Common_UserJewelNotEnough);
    // The Ref is tested because the window may be closed before the purchase is answered.
    ShopController::instance->BuyGold(_model, [window = engine::Ref(this)] {
        if (window) window->OnBackClick();
    });
}

void BuyGoldPanel::OnBackClick() {
    // Redraws the shop cells on every way out, bought or not.
    ShopController::instance->VirtualCoinChangeAllShopCellsRefresh();
    DestroyUI();
}

}  // namespace ZQ
