#pragma once
// Texts are set in one font with Chinese signs; what it lacks comes from the colour emoji font. Settings "font" and
// "emojiFont" name other files.

#include <memory>
#include <string_view>

#include "engine/window/stencil.h"

namespace engine {

class Fonts {
public:
    Fonts();  // a font that is missing is logged; texts then stay empty
    ~Fonts();
    Fonts(const Fonts&) = delete;

    // In the unit of the size. The width of a line is the sum of its characters' advances.
    float Advance(char32_t character, float size);
    float Width(std::string_view line, float size);

    // The line's shape, `scale` pixels a unit. Its origin is the left end of the line, half way up the capital letters.
    Stencil Line(std::string_view line, float size, float scale);
    // One emoji (also one joined of several characters), or a short text, as large as fits into so many pixels.
    Stencil Glyph(std::string_view glyph, float pixels);

private:
    struct Library;
    std::unique_ptr<Library> _library;
};

}  // namespace engine
