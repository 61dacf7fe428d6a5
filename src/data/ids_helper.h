#pragma once
#include <string>
#include <string_view>

#include "base/language.h"

namespace ZQ {

// Whatever the player reads has a text id; this finds the words in the player's language.
struct IDSHelper {
    static inline Language curLanguage = Language::English;  // the device's, set once at start

    static std::string GetText(std::string_view id);  // the id itself when it has no text
    static std::string GetTextWithIDSPrefix(std::string_view str);
    static std::string GetTextWithIDSAndDesPrefix(std::string_view str);
};

}  // namespace ZQ
