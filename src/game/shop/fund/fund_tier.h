/*
 * Holds one step's progress as two flags and derives its state from them, as a base for the steps
 * of both funds.
 */
#pragma once
#include <vector>

namespace ZQ {

struct SDAward;

// One step of a fund.
struct FundTier {
    enum class State { NotReached = 0, Claimable = 1, Claimed = 2 };

    bool canAcquire = false, alreadyGotten = false;

    State state() const {
        // Tested first: with both flags true a step counts as Claimed, not Claimable.
        if (alreadyGotten) return State::Claimed;
        return canAcquire ? State::Claimable : State::NotReached;
    }
    bool claimable() const { return state() == State::Claimable; }
};

struct FundJewelReturn : FundTier {
    int grade = 0;
    int fundReturn = 0;  // diamonds
};

struct FundAward : FundTier {
    int requiredBuyCount = 0;
    std::vector<const SDAward*> awardList;
};

}  // namespace ZQ
