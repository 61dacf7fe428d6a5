#pragma once
#include <string>

#include "server/session.h"

namespace ZQ::Server {

std::string GuildNameOf(Account& account);  // empty: in none
void TellGuildState(Account& account);      // whether the member is there

// Led by the first; the second begs for a card.
void FoundStarterGuild(Account& leader, Account& member);

}  // namespace ZQ::Server
