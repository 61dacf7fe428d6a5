#pragma once
#include "game/shop/shop_controller.h"

namespace ZQ {

// Opens the shop on that tab; it leads back to `from`.
inline void GoShopping(ShopItemTable tab, UIBaseWindow* from) {
    if (const auto shop = ShopController::instance) shop->AttemptOpenShopUI(from, tab, false, nullptr);
}

}  // namespace ZQ
