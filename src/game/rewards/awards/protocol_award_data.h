#pragma once
#include <string>

#include "net/messages/award.h"

namespace ZQ {

using ProtocolCardData = Protocol::Card;

// An award that a model keeps or a cell shows.
struct ProtocolAwardData {
    ProtocolAwardData() = default;
    explicit ProtocolAwardData(const Protocol::Award& award);

    AwardType awardType{};  // as the server numbered it, known or not
    int awardDetail = 0;    // the amount; of a box, its id
    List<ProtocolCardData> cardList;
    int awardDescriptionId = 0;
    long long awardExpiredTime = 0;  // of the time cards: ms that it adds
    std::string awardParamString;
};

}  // namespace ZQ
