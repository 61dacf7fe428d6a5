#pragma once
#include <optional>
#include <string>

#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

// What a number of wins earns at once, before the run is over.
struct SingleAward {
    int index = 0;  // that number
    bool acquired = false;
    ProtocolAwardData award;

    std::optional<AwardLook> Look() const;  // none, with a log line, without its row or its cards
    std::string AmountText() const;         // "X 50"; a turn of the wheel describes itself
};

}  // namespace ZQ
