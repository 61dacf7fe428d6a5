/*
 * Turns six or eight hexadecimal digits, with or without a leading #, into a colour with parts
 * from 0 to 1.
 */
#include "base/shapes.h"

#include <charconv>

namespace ZQ {

std::optional<Colour> ColourFromHex(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    if (text.size() != 6 && text.size() != 8) return std::nullopt;
    unsigned value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
    // Parsing stops at the first other character, so "12345G" is caught by its end.
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    // Six digits get a full last part: FF8000 becomes FF8000FF.
    if (text.size() == 6) value = value << 8 | 0xFF;
    const auto part = [&](int shift) { return static_cast<float>(value >> shift & 0xFF) / 255.0f; };
    return Colour{part(24), part(16), part(8), part(0)};
}

}  // namespace ZQ
