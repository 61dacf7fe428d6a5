#pragma once

namespace ZQ::Server {

struct Account;

// For a new account: the first step of the guide, with locked buttons. With the setting "guideDone" guide and prologue
// lie behind it, and it holds the cards that they bring.
void BeginGuide(Account& newcomer);

}  // namespace ZQ::Server
