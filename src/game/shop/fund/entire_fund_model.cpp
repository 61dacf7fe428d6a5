/*
 * Keeps the shared fund's tiers in step with the server. A request brings the whole list, which
 * replaces the old one before the windows are refreshed; a claim just marks its own tier.
 */
#include "game/shop/fund/entire_fund_model.h"
#include "game/core/on_reply.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/tables/rewards.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "net/messages/activity.h"

namespace ZQ {

// The pointer leads into awardInfoList, so it must not be kept past the next reply, which clears
// that list. An unknown count gives null.
FundAward* EntireFundModel::GetFundAwardBuyRequireCount(int requireCount) {
    const auto tier = std::ranges::find(awardInfoList, requireCount, &FundAward::requiredBuyCount);
    return tier == awardInfoList.end() ? nullptr : &*tier;
}

void EntireFundModel::SendGetEntireFundInfo() {
    PomeloMsgSender::GetEntireFundInfo(OnReply(this, &EntireFundModel::SendGetEntireFundInfoCallback));
}

void EntireFundModel::SendGetEntireFundInfoCallback(const Fund& response) {
    ZQLogger::Log(LogModule::Debug, "GetEntireFundInfoSuccess");
    gradeFundBuyCount = response.gradeFundBuyCount;
    awardInfoList.clear();
    for (const auto& entry : response.awardInfoList) {
        FundAward tier{{entry.canAcquire == 1, entry.acquired == 1}, entry.requiredBuyCount, {}};
        // Ids that the award table does not know are left out, so a tier may show fewer awards
        // than the server listed.
        for (const int id : entry.awardIDList)
            if (const SDAward* award = SDAward::GetElement(Str(id))) tier.awardList.push_back(award);
        awardInfoList.push_back(std::move(tier));
    }
    _controller.RefreshWindows();
}

void EntireFundModel::SendAcquireEntireFundReturnCallback(int requireCount) {
    // Marks the local copy without a new request; a tier that is no longer listed is ignored.
    if (FundAward* tier = GetFundAwardBuyRequireCount(requireCount)) tier->alreadyGotten = true;
}

}  // namespace ZQ
