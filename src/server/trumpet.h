#pragma once
#include "net/messages/award.h"
#include "server/session.h"

namespace ZQ::Server {

// News that rolls over everybody's screen.
void AnnounceLegends(const Account& finder, int boxId, const List<Protocol::Card>& cards);  // those among the cards
void AnnounceTopLevel(const Account& owner, int cardId, int level);

}  // namespace ZQ::Server
