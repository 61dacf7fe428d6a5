#pragma once
#include <optional>

#include "net/messages/purchase_report.h"
#include "server/session.h"

namespace ZQ::Server {

// Diamonds and the diamond card: books the goods, or refuses. None: the shop has no such product.
std::optional<PurchaseReport> SellShopProduct(Account& account, const std::string& productId);

}  // namespace ZQ::Server
