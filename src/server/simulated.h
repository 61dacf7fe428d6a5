#pragma once
#include <string>

#include "server/session.h"

namespace ZQ::Server {

// Players whom the server plays, so that nobody is alone. They have accounts like everybody, and stand in for a missing
// opponent. The first two meet every newcomer.
constexpr int firstSimulated = 20001, secondSimulated = 20002, lastSimulated = 20012;

bool IsSimulated(const Account& account);
void AddSimulatedPlayers(World& world);       // with their guilds, where they are missing
void MeetSimulatedPlayers(Account& account);  // one is a friend of every newcomer, the other wants to be

// Somebody near in points, the nearest most often, and nobody twice running.
Account& SimulatedOpponentFor(Account& player);
// For a battle: with the levels of the other's best cards, and at least what is usual at his points.
void Equip(Account& simulated, Account& other);

// What a simulated player does about something that another player did, a moment later. Real players act themselves.
void Afterwards(Account& simulated, Account& other, void (*action)(Account& simulated, Account& other));
std::string SmallTalk(World& world);

}  // namespace ZQ::Server
