/*
 * Tells the player which coin is lacking and, on confirmation, asks ShopController for the
 * matching tab, with the windows that Init stored.
 */
#include "game/shop/purchase/go_to_shop_panel.h"

#include "data/ids_helper.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void GoToShopPanel::Created() {
    UIBaseWindow::Init();
    confrim->clicked.Add(this, &GoToShopPanel::OnConfirmClick);
    cancel->clicked.Add(this, &GoToShopPanel::DestroyUIAfterAnimation);
}

void GoToShopPanel::Init(BuyType buyType, UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    _buyType = buyType;
    _lastWindow = lastWindow;
    _topWindow = topWindow;
    // A type other than diamond is treated as gold, here and in OnConfirmClick; a new BuyType
    // needs a case in both.
    title->text(IDSHelper::GetText(buyType == BuyType::diamond ? "IDS_Shop_JewelNotEnough" : "IDS_Shop_GoldNotEnough"));
}

void GoToShopPanel::OnConfirmClick() {
    const ShopItemTable tab = _buyType == BuyType::diamond ? ShopItemTable::Jewel : ShopItemTable::Gold;
    ShopController::instance->AttemptOpenShopUI(_lastWindow, tab, false, _topWindow);
    DestroyUIAfterAnimation();
}

}  // namespace ZQ
