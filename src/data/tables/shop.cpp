/*
 * Adds the gold and jewel shop tables under their struct names.
 */
#include "data/tables/shop.h"

#include "data/table_registry.h"

namespace ZQ {

void AddShopTables() {
    AddTable<SDShopGold>("SDShopGold");
    AddTable<SDShopJewel>("SDShopJewel");
}

}  // namespace ZQ
