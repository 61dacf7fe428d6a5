#pragma once
#include "server/session.h"

namespace ZQ::Server {

int RankOf(Account& account);  // among all players, by falling ladder points; from 1
int GradeFor(int integral);

}  // namespace ZQ::Server
