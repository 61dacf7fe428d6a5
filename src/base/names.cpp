/*
 * Checks text that players enter, by its characters and its length. The loops go character by
 * character, NextCharacter moving the position on, while lengths count UTF-16 units.
 */
#include "base/names.h"

#include "base/text.h"

namespace ZQ {

// Both ends are included: with longest 9, lengths 2 to 9 pass.
bool HasNameLength(std::string_view text, int longest) {
    const int length = Utf16Length(text);
    return length >= 2 && length <= longest;
}

bool IsName(std::string_view text, int longest) {
    if (!HasNameLength(text, longest)) return false;
    // Stays true until a letter is met: "123" is refused, "a123" passes.
    bool onlyDigits = true;
    for (std::size_t position = 0; position < text.size();) {
        const char32_t character = NextCharacter(text, position);
        const bool isDigit = character >= '0' && character <= '9';
        const bool isLetter = (character >= 'a' && character <= 'z') || (character >= 'A' && character <= 'Z') ||
                              (character >= 0x4E00 && character <= 0x9FA5);
        if (!isDigit && !isLetter) return false;
        onlyDigits = onlyDigits && isDigit;
    }
    return !onlyDigits;
}

// Empty text passes; tabs and line breaks are refused, being below 0x20.
bool IsPlainText(std::string_view text, int longest) {
    for (std::size_t at = 0; at < text.size();) {
        const char32_t character = NextCharacter(text, at);
        if (character < 0x20 || (character >= 0x7F && character < 0xA0)) return false;
    }
    return Utf16Length(text) <= longest;
}

}  // namespace ZQ
