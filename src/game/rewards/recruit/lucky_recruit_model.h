#pragma once
#include <optional>
#include <vector>

#include "game/account/credit.h"
#include "game/rewards/awards/item_award_data.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

struct SDAward;
namespace Protocol::ServerResponseInterFace::SceneConnector::ShopHandler {
struct GetRouletteInfo;
struct BuyRoulette;
}  // namespace Protocol::ServerResponseInterFace::SceneConnector::ShopHandler

// A milestone: awards for so many spins.
struct LuckyRecruitExtraAward {
    int recruitedCnt = 0;
    bool acquired = false;
    std::vector<const SDAward*> awardList;
};

// Prices, spins and milestones of the running period.
class LuckyRecruitModel {
public:
    using Info = Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::GetRouletteInfo;
    using Purchase = Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::BuyRoulette;

    void SendGetLuckyRecruitListCallback(const Info& reply);
    void SendBuyRouletteCallback(int cnt, const Purchase& reply);
    void AcquireRouletteWeekAwardCallback(int recruitCnt);

    bool IsCurrent() const;  // else there is no answer yet, or the period is over
    int Price(int cnt) const { return cnt == 1 ? recruitOneCostJewel : recruitTenCostJewel; }
    bool buyRecruitOneIsHalfPrice() const { return recruitOneCostJewel < recruitOneOrgCostJewel; }
    const Protocol::RouletteData* turnOneRouletteData() const;                                     // or none
    const std::vector<LuckyRecruitExtraAward>& extraAwardList() const { return _extraAwardList; }  // ascending
    const LuckyRecruitExtraAward* TryGetLuckyRecruitExtraAward(int recruitCnt) const;
    int GetLuckyRecruitIndex() const;  // of the last milestone reached: -1 before the first, their number after all
    // How full a bar is that has the fills `atMilestones` where the milestones stand.
    float CalculateProcess(const std::vector<float>& atMilestones) const;

    int luckyValue = 0;
    int recruitOneCostJewel = 0, recruitOneOrgCostJewel = 0, recruitTenCostJewel = 0;
    int recruitedCnt = 0;
    long long resetTimePort = 0;  // ms, in server time
    // Of the last purchase
    std::vector<Protocol::RouletteData> rouletteDataList;
    std::vector<ProtocolAwardData> mainAwardList;
    ItemAwardList won;            // until it is shown
    std::vector<Credit> credits;  // its gold and diamonds

private:
    std::vector<LuckyRecruitExtraAward> _extraAwardList;
};

}  // namespace ZQ
