#pragma once
#include "net/messages/award.h"
#include "server/session.h"

namespace ZQ::Server {

// Title and content are text ids. The player finds it after the next login.
void SendMail(Account& account, const std::string& title, const std::string& content,
              const List<Protocol::Award>& awards);

}  // namespace ZQ::Server
