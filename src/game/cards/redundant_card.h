#pragma once

namespace ZQ {

// Spare copies of a card at its top level that were turned into gold.
class RedundantCard {
public:
    RedundantCard(int cardID, int cardCnt, int cost) : _cardID(cardID), _cardCnt(cardCnt), _cost(cost) {}

    int cardID() const { return _cardID; }
    int cardCnt() const { return _cardCnt; }
    int cost() const { return _cost; }  // gold for each
    void UpdateRedundantCardCnt(int deltCnt) { _cardCnt += deltCnt; }

private:
    int _cardID, _cardCnt, _cost;
};

}  // namespace ZQ
