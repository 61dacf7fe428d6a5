/*
 * Turns the server's reply on begging and giving into limits and deadlines, and answers from them
 * how long the player still has to wait. Nothing counts down here: each wait is worked out on
 * demand from the server's clock.
 */
#include "game/guild/cards/my_consortia_beg_card_data.h"

#include <algorithm>
#include <limits>

#include "base/text.h"
#include "game/account/accout.h"
#include "game/guild/consortia_controller.h"
#include "net/messages/guild.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

// A time that cannot be parsed counts as 0, which means no wait. The refresh time falls back to
// the largest value instead, so that it does not look overdue and cause requests.
MyConsortiaBegCardData::MyConsortiaBegCardData(const Reply& reply)
    : grade(Accout::grade()),
      todayGiveCardExp(reply.todayGiveCardCount),
      todayMaxGiveExp(reply.todayMaxGiveCount),
      todayGiveCardCountRefreshCD(ParseNumber<long long>(reply.todayGiveCardCountRefreshCD).value_or(0) / 1000),
      begCardStandardCD(ParseNumber<long long>(reply.officialBegCardCD).value_or(0)),
      labelStr(reply.labelStr),
      detailLabelStr(reply.detailLabelStr),
      needRefreshBegCardInfoTime(
          ParseNumber<long long>(reply.needRefreshBegCardInfoTime).value_or(std::numeric_limits<long long>::max())),
      canAcquireCards(reply.canAcquireCards == 1),
      _nextBeg(SceneServerTimeMgr::instance->serverTime() + ParseNumber<long long>(reply.begCardCD).value_or(0)) {
    for (const auto& limit : reply.begCardLimitList) {
        const auto rarity = static_cast<RarityType>(limit.rarity);
        begCardLimitDic[rarity] = {rarity, limit.maxBegCount, limit.maxGiveCountPerMsg, limit.expPerCard,
                                   limit.goldPerCard};
    }
}

void MyConsortiaBegCardData::StartBegCardCDRun() {
    _nextBeg = SceneServerTimeMgr::instance->serverTime() + begCardStandardCD;
}

long long MyConsortiaBegCardData::begCardLeftTime() const {
    const long long left = _nextBeg - SceneServerTimeMgr::instance->serverTime();
    // A beg that falls due this very millisecond also gives -1.
    return left > 0 ? left : -1;
}

long long MyConsortiaBegCardData::giveCardLeftTime() {
    const ConsortiaMemberData* me = ConsortiaController::instance->consortiaModel.FindMember(Accout::numberID());
    if (!me) return -1;
    if (tempJoinTime <= 0) tempJoinTime = me->joinTime;  // the push of a new member names none
    const long long memberFor = SceneServerTimeMgr::instance->serverTime() - tempJoinTime;
    // With a standard wait of 7,200,000 ms and 1,800,000 ms of membership, 5400 seconds are left.
    // Under one second rounds down to 0, which still means waiting, unlike -1.
    return memberFor > begCardStandardCD ? -1 : (begCardStandardCD - memberFor) / 1000;
}

long long MyConsortiaBegCardData::timeUntilRefresh() const {
    return std::max(0LL, needRefreshBegCardInfoTime - SceneServerTimeMgr::instance->serverTime());
}

BegCardLimit MyConsortiaBegCardData::LimitOf(RarityType rarity) const {
    const auto found = begCardLimitDic.find(rarity);
    return found == begCardLimitDic.end() ? BegCardLimit{rarity} : found->second;
}

}  // namespace ZQ
