/*
 * Describes what the shop sells for jewels and for money. Prices are strings while the amounts
 * handed out are ints, so a price needs converting before any arithmetic.
 */
#pragma once
#include "data/static_data_base.h"

namespace ZQ {

struct SDShopGold : StaticData<SDShopGold> {
    std::string ValueJewel;
    int GoldOutput = 0;
    std::string IconName, Description;
};
BOOST_DESCRIBE_STRUCT(SDShopGold, (StaticDataBase), (ValueJewel, GoldOutput, IconName, Description))

struct SDShopJewel : StaticData<SDShopJewel> {
    std::string ValueRMB;
    int JewelOutput = 0;
    std::string IconName, Description, ItunesId;
};
BOOST_DESCRIBE_STRUCT(SDShopJewel, (StaticDataBase), (ValueRMB, JewelOutput, IconName, Description, ItunesId))

}  // namespace ZQ
