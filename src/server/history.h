#pragma once
#include <optional>

#include "net/messages/fight.h"
#include "net/messages/history.h"
#include "server/session.h"

namespace ZQ::Server {

struct FinishedBattle {
    Protocol::History1V1 summary;  // without its number and pastTime
    Protocol::AllPlayersReady start;
    List<Command> commands;
    int duration = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(FinishedBattle, (), (summary, start, commands, duration))

void AddToHistory(World& world, FinishedBattle battle);

// A finished battle of the player as the guild's board shows it; none: there is no such battle.
std::optional<Protocol::HistoryForShare> BattleToShare(Account& player, int recordId);

}  // namespace ZQ::Server
