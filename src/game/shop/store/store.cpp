/*
 * Builds a price label from the virtual LocalPrice, or else "¥30" for 30.
 */
#include "game/shop/store/store.h"

#include "base/text.h"

namespace ZQ {

std::string Store::PriceText(const std::string& productId, int cost) {
    if (const auto price = LocalPrice(productId)) return *price;
    LoadProducts();
    return Str("¥", cost);
}

}  // namespace ZQ
