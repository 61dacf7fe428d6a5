/*
 * Holds what the server said of the wheel and updates it after purchases and claims. A list reply
 * replaces prices, count and milestones; a purchase reply charges the diamonds, brings the next
 * prices and collects the winnings. The queries for progress rely on the milestones being sorted
 * by spin count.
 */
#include "game/rewards/recruit/lucky_recruit_model.h"

#include <algorithm>

#include "base/json.h"
#include "base/text.h"
#include "data/tables/rewards.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "net/messages/shop.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

void LuckyRecruitModel::SendGetLuckyRecruitListCallback(const Info& reply) {
    luckyValue = reply.luckyValue;
    recruitOneOrgCostJewel = reply.recruitOneOrgCostJewel;
    recruitOneCostJewel = reply.recruitOneCostJewel;
    recruitTenCostJewel = reply.recruitTenCostJewel;
    recruitedCnt = reply.recruitedCnt;
    // An unreadable time becomes 0, which makes IsCurrent false and so leads to a new request
    // before opening or buying.
    resetTimePort = ParseNumber<long long>(reply.resetTimePort).value_or(0);

    _extraAwardList.clear();
    for (const auto& info : reply.luckyRecruitExtraAwardList) {
        LuckyRecruitExtraAward& milestone = _extraAwardList.emplace_back(info.recruitedCnt, info.acquired == 1);
        // Ids without a table row are left out, so awardList holds no null pointers.
        for (const int id : info.awardIDList)
            if (const SDAward* row = SDAward::GetElement(Str(id))) milestone.awardList.push_back(row);
    }
    // GetLuckyRecruitIndex stops at the first milestone not yet reached, which is right only in
    // ascending order.
    std::ranges::stable_sort(_extraAwardList, {}, &LuckyRecruitExtraAward::recruitedCnt);
}

void LuckyRecruitModel::SendBuyRouletteCallback(int cnt, const Purchase& reply) {
    // Must come before the prices are overwritten: with a price of 50 and a next price of 100,
    // this purchase costs 50.
    Accout::ReduceDiamond(Price(cnt));
    recruitOneCostJewel = reply.nextOneCostJewel;
    recruitOneOrgCostJewel = reply.nextOneOrgCostJewel;
    recruitTenCostJewel = reply.nextTenCostJewel;
    luckyValue = reply.luckyPoints;
    recruitedCnt += cnt;

    using Spins = std::vector<Protocol::RouletteData>;
    // The spins travel as JSON inside the first award entry. Text that does not parse gives no
    // spins, and the controller then skips the wheel.
    const std::string spins = reply.rouletteAwardList.empty() ? "" : reply.rouletteAwardList.front().awardParamString;
    rouletteDataList = FromJson<Spins>(spins).value_or(Spins{});
    mainAwardList = ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(reply.mainAwardList);
    for (const Protocol::RouletteData& spin : rouletteDataList) {
        // Adds to `won` and `credits` without clearing them; the controller empties both once the
        // awards are handed on.
        CommondAwardHelper::BookTurn(spin, won);
        credits.push_back(CommondAwardHelper::CreditOf(spin.targetAward));
    }
    if (!mainAwardList.empty() && mainAwardList.front().awardType == AwardType::Gold)
        credits.emplace_back(AwardType::Gold, mainAwardList.front().awardDetail);
}

bool LuckyRecruitModel::IsCurrent() const { return resetTimePort > SceneServerTimeMgr::instance->serverTime(); }

void LuckyRecruitModel::AcquireRouletteWeekAwardCallback(int recruitCnt) {
    for (LuckyRecruitExtraAward& milestone : _extraAwardList)
        if (milestone.recruitedCnt == recruitCnt) milestone.acquired = true;
}

// Points into the list, so it holds only until the next purchase replaces the spins.
const Protocol::RouletteData* LuckyRecruitModel::turnOneRouletteData() const {
    return rouletteDataList.empty() ? nullptr : &rouletteDataList.front();
}

// The pointer is valid until the next list reply rebuilds the milestones.
const LuckyRecruitExtraAward* LuckyRecruitModel::TryGetLuckyRecruitExtraAward(int recruitCnt) const {
    const auto found = std::ranges::find(_extraAwardList, recruitCnt, &LuckyRecruitExtraAward::recruitedCnt);
    return found == _extraAwardList.end() ? nullptr : &*found;
}

// With milestones at 10, 30 and 50, 9 spins give -1, 30 give 1, and 50 give 3, one past the last
// index.
int LuckyRecruitModel::GetLuckyRecruitIndex() const {
    const int count = static_cast<int>(_extraAwardList.size());
    for (int i = 0; i < count; ++i)
        if (_extraAwardList[i].recruitedCnt > recruitedCnt) return i - 1;
    return count;
}

// Interpolates between two milestones. At 10, 30 and 50 with fills 0.2, 0.6 and 1, 20 spins give k
// = 0 and part = 10 / 20, so 0.2 + 0.5 * 0.4 = 0.4. Before the first milestone the bar is empty;
// after the last, or when no next fill is given, it is full.
float LuckyRecruitModel::CalculateProcess(const std::vector<float>& atMilestones) const {
    const int k = GetLuckyRecruitIndex();
    if (k < 0) return 0;
    if (k == std::ssize(_extraAwardList) || k + 1 >= std::ssize(atMilestones)) return 1;
    const int from = _extraAwardList[k].recruitedCnt, to = _extraAwardList[k + 1].recruitedCnt;
    // The divisor is positive, because `from` has been reached and `to` has not.
    const float part = static_cast<float>(recruitedCnt - from) / static_cast<float>(to - from);
    return atMilestones[k] + part * (atMilestones[k + 1] - atMilestones[k]);
}

}  // namespace ZQ
