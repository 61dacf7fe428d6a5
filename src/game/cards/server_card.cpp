/*
 * Holds the numbers of one card and finds its table row from them. The row is looked up at each
 * call, so after UpdateCard the next sdCard answers for the new level.
 */
#include "game/cards/server_card.h"

#include <algorithm>

#include "data/card_helper.h"
#include "data/tables/cards.h"

namespace ZQ {

ServerCard::ServerCard(int cardID, int cardCnt, int level) : _cardID(cardID), _cardCnt(cardCnt), _level(level) {
    // Without a row for this number and level the type stays HeroCard, the default of the field.
    // UpdateCard does not set the type again.
    if (const SDCard* row = sdCard()) _cardType = static_cast<CardType>(row->CardType);
}

const SDCard* ServerCard::sdCard() const { return CardHelper::GetSDCardElement(_cardID, _level); }

void ServerCard::UpdateCard(int cardID, int cardCnt, int level) {
    _cardID = cardID;
    _cardCnt = cardCnt;
    _level = level;
}

std::shared_ptr<ServerCard> FindCard(const ServerCards& cards, int cardID) {
    // The search reads the number through each pointer, so the list must hold no null entries.
    const auto found = std::ranges::find(cards, cardID, &ServerCard::cardID);
    return found == cards.end() ? nullptr : *found;
}

}  // namespace ZQ
