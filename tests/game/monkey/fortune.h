#pragma once
// What the server gives the monkey, so that it gets where random touches would take it only in years.

#include <span>

namespace ZQ::Server {
struct Account;
}

namespace ZQ::Fortune {

// Odd seeds are new: every other one of them begins at the guide's way to the ladder. Even seeds have everything open;
// some are rich, and some lead a guild or serve in one.
bool BeginsWithPrologue(int seed);
bool HasAllOpen(int seed);
void Prepare(Server::Account& newcomer, int seed);

struct Event {
    const char* name;
    void (*happen)(Server::Account& account);
    bool showsAtLogin = false;  // the game is not told before
};
std::span<const Event> Events();  // none of them changes gold, diamonds or cards unasked

}  // namespace ZQ::Fortune
