/*
 * Paints pictures and lines of text into bitmaps on the processor. Each layer or line first
 * becomes a stencil, which says how far each pixel is covered; Lay then washes shadows, outline,
 * face, grain, inner shades and rim through it, one over the other. PaintPicture places all layers
 * before it paints the first, because the margin of the bitmap depends on how far they reach.
 * Pixels hold alpha in the top byte and colours already multiplied by it, and the blending relies
 * on that. Looks and layers count y upwards, stencils and bitmaps downwards.
 */
#include "engine/window/painter.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <limits>

#include "engine/window/fonts.h"
#include "engine/window/shape.h"

namespace engine {
namespace {

using ZQ::Colour;

Colour Mixed(const Colour& from, const Colour& to, float part) {
    const auto mix = [&](float a, float b) { return a + (b - a) * part; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

// The colours are evenly spaced from part 0 to 1, and the list must not be empty. With three
// colours, part 0.75 gives place 1.5, half way between the second and the third; at part 1 the
// next index is held at the last.
Colour Among(const std::vector<Colour>& colours, float part) {
    const float place = std::clamp(part, 0.0f, 1.0f) * (colours.size() - 1);
    const std::size_t first = std::min(static_cast<std::size_t>(place), colours.size() - 1);
    return Mixed(colours[first], colours[std::min(first + 1, colours.size() - 1)], place - first);
}

// Colours are multiplied by alpha: full red at alpha 0.5 becomes alpha 128 and red 128. No colour
// channel can exceed the alpha byte.
std::uint32_t Pixel(const Colour& colour, float alpha) {
    const float a = std::clamp(colour.a * alpha, 0.0f, 1.0f) * 255;
    const auto part = [&](float c) { return static_cast<std::uint32_t>(std::clamp(c, 0.0f, 1.0f) * a + 0.5f); };
    return static_cast<std::uint32_t>(a + 0.5f) << 24 | part(colour.r) << 16 | part(colour.g) << 8 | part(colour.b);
}

// All four channels times a byte / 255, two at a time.
std::uint32_t Times(std::uint32_t pixel, std::uint32_t part) {
    part += part >> 7;  // 255 counts as whole
    // Each channel has 8 free bits above it for the product, so neighbours don't disturb each
    // other. The result is rounded down: 200 times 128 gives 200 * 129 / 256 = 100.
    return ((pixel & 0xFF00FF) * part >> 8 & 0xFF00FF) | ((pixel >> 8 & 0xFF00FF) * part & 0xFF00FF00);
}

// The sum can't carry into the next channel as long as no channel of `above` exceeds its alpha,
// since what is left of `below` is at most 255 minus that alpha.
void Over(std::uint32_t& below, std::uint32_t above) { below = above + Times(below, 255 - (above >> 24)); }

// A row of a painting as far as a stencil covers it. x and y are the stencil's, at its beginning.
struct Row {
    std::uint32_t* pixels;
    const std::uint8_t* cover;
    int x, y, length;
};

// Cuts the stencil to the bitmap and skips uncovered pixels at both ends of a row. Rows without
// any cover are left out, so `paint` gets a length of at least 1.
template <class PaintRow>
void EachRow(Painting& painting, const Stencil& stencil, const PaintRow& paint) {
    // The stencil counts from the picture's corner, which lies at painting.left and painting.top
    // in the bitmap. With a sum of -3 the loop begins at the stencil's row 3.
    const int left = stencil.left + painting.left, top = stencil.top + painting.top;
    for (int y = std::max(0, -top); y < std::min(stencil.height, painting.bitmap.height - top); ++y) {
        const std::uint8_t* cover = &stencil.cover[static_cast<std::size_t>(y) * stencil.width];
        int from = std::max(0, -left), to = std::min(stencil.width, painting.bitmap.width - left);
        while (from < to && !cover[from]) ++from;
        while (from < to && !cover[to - 1]) --to;
        if (from < to) paint(Row{&painting.bitmap.at(from + left, y + top), cover + from, from, y, to - from});
    }
}

// These loops have no branch, so that the compiler takes many pixels at a time.
void Wash(Row row, std::uint32_t ink) {
    for (int i = 0; i < row.length; ++i) Over(row.pixels[i], Times(ink, row.cover[i]));
}
// inks[0] belongs to the first pixel of the row, not to the stencil's column 0.
void Wash(Row row, const std::uint32_t* inks) {
    for (int i = 0; i < row.length; ++i) Over(row.pixels[i], Times(inks[i], row.cover[i]));
}

void Wash(Painting& painting, const Stencil& stencil, const Colour& colour, float alpha) {
    EachRow(painting, stencil, [ink = Pixel(colour, alpha)](Row row) { Wash(row, ink); });
}

void Wash(Painting& painting, const Stencil& stencil, const std::vector<Colour>& fill, float top, float height,
          float alpha) {
    if (fill.size() == 1) return Wash(painting, stencil, fill[0], alpha);
    // The 0.5 takes the middle of the pixel row: with top 10 and height 20, row 19 gets part 9.5 /
    // 20 = 0.475. Rows beyond the span get the first or last colour.
    EachRow(painting, stencil,
            [&](Row row) { Wash(row, Pixel(Among(fill, (stencil.top + row.y + 0.5f - top) / height), alpha)); });
}

// The colours run from the middle outwards.
void WashSpot(Painting& painting, const Stencil& stencil, const std::vector<Colour>& fill, float alpha) {
    std::array<std::uint32_t, 256> palette;
    for (int i = 0; i < 256; ++i) palette[i] = Pixel(Among(fill, i / 255.0f), alpha);
    // Distances are scaled so that the middle of each side is 255 from the centre, which makes the
    // spot an ellipse in an oblong stencil. At a width of 100 a step is 5.1, and column 75 lies
    // 130 to the right. Corners lie farther than 255 and take the last colour.
    const Vec2 half(stencil.width / 2.0f, stencil.height / 2.0f), steps = 255.0f / half;
    std::vector<std::uint32_t> inks(stencil.width);
    EachRow(painting, stencil, [&](Row row) {
        const Vec2 first = (Vec2(row.x, row.y) + 0.5f - half) * steps;
        // `inks` holds distances first; the next loop replaces them with colours from the palette.
        for (int i = 0; i < row.length; ++i) inks[i] = static_cast<int>(glm::length(first + Vec2(i * steps.x, 0)));
        for (int i = 0; i < row.length; ++i) inks[i] = palette[std::min(inks[i], 255u)];
        Wash(row, inks.data());
    });
}

// Cover of the one stencil where the other one has none.
Stencil Without(Stencil rest, const Stencil& taken) {
    const int left = taken.left - rest.left, top = taken.top - rest.top;
    // `length` is negative or 0 if the two don't overlap side by side; the loop tests it before
    // any index is formed.
    const int from = std::max(0, left), length = std::min(rest.width, left + taken.width) - from;
    for (int y = std::max(0, top); length > 0 && y < std::min(rest.height, top + taken.height); ++y) {
        std::uint8_t* cover = &rest.cover[static_cast<std::size_t>(y) * rest.width + from];
        const std::uint8_t* other = &taken.cover[static_cast<std::size_t>(y - top) * taken.width + from - left];
        // A cover of 200 where the other has 51 leaves 200 * 204 / 255 = 160.
        for (int x = 0; x < length; ++x) cover[x] = static_cast<std::uint8_t>(cover[x] * (255 - other[x]) / 255);
    }
    return rest;
}

// Soft random numbers from -1 to 1 on a lattice that repeats, so tiles fit together.
class Grain {
public:
    // The cell is stretched or squeezed until a whole number fits, as the lattice could not repeat
    // otherwise: a width of 100 with cells of 30 gets 3 columns of 33.3 pixels.
    Grain(int width, int height, float cell)
        : _columns(std::max(1, static_cast<int>(std::round(width / cell)))),
          _rows(std::max(1, static_cast<int>(std::round(height / cell)))),
          _perPixel(static_cast<float>(_columns) / width, static_cast<float>(_rows) / height) {}

    // The weights 2 and 1 divided by 3 keep the sum from -1 to 1. Each layer needs its own
    // remembered cell, because their lattices differ.
    float at(int x, int y) { return (Layer({x, y}, 1, _coarse) * 2 + Layer({x, y}, 3, _fine)) / 3; }

private:
    struct Cell {  // the last one, in which the next pixel most likely lies too
        glm::ivec2 place{std::numeric_limits<int>::min()};
        Vec2 left{0}, right{0};  // the numbers at its corners, the upper ones first
    };

    float Layer(Vec2 pixel, int finer, Cell& cell) const {
        const Vec2 place = (pixel + 0.5f) * _perPixel * static_cast<float>(finer), corner = glm::floor(place);
        if (const glm::ivec2 at(corner); at != cell.place)
            cell = {at,
                    {Random(at.x, at.y, finer), Random(at.x, at.y + 1, finer)},
                    {Random(at.x + 1, at.y, finer), Random(at.x + 1, at.y + 1, finer)}};
        // The curve is level at both ends of a cell, so no crease shows where cells meet.
        const Vec2 part = place - corner, soft = part * part * (3.0f - 2.0f * part);
        const Vec2 across = glm::mix(cell.left, cell.right, soft.x);
        return glm::mix(across[0], across[1], soft.y);
    }
    float Random(int x, int y, int finer) const {
        const int columns = _columns * finer, rows = _rows * finer;
        // The second remainder brings negative places into range: with 3 columns, -1 becomes 2.
        // Column 3 equals column 0, which makes opposite edges match.
        std::uint32_t mixed = ((x % columns + columns) % columns) * 73856093u ^ ((y % rows + rows) % rows) * 19349663u;
        mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6Du;
        mixed = (mixed ^ mixed >> 12) * 0x297A2D39u;
        // The low 16 bits run from 0 to 65535, which become -1 and 1.
        return static_cast<float>((mixed ^ mixed >> 15) & 0xFFFF) / 32767.5f - 1;
    }

    int _columns, _rows;
    Vec2 _perPixel;
    Cell _coarse, _fine;
};

void WashGrain(Painting& painting, const Stencil& stencil, const Look& look, float scale, float alpha) {
    // PaintPicture gives both sides the same margin, so this is the picture's own size again, and
    // the grain repeats with the picture and not with the bitmap.
    Grain grain(painting.bitmap.width - 2 * painting.left, painting.bitmap.height - 2 * painting.top,
                std::max(1.0f, look.grainSize * scale));
    std::vector<std::uint32_t> inks(stencil.width);
    EachRow(painting, stencil, [&](Row row) {
        for (int i = 0; i < row.length; ++i) {
            const float value = grain.at(row.x + i + stencil.left, row.y + stencil.top) * look.grain * alpha;
            const auto strength = static_cast<std::uint32_t>(std::min(std::abs(value), 1.0f) * 255 + 0.5f);
            // White has the strength in all four channels, black in alpha alone. A value of 0.2
            // gives 51, so 0x33333333 or 0x33000000.
            inks[i] = strength * (value > 0 ? 0x01010101 : 0x01000000);  // white or black
        }
        Wash(row, inks.data());
    });
}

// The colours of the face lie between `top` and `top + height`.
void Lay(Painting& painting, const Stencil& shape, const Look& look, float top, float height, float scale) {
    const Stencil whole = look.outline.width > 0 ? Grown(shape, look.outline.width * scale) : Stencil();
    // Shadows are cast by the shape together with its outline.
    const Stencil& outer = look.outline.width > 0 ? whole : shape;
    for (const Shade& shadow : look.shadows)
        Wash(painting, Moved(Blurred(outer, shadow.blur * scale), Vec2(shadow.offset.x, -shadow.offset.y) * scale),
             shadow.colour, look.alpha);
    const float beyond = look.outline.width * scale;
    // The outline is washed as a full area, not as a ring; the face covers its middle, and a
    // translucent face lets it show through.
    Wash(painting, whole, {look.outline.top, look.outline.bottom}, top - beyond, height + 2 * beyond, look.alpha);

    if (look.spot) {
        WashSpot(painting, shape, look.fill, look.alpha);
    } else if (!look.fill.empty() && shape.colours.empty()) {
        Wash(painting, shape, look.fill, top, height, look.alpha);
    } else if (!look.fill.empty()) {
        Stencil plain = shape;  // emoji in a text keep their colours
        for (std::size_t i = 0; i < plain.colours.size(); ++i)
            if (plain.colours[i]) plain.cover[i] = 0;
        Wash(painting, plain, look.fill, top, height, look.alpha);
    }
    if (!shape.colours.empty()) {
        const auto alpha = static_cast<std::uint32_t>(look.alpha * 255 + 0.5f);
        EachRow(painting, shape, [&](Row row) {
            const std::uint32_t* colours = &shape.colours[static_cast<std::size_t>(row.y) * shape.width + row.x];
            // The cover isn't applied here, as the colours bring their own alpha. A colour of 0
            // leaves the pixel below unchanged.
            for (int i = 0; i < row.length; ++i) Over(row.pixels[i], Times(colours[i], alpha));
        });
    }
    if (look.grain > 0) WashGrain(painting, shape, look, scale, look.alpha);
    for (const Shade& shade : look.inner) {
        // The shade falls where the blurred and moved copy no longer covers the shape. An offset
        // of 2 upwards bares the lower edge, so the shade lies there.
        const Stencil lit = Moved(Blurred(shape, shade.blur * scale), Vec2(shade.offset.x, -shade.offset.y) * scale);
        Wash(painting, Without(shape, lit), shade.colour, look.alpha);
    }
    if (look.rim.width > 0)
        Wash(painting, Without(shape, Shrunk(shape, look.rim.width * scale)), {look.rim.top, look.rim.bottom}, top,
             height, look.alpha);
}

// How far beyond its shape a look reaches, in units.
float Reach(const Look& look) {
    float reach = 0;
    for (const Shade& shadow : look.shadows)
        reach = std::max(reach, shadow.blur + std::max(std::abs(shadow.offset.x), std::abs(shadow.offset.y)));
    // The outline is added because shadows start from the grown shape: blur 4, offset 3 and
    // outline 2 reach 9. Inner shades and the rim stay within the shape and don't count.
    return reach + look.outline.width;
}

void Mirror(Stencil& stencil) {
    for (int y = 0; y < stencil.height; ++y) {
        const std::size_t from = static_cast<std::size_t>(y) * stencil.width, to = from + stencil.width;
        std::reverse(stencil.cover.begin() + from, stencil.cover.begin() + to);
        if (!stencil.colours.empty()) std::reverse(stencil.colours.begin() + from, stencil.colours.begin() + to);
    }
}

struct PlacedLayer {
    Stencil shape;
    float top, height;
    // Points into the picture's layers, which must outlive it.
    const Look* look;
};

PlacedLayer Place(const PictureLayer& layer, int width, int height, float scale, Fonts& fonts) {
    // in() works in units, hence the division by the scale before and the multiplication after.
    const float left = layer.left.in(width / scale) * scale, right = width - layer.right.in(width / scale) * scale;
    const float top = layer.top.in(height / scale) * scale, bottom = height - layer.bottom.in(height / scale) * scale;
    Vec2 size(right - left, bottom - top), centre((left + right) / 2, (top + bottom) / 2);
    centre += Vec2(layer.at.x, -layer.at.y) * scale;
    // A width or height of its own replaces the distance between the edges, but is measured
    // against it; the centre stays.
    if (layer.width.units > 0 || layer.width.part > 0) size.x = layer.width.in(size.x / scale) * scale;
    if (layer.height.units > 0 || layer.height.part > 0) size.y = layer.height.in(size.y / scale) * scale;
    // Edges that meet or cross would give a size of 0 or less.
    size = glm::max(size, Vec2(0.5f));

    PlacedLayer placed{{}, centre.y - size.y / 2, size.y, &layer.look};
    if (layer.shape) {
        std::vector<Outline> outlines = layer.shape->outlines(size, layer.points ? layer.points : layer.shape->points);
        const float angle = glm::radians(layer.turn), sine = std::sin(angle), cosine = std::cos(angle);
        for (Outline& outline : outlines) {
            outline = Rounded(outline, layer.radius * scale);
            for (Vec2& point : outline) {  // y now points down
                if (layer.flip) point.x = -point.x;
                // Turns clockwise on the screen: at 90 degrees a point to the right of the centre
                // goes below it. The flip comes before, so the mirrored shape is what gets turned.
                point = centre + Vec2(point.x * cosine + point.y * sine, point.x * sine - point.y * cosine);
            }
        }
        placed.shape = Filled(outlines);
    } else {
        const float pixels = std::min(size.x, size.y);
        placed.shape = layer.turn == 0 ? fonts.Glyph(layer.glyph, pixels)
                                       : TurnedHalf(fonts.Glyph(layer.glyph, 2 * pixels), layer.turn);
        if (layer.flip) Mirror(placed.shape);
        placed.shape.left += static_cast<int>(std::round(centre.x));
        placed.shape.top += static_cast<int>(std::round(centre.y));
        // With a fill, an emoji is only a silhouette: without its own colours, Lay washes the fill
        // through its cover.
        if (!layer.look.fill.empty()) placed.shape.colours.clear();
    }
    if (layer.look.blur > 0) placed.shape = Blurred(placed.shape, layer.look.blur * scale);
    return placed;
}

// Thicker strokes; emoji between them stay as they are.
Stencil Bold(const Stencil& line, float pixels) {
    Stencil letters = line;
    for (std::size_t i = 0; i < line.colours.size(); ++i)
        if (line.colours[i]) letters.cover[i] = 0;
    Stencil bold = Grown(letters, pixels);
    if (line.colours.empty()) return bold;
    bold.colours.resize(bold.cover.size());
    for (int y = 0; y < line.height; ++y)
        for (int x = 0; x < line.width; ++x) {
            const std::size_t from = static_cast<std::size_t>(y) * line.width + x;
            // The grown stencil begins farther left and higher, so each pixel is moved by the
            // difference of the two corners.
            const std::size_t to =
                static_cast<std::size_t>(y + line.top - bold.top) * bold.width + x + line.left - bold.left;
            if (line.colours[from]) bold.colours[to] = line.colours[from], bold.cover[to] = line.cover[from];
        }
    return bold;
}

}  // namespace

Painting PaintPicture(const Picture& picture, int width, int height, float scale, Fonts& fonts) {
    std::vector<PlacedLayer> layers;
    // Tiles and cut pictures keep exactly their size; EachRow drops what lies beyond.
    int margin = picture.tile || picture.cut ? 0 : 1;
    for (const PictureLayer& layer : picture.layers) {
        layers.push_back(Place(layer, width, height, scale, fonts));
        if (picture.tile || picture.cut) continue;
        const Stencil& shape = layers.back().shape;
        const int beyond =
            std::max({-shape.left, -shape.top, shape.left + shape.width - width, shape.top + shape.height - height, 0});
        // A shape 3 pixels beyond the edge whose look reaches 2.5 units at scale 2 needs 3 + 5 + 1
        // = 9 pixels on each side.
        margin = std::max(margin, beyond + static_cast<int>(std::ceil(Reach(layer.look) * scale)) + 1);
    }
    Painting painting{Bitmap(width + 2 * margin, height + 2 * margin), margin, margin};
    for (const PlacedLayer& layer : layers) Lay(painting, layer.shape, *layer.look, layer.top, layer.height, scale);
    return painting;
}

Painting PaintText(std::string_view line, float size, const Look& look, const Colour& colour, float scale,
                   Fonts& fonts) {
    Stencil shape = fonts.Line(line, size, scale);
    if (look.bold > 0) shape = Bold(shape, look.bold * size * scale);
    const int margin = static_cast<int>(std::ceil(Reach(look) * scale)) + 1;
    // Puts the stencil's first column and row just inside the margin, wherever the line's origin
    // lies.
    Painting painting{Bitmap(shape.width + 2 * margin, shape.height + 2 * margin), margin - shape.left,
                      margin - shape.top};
    Look coloured = look;
    // A colour other than the default one replaces the look's fill; the default one is used only
    // if there is no fill. So the fill always has a colour.
    if (colour != Colour() || look.fill.empty()) coloured.fill = {colour};
    // The colours span 0.4 of the size above and below the origin: size 20 at scale 2 runs from
    // -16 to 16 pixels.
    Lay(painting, shape, coloured, -0.4f * size * scale, 0.8f * size * scale, scale);
    return painting;
}

}  // namespace engine
