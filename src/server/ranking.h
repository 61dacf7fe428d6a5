#pragma once
#include <vector>

#include "server/session.h"

namespace ZQ::Server {

std::vector<Account*> Ranked(World& world);  // all players, by falling ladder points
int RankOf(Account& account);                // from 1

}  // namespace ZQ::Server
