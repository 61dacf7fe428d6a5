#pragma once

namespace ZQ::Server {

struct Account;

// Puts a new player at the guide's first step; with the setting "guideDone" behind its last, with the cards that the
// prologue would have brought.
void BeginGuide(Account& newcomer);

}  // namespace ZQ::Server
