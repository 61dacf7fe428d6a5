#pragma once
#include <string_view>

#include "engine/window/bitmap.h"
#include "engine/window/sprite_sheet.h"
#include "engine/window/stencil.h"

namespace engine {

class Fonts;

// A painted picture, and where its own corner lies in it: shadows and outlines reach beyond the picture's size.
struct Painting {
    Bitmap bitmap;
    int left = 0, top = 0;
};

// The picture in so many pixels, `scale` of them a unit.
Painting PaintPicture(const Picture& picture, int width, int height, float scale, Fonts& fonts);
Painting PaintText(std::string_view line, float size, const Look& look, const ZQ::Colour& colour, float scale,
                   Fonts& fonts);

}  // namespace engine
