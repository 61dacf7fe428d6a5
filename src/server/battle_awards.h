#pragma once
#include "net/messages/fight.h"
#include "server/session.h"

namespace ZQ::Server {

// Books what a battle brings a player of that grade, and writes it into his result. A win brings gold, up to a daily
// limit on the ladder and another one against friends. On the ladder the first wins of a day also bring a box, the very
// first twice the gold. Answers the gold.
int AwardBattle(Account& account, int grade, GAME_MODE_CLIENT gameMode,
                Protocol::ServerPushInterface::OnGameOver::PlayerResult& told);

}  // namespace ZQ::Server
