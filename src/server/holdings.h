#pragma once
#include "net/messages/award.h"
#include "net/messages/card.h"
#include "net/messages/user.h"
#include "server/session.h"

namespace ZQ::Server {

// What an account holds besides gold and diamonds. It begins with the starter answers to the questions after it.
struct Holdings {
    static constexpr std::string_view keptAs = "holdings";
    using Cards = Protocol::ServerResponseInterFace::SceneConnector::CardHandler::CardList;
    using Decks = Protocol::ServerResponseInterFace::SceneConnector::CardHandler::GetAllBattleCardGroupList;
    using Props = Protocol::ServerResponseInterFace::SceneConnector::UserHandler::GetKnapsackInfo;

    std::map<int, Cards::Card> cards;  // by card number
    Decks decks;
    std::map<int, Props::PropsInfo> props;  // by PropsType
};
BOOST_DESCRIBE_STRUCT(Holdings, (), (cards, decks, props))

Holdings& HoldingsOf(Account& account);
const List<int>& DeckOf(Account& account);  // the card numbers of the deck in use

// Books what the account's client books itself when a reply brings these awards, or cards alone.
void Give(Account& account, const List<Protocol::Award>& awards);
void Give(Account& account, const List<Protocol::Card>& cards);

// Takes the price, which activities count as spent. False: the player has less, and keeps it.
bool PayGold(Account& account, int gold);
bool PayDiamonds(Account& account, int diamonds);

struct Spent {
    static constexpr std::string_view keptAs = "spent";
    int gold = 0, diamonds = 0, money = 0;  // since the account began
};
BOOST_DESCRIBE_STRUCT(Spent, (), (gold, diamonds, money))

void CountSpent(Account& account, int Spent::*what, int amount);
const Spent& SpentThisWeek(Account& account);

bool HoldsTimeCard(Account& account, PropsType card);  // one that still runs

}  // namespace ZQ::Server
