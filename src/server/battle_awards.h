#pragma once
#include "net/messages/fight.h"
#include "server/session.h"

namespace ZQ::Server {

// Books what a battle brings a player of that grade, and writes it into his result. A win brings gold. On the ladder
// the first wins of a day also bring a box, the very first twice the gold, and the gold ends at a daily limit.
// Answers the gold.
int AwardBattle(Account& account, int grade, bool isLadder,
                Protocol::ServerPushInterface::OnGameOver::PlayerResult& told);

}  // namespace ZQ::Server
