#pragma once
#include "server/session.h"

namespace ZQ::Server {

void LeaveBox(Account& account);  // on a free seat of the main screen, if there is one: what a won battle leaves

}  // namespace ZQ::Server
