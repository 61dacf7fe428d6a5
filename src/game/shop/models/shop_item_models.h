#pragma once
// What the tabs for boxes, gold, diamonds and props list.

#include <string>

#include "game/shop/shop_types.h"

namespace ZQ {

struct SDAwardDescription;

struct ShopBoxModel {
    int boxId = 0;
    int costDiamond = 0;
    int grade = 0;
    int boxSeat = 0;
};

struct ShopGoldModel {
    int goldOutput = 0, costDiamond = 0;
    std::string iconName, description;
};

struct ShopDiamondModel {
    std::string itunesID;  // the store's product id
    int cost = 0;          // money
    int diamondNum = 0;
    bool isFirstRecharge = false;
    int extraPercent = 0, extraNum = 0;
    int limitBuyCount = -1, todayBuyCount = 0;  // below 0: no limit
    std::string desc, iconName;

    bool isBeyondBuyLimit() const { return limitBuyCount >= 0 && todayBuyCount >= limitBuyCount; }
};

struct ShopPropsModel {
    int id = 0;
    int costVal = 0;
    CostType costType{};
    std::string itunesID;          // empty unless it is sold for money
    int limitCnt = 0, buyCnt = 0;  // today
    PropsType propsType{};
    const SDAwardDescription* sdAwardDescription = nullptr;

    bool CanBuy() const { return buyCnt < limitCnt; }
    // Each is empty without the row.
    std::string iconName() const;
    std::string name() const;
    std::string description() const;
    std::string Frame() const;
};

}  // namespace ZQ
