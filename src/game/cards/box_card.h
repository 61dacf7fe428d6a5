#pragma once

namespace ZQ {

// Copies of a card that the player gains, wherever they come from.
struct BoxCard {
    BoxCard(int cid, int cnt) : cardId(cid), count(cnt) {}

    int cardId;  // card number
    int count;
    bool isNew = false;  // he did not hold it before
};

}  // namespace ZQ
