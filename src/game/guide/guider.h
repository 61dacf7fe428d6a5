#pragma once
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace ZQ {

// Somebody who looks in at the edge of the screen and says one line.
struct Guider {
    std::string name;  // of the place in the overlay
    std::string srpiteName;
    std::string textAndAudioStr;
    float duration = 0;      // seconds
    std::string guiderName;  // a text id

    // Place, portrait, name, voiced text and milliseconds. None without entries; too few of them are logged.
    static std::optional<Guider> FromEntries(std::span<const std::string> entries);
    // The same in one text with "|" between them, and the voice last. "-1" is nobody.
    static std::optional<Guider> FromText(std::string_view text);
};

float SecondsOf(std::string_view milliseconds);  // tables write durations so

}  // namespace ZQ
