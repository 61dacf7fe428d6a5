#pragma once
#include "battle/match/battle_result.h"
#include "server/session.h"

namespace ZQ::Server {

// The player's run in the championship, whose battles have the next of its three game modes with each new run.
bool MayFightInChampionship(Account& account, int gameMode);  // enrolled, with a life left and a victory to come
void CountChampionshipBattle(Account& account, BattleResult result);  // a lost one costs a life, a draw nothing
int VictoriesInChampionship(Account& account);

}  // namespace ZQ::Server
