#pragma once
#include <string>

#include "server/session.h"

namespace ZQ::Server {

// Two players whom the server plays, so that nobody is alone. They have accounts like everybody.
constexpr int firstSimulated = 20001, secondSimulated = 20002;

bool IsSimulated(const Account& account);
void AddSimulatedPlayers(World& world);       // with their guild
void MeetSimulatedPlayers(Account& account);  // one is a friend of every newcomer, the other wants to be

// What a simulated player does about something that another player did, a moment later. Real players act themselves.
void Afterwards(Account& simulated, Account& other, void (*action)(Account& simulated, Account& other));
std::string SmallTalk(World& world);

}  // namespace ZQ::Server
