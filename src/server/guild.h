#pragma once
#include <string>

#include "net/messages/guild.h"
#include "server/session.h"

namespace ZQ::Server {

std::string GuildNameOf(Account& account);       // empty: in none
void TellGuildState(Account& account);           // whether the member is there
void TellGuildOfNews(Account& account);          // of a new name, or of other points
void WithdrawGuildInvitation(Account& inviter);  // to a battle, when nobody has accepted it

void ExpectMembers(World& world);  // and all whose requests stand on a board

// Nothing is checked, and nothing is paid.
void FoundGuild(Account& leader, const Protocol::UnionInfo& info);
void JoinGuildOf(Account& leader, Account& newcomer, ConsortiaPosition position);
void SayToGuild(Account& member, const std::string& text);
void PutUpBeg(Account& beggar, int card, int count);

}  // namespace ZQ::Server
