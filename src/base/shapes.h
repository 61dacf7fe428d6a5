#pragma once
#include "base/reflect.h"

namespace ZQ {

struct Colour {
    float r = 1, g = 1, b = 1, a = 1;
    bool operator==(const Colour&) const = default;
};
BOOST_DESCRIBE_STRUCT(Colour, (), (r, g, b, a))

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    bool operator==(const Rect&) const = default;
};
BOOST_DESCRIBE_STRUCT(Rect, (), (x, y, width, height))

// "RRGGBB" or "RRGGBBAA", with or without a leading "#"; none when it is neither.
std::optional<Colour> ColourFromHex(std::string_view text);

}  // namespace ZQ
