#pragma once
#include <set>

#include "net/messages/friend.h"
#include "server/session.h"

namespace ZQ::Server {

std::set<int>& FriendsOf(Account& account);  // their numbers
void Befriend(Account& one, Account& other);
void InviteFriend(Account& inviter, Account& invitee);  // without a push: before the invitee asks
void ExpectFriends(World& world);                       // and those who want to become friends

// Whether the player is there for others, and a push that tells friends and guild of it after a change.
FriendState StateOf(const Account& account);
void TellState(Account& account);
// To battles, those sent and those received: the player has gone, or into another battle.
void WithdrawInvitations(Account& account);

constexpr int recruiterGrade = 2;  // from this grade on players recruit newcomers; below, they are recruited

}  // namespace ZQ::Server
