#pragma once
#include <optional>

#include "net/messages/history.h"
#include "server/session.h"

namespace ZQ::Server {

// A finished battle of the player as the guild's board shows it; none: there is no such battle.
std::optional<Protocol::HistoryForShare> BattleToShare(Account& player, int recordId);

}  // namespace ZQ::Server
