#pragma once
#include "net/messages/award.h"
#include "server/session.h"

namespace ZQ::Server {

// What rows of SDAward promise. Boxes among them are still closed: they hold no cards.
List<Protocol::Award> AwardsOf(const List<int>& ids);
List<Protocol::Award> AwardsOf(const List<std::string>& ids);

// One of any amount, which looks as such awards do.
Protocol::Award AwardOf(AwardType type, int amount);

// Opens the boxes among awards and books all of them, for a reply that tells the client to do the same.
List<Protocol::Award> HandOver(Account& account, List<Protocol::Award> awards);

std::vector<int> CardsUpTo(int grade, int rarity);  // that players of the grade can find

// The cards that come out of a box for a player of that grade. They are not booked.
List<Protocol::Card> OpenBox(World& world, int boxId, int grade);
// The same for a player who is about to get them: everybody hears of a legend.
List<Protocol::Card> OpenBoxFor(const Account& account, int boxId, int grade);

// An award whose wheel has been turned so many times. What was won is booked.
Protocol::Award TurnWheel(Account& account, int times);

}  // namespace ZQ::Server
