#pragma once
#include "server/session.h"

namespace ZQ::Server {

// The player's run in the championship, whose battles have the game mode that the starter answer names.
bool MayFightInChampionship(Account& account, int gameMode);  // enrolled, with a life left and a victory to come
void CountChampionshipBattle(Account& account, bool isWon);   // a lost one costs a life

}  // namespace ZQ::Server
