#pragma once
#include "core/base/reflect.h"

namespace ZQ::Protocol {

struct Card {
    int cid = 0;  // card number
    int count = 0;
    std::string description;
};
BOOST_DESCRIBE_STRUCT(Card, (), (cid, count, description))

// An award as every family of messages carries it.
struct Award {
    int awardType = 0;  // AwardType
    int awardDetail = 0;
    int awardDescriptionId = 0;
    List<Card> cardList;
    std::string awardExpiredTime;  // ms as decimal text; empty: no limit
    std::string awardParamString;  // of a roulette: JSON text
};
BOOST_DESCRIBE_STRUCT(Award, (),
                      (awardType, awardDetail, awardDescriptionId, cardList, awardExpiredTime, awardParamString))

}  // namespace ZQ::Protocol
