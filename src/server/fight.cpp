#include "net/messages/fight.h"

#include "core/base/text.h"
#include "server/match.h"
#include "server/session.h"

namespace ZQ::Server {

void StartInvitedMatch(Account& inviter, Account& invitee, int /*gameMode*/,
                       const std::function<void(ConsortiaFriendshipWarState)>& /*tell*/) {
    const Protocol::ServerPushInterface::OnMatched matched{Str(inviter.info.numberID, "-", invitee.info.numberID)};
    for (const Account* account : {&inviter, &invitee}) Push(*account, matched);
}

void AnswerFight() {}

}  // namespace ZQ::Server
