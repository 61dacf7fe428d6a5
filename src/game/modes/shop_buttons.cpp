/*
 * Leads from a window's gold and diamond buttons to the matching tabs of the shop.
 */
#include "game/modes/shop_buttons.h"

#include "engine/widget.h"
#include "game/cards/card_offers.h"
#include "game/core/ui/ui_base_window.h"
#include "game/shop/shop_types.h"

namespace ZQ {

void LeadToShop(UIBaseWindow* window, engine::Button* goldBtn, engine::Button* diamondBtn) {
    // The buttons are used untested, so both must exist.
    goldBtn->clicked.Add(window, [window] { OpenShopTab(window, ShopItemTable::Gold); });
    diamondBtn->clicked.Add(window, [window] { OpenShopTab(window, ShopItemTable::Jewel); });
}

}  // namespace ZQ
