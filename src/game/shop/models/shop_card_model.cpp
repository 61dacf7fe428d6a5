/*
 * Keeps prices and purchase counts in one table by rarity, shared by all cards. Constructing a
 * card adds the row of its rarity if there is none; the setters change existing rows and ignore
 * other rarities, so the cards must come before the limits.
 */
#include "game/shop/models/shop_card_model.h"

namespace ZQ {

ShopCardModel::ShopCardModel(int cardID, int oneCardCost, int tenCardCost, bool isNew, int cardRarity)
    : cardID(cardID), isNew(isNew), cardRarity(static_cast<RarityType>(cardRarity)) {
    // emplace leaves an existing row alone. A new one starts with limit 0, so nothing can be
    // bought until SetBuyCntLimit.
    _rarityCostDic.emplace(this->cardRarity, RarityCardInfo{oneCardCost, tenCardCost, 0, 0});
}

ShopCardModel::RarityCardInfo* ShopCardModel::Find(RarityType rarity) {
    const auto found = _rarityCostDic.find(rarity);
    return found == _rarityCostDic.end() ? nullptr : &found->second;
}

ShopCardModel::RarityCardInfo ShopCardModel::InfoOf(RarityType rarity) {
    const RarityCardInfo* info = Find(rarity);
    return info ? *info : RarityCardInfo{};
}

void ShopCardModel::UpdateRarityCost(RarityType rarity, int oneCost, int tenCost) {
    if (RarityCardInfo* info = Find(rarity)) {
        info->oneCost = oneCost;
        info->tenCost = tenCost;
    }
}

void ShopCardModel::SetBuyCntLimit(RarityType rarity, int alreadyBuyCnt, int totalBuyCnt) {
    if (RarityCardInfo* info = Find(rarity)) {
        info->alreadyBuyCnt = alreadyBuyCnt;
        info->totalBuyCnt = totalBuyCnt;
    }
}

bool ShopCardModel::UpdateBuyCnt(RarityType rarity, int buyCnt) {
    RarityCardInfo* info = Find(rarity);
    if (!info) return false;
    info->alreadyBuyCnt += buyCnt;
    // With 8 of 10 bought, 2 more make 10 >= 10: sold out.
    return info->alreadyBuyCnt >= info->totalBuyCnt;
}

bool ShopCardModel::CheckIfCanBuyDesignedCnt(RarityType rarity, int designedCnt) {
    const RarityCardInfo* info = Find(rarity);
    // At 8 of 10, a purchase of 2 passes and one of 3 does not.
    return info && info->totalBuyCnt - info->alreadyBuyCnt >= designedCnt;
}

}  // namespace ZQ
