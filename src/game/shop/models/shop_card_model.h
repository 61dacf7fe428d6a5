#pragma once
#include <map>

namespace ZQ {

enum class RarityType;

// A card on sale. Prices and the day's limit belong to its rarity; one that the list does not name costs 0 and cannot
// be bought.
class ShopCardModel {
public:
    // The first card of a rarity sets its prices.
    ShopCardModel(int cardID, int oneCardCost, int tenCardCost, bool isNew, int cardRarity);

    const int cardID;
    const bool isNew;
    const RarityType cardRarity;

    static void ClearRarityCostDic() { _rarityCostDic.clear(); }
    static void UpdateRarityCost(RarityType rarity, int oneCost, int tenCost);
    static void SetBuyCntLimit(RarityType rarity, int alreadyBuyCnt, int totalBuyCnt);
    static bool UpdateBuyCnt(RarityType rarity, int buyCnt);  // true: the rarity is sold out now

    static int GetOneCost(RarityType rarity) { return InfoOf(rarity).oneCost; }
    static int GetTenCost(RarityType rarity) { return InfoOf(rarity).tenCost; }
    static int GetAlreadyCnt(RarityType rarity) { return InfoOf(rarity).alreadyBuyCnt; }
    static int GetTotalCnt(RarityType rarity) { return InfoOf(rarity).totalBuyCnt; }
    static bool CheckIfCanBuyDesignedCnt(RarityType rarity, int designedCnt);

private:
    struct RarityCardInfo {
        int oneCost, tenCost;
        int alreadyBuyCnt, totalBuyCnt;
    };
    static RarityCardInfo* Find(RarityType rarity);
    static RarityCardInfo InfoOf(RarityType rarity);

    static inline std::map<RarityType, RarityCardInfo> _rarityCostDic;
};

}  // namespace ZQ
