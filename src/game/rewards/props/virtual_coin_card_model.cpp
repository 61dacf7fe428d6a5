/*
 * Keeps a list of time cards, searched by type. Ends given as server time become time left before
 * a card is started, and a type without a card counts as having no time left.
 */
#include "game/rewards/props/virtual_coin_card_model.h"

#include <algorithm>

#include "base/text.h"
#include "net/messages/user.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

// Only parses: the number comes back as it stands, and the caller subtracts the server time.
long long VirtualCoinCardModel::CovertExpireTimeToLeftTime(std::string_view text) {
    return ParseNumber<long long>(text).value_or(0);
}

void VirtualCoinCardModel::AddVirtualCoinCard(PropsType type, std::string_view propsExpiredTime) {
    const long long now = SceneServerTimeMgr::instance->serverTime();
    // An end that is past or unreadable is lifted to now, so the time left is never negative: at
    // now 1000, "4000" gives 3000 and "500" gives 0.
    const long long end = std::max(now, CovertExpireTimeToLeftTime(propsExpiredTime));
    _propsCardModelList.emplace_back().Init(end - now, type);
}

// Reuses the first card of this type, or appends one when there is none.
void VirtualCoinCardModel::SetLeftTimeByType(PropsType type, long long leftTime) {
    const auto card = std::ranges::find(_propsCardModelList, type, &PropsCardModel::propsType);
    (card != _propsCardModelList.end() ? *card : _propsCardModelList.emplace_back()).Init(leftTime, type);
}

long long VirtualCoinCardModel::GetLeftTimeByType(PropsType type) const {
    const auto card = std::ranges::find(_propsCardModelList, type, &PropsCardModel::propsType);
    return card != _propsCardModelList.end() ? card->GetLeftTimeSec() : 0;
}

long long VirtualCoinCardModel::GetLeftMoonCardsTimeSec() const { return GetLeftTimeByType(PropsType::JewelCard); }

long long VirtualCoinCardModel::GetLeftDoubleCardsTimeSec() const { return GetLeftTimeByType(PropsType::GoldCard); }

}  // namespace ZQ
