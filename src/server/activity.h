#pragma once
#include "server/session.h"

namespace ZQ::Server {

void TopUp(Account& account, int diamonds);  // bought with money

}  // namespace ZQ::Server
