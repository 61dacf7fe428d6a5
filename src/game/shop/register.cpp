#include "game/core/ui/controllers.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void RegisterShop() { RegisterController<ShopController>(); }

}  // namespace ZQ
