#pragma once
#include <charconv>
#include <cmath>
#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace ZQ {

inline void AppendTo(std::string& out, std::string_view part) { out += part; }
inline void AppendTo(std::string& out, char part) { out += part; }
template <class T>
requires(std::integral<T> || std::floating_point<T>) void AppendTo(std::string& out, T part) {
    if constexpr (std::same_as<T, bool>) {
        out += part ? "true" : "false";
    } else {
        char digits[40];
        out.append(digits, std::to_chars(digits, digits + sizeof digits, part).ptr);
    }
}

// Joins texts and numbers.
template <class... Parts>
std::string Str(const Parts&... parts) {
    std::string out;
    (AppendTo(out, parts), ...);
    return out;
}

std::string_view Trimmed(std::string_view text);  // without the white space around it

// The pieces between the separators; empty ones are left out.
std::vector<std::string_view> Split(std::string_view text, std::string_view separators = " \t\r\n");
// All of them, empty ones too: at least one.
std::vector<std::string_view> Fields(std::string_view text, char separator);

// A decimal number with nothing but white space around it; none when it is something else or out of range.
template <class T>
std::optional<T> ParseNumber(std::string_view text) {
    text = Trimmed(text);
    T number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    if constexpr (std::floating_point<T>)
        if (!std::isfinite(number)) return std::nullopt;  // "nan" and "inf" are numbers to the library
    return number;
}

std::string ToLower(std::string_view text);  // ASCII letters only: file and bundle names

// Texts are UTF-8 here; peers, tables and old texts count and cut in UTF-16 units.
int Utf16Length(std::string_view text);
std::string Utf16Cut(std::string_view text, int start, int count);     // never cuts inside a character
char32_t NextCharacter(std::string_view text, std::size_t& position);  // damaged bytes read as U+FFFD
void AppendCharacter(std::string& out, char32_t character);

}  // namespace ZQ
