/*
 * Writes a laid-out text run by run, with the look's colours or the markup's, and strikes runs
 * through where asked. An unknown look falls back to a plain one.
 */
#include "engine/window/write_text.h"

#include "engine/window/canvas.h"
#include "engine/window/sprite_sheet.h"

namespace engine {

using ZQ::Colour;

void WriteText(Canvas& canvas, const SpriteSheet& sheet, const TextLayout& layout, Vec2 corner, const Matrix& place,
               const TextPaint& paint) {
    static const Look plain;
    const Look* look = sheet.FindLook(paint.look);
    if (!look) look = &plain;
    const auto size = static_cast<float>(layout.fontSize);
    for (const TextRun& run : layout.runs) {
        Colour colour = run.colour.value_or(paint.colour), tint = paint.tint;
        if (run.colour) tint.a *= run.colour->a;
        colour.a = 1;
        const Vec2 start = corner + Vec2(run.x, run.y);
        canvas.Write(run.text, size, *look, start, place, colour, tint);
        if (!run.struck) continue;
        // The default colour stands for the look's own, so the line takes the look's last fill
        // colour.
        if (colour == Colour() && !look->fill.empty()) colour = look->fill.back();
        colour = {colour.r * tint.r, colour.g * tint.g, colour.b * tint.b, tint.a};
        // Centred on start.y: size 48 gives a bar from 2 below to 2 above.
        canvas.Fill(colour, {start.x, start.y - size / 24, run.width, size / 12}, place);
    }
}

}  // namespace engine
