/*
 * Holds the tiers of the shared fund and answers what the windows ask of them. It inherits
 * enable_shared_from_this, so it is meant to be owned by a shared_ptr.
 */
#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "game/shop/fund/fund_tier.h"

namespace ZQ {

class GrowthFundController;
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetAllFundAwardInfo;
}

// Awards for everybody, by the number of players who have bought the growth fund.
class EntireFundModel : public std::enable_shared_from_this<EntireFundModel> {
public:
    explicit EntireFundModel(GrowthFundController& controller) : _controller(controller) {}

    int gradeFundBuyCount = 0;
    std::vector<FundAward> awardInfoList;

    bool redPortVisible() const { return std::ranges::any_of(awardInfoList, &FundTier::claimable); }
    // With an empty list, as before the first reply, this is true while redPortVisible is false.
    bool allAwardAlreadyGotten() const { return std::ranges::all_of(awardInfoList, &FundTier::alreadyGotten); }
    FundAward* GetFundAwardBuyRequireCount(int requireCount);

    void SendGetEntireFundInfo();
    void SendAcquireEntireFundReturnCallback(int requireCount);

private:
    using Fund = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetAllFundAwardInfo;

    void SendGetEntireFundInfoCallback(const Fund& response);

    // Held by reference, so the controller has to outlive the model.
    GrowthFundController& _controller;
};

}  // namespace ZQ
