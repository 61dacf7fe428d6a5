#pragma once
#include <string_view>
#include <vector>

#include "game/rewards/props/props_card_model.h"

namespace ZQ {

// The player's time cards: the diamond card, also called month card, and the gold card, also called double card.
class VirtualCoinCardModel {
public:
    static long long CovertExpireTimeToLeftTime(std::string_view text);  // 0 when it is no number

    void AddVirtualCoinCard(PropsType type, std::string_view propsExpiredTime);  // its end, in server time
    void SetLeftTimeByType(PropsType type, long long leftTime);                  // adds so many ms
    long long GetLeftTimeByType(PropsType type) const;                           // seconds
    long long GetLeftMoonCardsTimeSec() const;
    long long GetLeftDoubleCardsTimeSec() const;

private:
    std::vector<PropsCardModel> _propsCardModelList;
};

}  // namespace ZQ
