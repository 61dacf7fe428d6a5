#pragma once
#include <string>

#include "base/shapes.h"
#include "engine/geometry.h"
#include "engine/text_layout.h"

namespace engine {

class Canvas;
class SpriteSheet;

// Whole texts with their markup, as labels and the world show them. `corner` is the lower left one.
struct TextPaint {
    const std::string& look;
    ZQ::Colour colour;  // white: the look's own
    ZQ::Colour tint;    // laid over all of it
};
void WriteText(Canvas& canvas, const SpriteSheet& sheet, const TextLayout& layout, Vec2 corner, const Matrix& place,
               const TextPaint& paint);

}  // namespace engine
