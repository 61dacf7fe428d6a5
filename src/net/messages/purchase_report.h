#pragma once
#include "net/messages/award.h"

namespace ZQ {

// What the server tells the store about a purchase for money. It has booked all of it.
struct PurchaseReport : Protocol::AwardReply {
    enum class Kind { Diamonds, DiamondCard, ActivityPack, GradePack, LimitedOffer };

    Kind kind = Kind::Diamonds;
    int price = 0;
    int activityId = -1;  // of an activity pack or the limited offer
    int diamonds = 0;     // of a diamond pack, its bonus included
};

}  // namespace ZQ
