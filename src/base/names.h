#pragma once
#include <string_view>

namespace ZQ {

// What players may call themselves, their decks and their guilds: letters, digits and Chinese characters, not only
// digits, from 2 to that many.
bool IsName(std::string_view text, int longest);
bool HasNameLength(std::string_view text, int longest);

constexpr int longestNickname = 9, longestDeckName = 8, longestGuildName = 9;

// What players may write for others to read: at most that many UTF-16 units, and no control characters.
constexpr int longestChat = 100;
bool IsPlainText(std::string_view text, int longest);

}  // namespace ZQ
