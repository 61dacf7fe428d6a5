/*
 * Declares the state of the fund that is bought once, and the questions asked of it. The list of
 * steps feeds the red dot, the test for claimed awards and the lookup by grade at call time, while
 * cost() and totalReturnDiamond() return values worked out beforehand. The controller owns the
 * model, which calls it back through _controller.
 */
#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "base/listener.h"
#include "game/core/server_alarm.h"
#include "game/shop/fund/fund_tier.h"

namespace ZQ {

class GrowthFundController;
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetGradeFundInfo;
}

// Bought once for diamonds, it pays diamonds back at each grade.
class GradeFundModel : public Listener, public std::enable_shared_from_this<GradeFundModel> {
public:
    explicit GradeFundModel(GrowthFundController& controller);
    void Clear();

    bool purchased = false;
    long long discountEndTime = 0;  // server time
    int fundDiscountCost = 0, fundOrgCost = 0;
    std::vector<FundJewelReturn> fundJewelReturnList;

    bool gradeFundInited() const { return _gradeFundInited; }  // answered or refused
    bool getGradeFundDataSuccess() const { return _getGradeFundDataSuccess; }
    int cost() const { return _cost; }
    int totalReturnDiamond() const { return _totalReturnDiamond; }
    bool isInDiscount() const;
    long long restTime() const;  // seconds of the discount
    // False for an empty list, so there is no red dot before the first answer.
    bool redPortVisible() const { return std::ranges::any_of(fundJewelReturnList, &FundTier::claimable); }
    // True for an empty list, which has no step left to claim.
    bool allAwardAlreadyGotten() const { return std::ranges::all_of(fundJewelReturnList, &FundTier::alreadyGotten); }
    FundJewelReturn* GetFundJewelReturnByGrade(int grade);

    void SendGetGradeFundInfo();
    void SendBuyGrowthFundCallback(int price);
    void AcquireGradeFundReturnCallback(int grade);

private:
    using Fund = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetGradeFundInfo;

    void SendGetGradeFundInfoCallback(const Fund& response);
    void GradeChangeCallback() { SendGetGradeFundInfo(); }
    void DiscountEndCallback();

    GrowthFundController& _controller;
    // The first is handed to OnReply, the second is set by a successful answer only.
    bool _gradeFundInited = false, _getGradeFundDataSuccess = false;
    int _cost = 0, _totalReturnDiamond = 0;
    ServerAlarm _accumulateTime;
};

}  // namespace ZQ
