/*
 * Describes a pack on sale by one bundle of terms, which the constructor takes over and the
 * getters read. The two subclasses tell a pack from the server's list, with its id and start time,
 * from the pack of the player's grade, which adds nothing but its type.
 */
#pragma once
#include <string>
#include <vector>

#include "game/rewards/awards/protocol_award_data.h"
#include "game/shop/shop_types.h"

namespace ZQ {

// A pack of the sale tab.
class ShopSalePromotionModel {
public:
    // The fields have defaults, so whoever fills this sets just those that apply.
    struct Terms {
        int grade = 0;
        std::string name, description;  // text ids
        int cost = 0;
        std::string itunesId;  // the store's product id
        bool isBuy = false;
        SalePromotionType type{};
        CostType costType{};
        long long endTime = 0;  // server time; -1: never
        std::vector<ProtocolAwardData> awardList;
    };

    // Taken by value and moved, so a caller that moves its terms in copies neither strings nor
    // awards.
    explicit ShopSalePromotionModel(Terms terms) : _terms(std::move(terms)) {}
    virtual ~ShopSalePromotionModel() = default;

    int grade() const { return _terms.grade; }
    // Like the other getters that return a reference, it points into the model and is valid no
    // longer than that.
    const std::string& name() const { return _terms.name; }
    const std::string& description() const { return _terms.description; }
    int cost() const { return _terms.cost; }
    const std::string& itunesId() const { return _terms.itunesId; }
    bool isBuy() const { return _terms.isBuy; }
    // The one term with a setter; the others stay as constructed.
    void isBuy(bool value) { _terms.isBuy = value; }
    SalePromotionType salePromotionType() const { return _terms.type; }
    CostType costType() const { return _terms.costType; }
    long long endTime() const { return _terms.endTime; }
    const std::vector<ProtocolAwardData>& awardList() const { return _terms.awardList; }

private:
    Terms _terms;
};

// One of the server's list of packs.
class ShopActivityModel : public ShopSalePromotionModel {
public:
    ShopActivityModel(Terms terms, int activityId, std::string startTime)
        : ShopSalePromotionModel(std::move(terms)), _activityId(activityId), _startTime(std::move(startTime)) {}

    int activityId() const { return _activityId; }
    const std::string& startTime() const { return _startTime; }

private:
    int _activityId;
    std::string _startTime;
};

// The pack of the player's grade.
class ShopGradePackModel : public ShopSalePromotionModel {
public:
    using ShopSalePromotionModel::ShopSalePromotionModel;
};

}  // namespace ZQ
