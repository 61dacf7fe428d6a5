#pragma once
#include "net/message.h"

namespace ZQ {

enum class AwardType {
    Box = 1,
    Card = 2,
    Gold = 3,
    Diamond = 4,
    TimeKeys = 5,
    MonthCard = 6,
    DoubleCards = 7,
    Horn = 8,
    Talent = 9,
    Turntable = 10
};

namespace Protocol {

struct Card {
    int cid = 0;  // card number
    int count = 0;
    std::string description;
};
BOOST_DESCRIBE_STRUCT(Card, (), (cid, count, description))

// An award as every family of messages carries it.
struct Award {
    int awardType = 0;    // AwardType
    int awardDetail = 0;  // the amount; of a box, its id
    int awardDescriptionId = 0;
    List<Card> cardList;
    std::string awardExpiredTime;  // of the time cards: ms that it adds, as decimal text
    std::string awardParamString;  // of a turntable: JSON, a list of RouletteData, one for each spin
};
BOOST_DESCRIBE_STRUCT(Award, (),
                      (awardType, awardDetail, awardDescriptionId, cardList, awardExpiredTime, awardParamString))

// An award on the wheel.
struct RouletteAward : Award {
    int rarity = 0;  // RarityType: the colour of its place
    int index = 0;   // its place, 0 to 7
};
BOOST_DESCRIBE_STRUCT(RouletteAward, (Award), (rarity, index))

struct RouletteData {
    List<RouletteAward> rouletteAwardList;
    RouletteAward targetAward;  // the one that is won
};
BOOST_DESCRIBE_STRUCT(RouletteData, (), (rouletteAwardList, targetAward))

// A reply of nothing but awards.
struct AwardReply : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    List<Award> awardList;
};
BOOST_DESCRIBE_STRUCT(AwardReply, (PlainReply), (awardList))

}  // namespace Protocol
}  // namespace ZQ
