#pragma once
#include "net/messages/purchase_report.h"
#include "server/session.h"

namespace ZQ::Server {

// Books what the player has taken in the store, and the money spent. `activityId` is -1 where the offer has none.
PurchaseReport SellForMoney(Account& account, const std::string& productId, int activityId);

}  // namespace ZQ::Server
