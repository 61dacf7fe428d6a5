#pragma once
#include <map>
#include <memory>
#include <vector>

#include "game/cards/card_types.h"

namespace ZQ {

struct SDCard;

// A card of the collection; one that the player does not hold yet has no copies and level 1. There is one object for
// each card from the login to the log-out: decks and windows that hold it always have what the server told last.
class ServerCard {
public:
    ServerCard(int cardID, int cardCnt, int level);

    int cardID() const { return _cardID; }    // card number
    int cardCnt() const { return _cardCnt; }  // copies
    int level() const { return _level; }
    CardType cardType() const { return _cardType; }
    const SDCard* sdCard() const;  // the row of its level, or none

    void UpdateCard(int cardID, int cardCnt, int level);
    void UpdateRedundantServerCardCnt() { _cardCnt = 0; }  // its spare copies were sold

private:
    int _cardID, _cardCnt, _level;
    CardType _cardType = CardType::HeroCard;
};

using ServerCards = std::vector<std::shared_ptr<ServerCard>>;
using ServerCardsByNumber = std::map<int, std::shared_ptr<ServerCard>>;

std::shared_ptr<ServerCard> FindCard(const ServerCards& cards, int cardID);  // the first of that number, or none

}  // namespace ZQ
