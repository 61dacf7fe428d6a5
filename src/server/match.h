#pragma once
#include <functional>

#include "net/messages/guild.h"
#include "server/session.h"

namespace ZQ::Server {

// Two players have agreed to fight. Both are matched on their scene connections; `tell` hears how the battle goes on.
// The grade chooses its stage.
void StartInvitedMatch(Account& inviter, Account& invitee, int gameMode, int grade,
                       const std::function<void(ConsortiaFriendshipWarState)>& tell = {});

}  // namespace ZQ::Server
