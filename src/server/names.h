#pragma once
#include <string_view>

namespace ZQ::Server {

// What players may call themselves, their decks and their guilds: letters, digits and Chinese characters, not only
// digits, from 2 to that many.
bool IsName(std::string_view text, int longest);

}  // namespace ZQ::Server
