#include "engine/window/painter.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "engine/window/fonts.h"
#include "engine/window/shape.h"

namespace engine {
namespace {

using ZQ::Colour;

Colour Mixed(const Colour& from, const Colour& to, float part) {
    const auto mix = [&](float a, float b) { return a + (b - a) * part; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

Colour Among(const std::vector<Colour>& colours, float part) {
    const float place = std::clamp(part, 0.0f, 1.0f) * (colours.size() - 1);
    const std::size_t first = std::min(static_cast<std::size_t>(place), colours.size() - 1);
    return Mixed(colours[first], colours[std::min(first + 1, colours.size() - 1)], place - first);
}

std::uint32_t Pixel(const Colour& colour, float alpha) {
    const float a = std::clamp(colour.a * alpha, 0.0f, 1.0f) * 255;
    const auto part = [&](float c) { return static_cast<std::uint32_t>(std::clamp(c, 0.0f, 1.0f) * a + 0.5f); };
    return static_cast<std::uint32_t>(a + 0.5f) << 24 | part(colour.r) << 16 | part(colour.g) << 8 | part(colour.b);
}

// All four channels times a byte / 255, two at a time.
std::uint32_t Times(std::uint32_t pixel, std::uint32_t part) {
    part += part >> 7;  // 255 counts as whole
    return ((pixel & 0xFF00FF) * part >> 8 & 0xFF00FF) | ((pixel >> 8 & 0xFF00FF) * part & 0xFF00FF00);
}

void Over(std::uint32_t& below, std::uint32_t above) { below = above + Times(below, 255 - (above >> 24)); }

// The part of a painting that lies in the stencil's box, row by row.
template <class PaintPixel>
void EachCovered(Painting& painting, const Stencil& stencil, const PaintPixel& paint) {
    const int left = stencil.left + painting.left, top = stencil.top + painting.top;
    const int fromX = std::max(0, -left), toX = std::min(stencil.width, painting.bitmap.width - left);
    for (int y = std::max(0, -top); y < std::min(stencil.height, painting.bitmap.height - top); ++y) {
        const std::uint8_t* cover = &stencil.cover[static_cast<std::size_t>(y) * stencil.width];
        std::uint32_t* pixels = &painting.bitmap.at(0, y + top);
        for (int x = fromX; x < toX; ++x)
            if (cover[x]) paint(pixels[x + left], cover[x], x, y);
    }
}

void Wash(Painting& painting, const Stencil& stencil, const Colour& colour, float alpha) {
    const std::uint32_t ink = Pixel(colour, alpha);
    EachCovered(painting, stencil,
                [&](std::uint32_t& pixel, std::uint8_t cover, int, int) { Over(pixel, Times(ink, cover)); });
}

void Wash(Painting& painting, const Stencil& stencil, const std::vector<Colour>& fill, float top, float height,
          float alpha) {
    if (fill.size() == 1) return Wash(painting, stencil, fill[0], alpha);
    std::vector<std::uint32_t> rows(stencil.height);
    for (int y = 0; y < stencil.height; ++y)
        rows[y] = Pixel(Among(fill, (stencil.top + y + 0.5f - top) / height), alpha);
    EachCovered(painting, stencil,
                [&](std::uint32_t& pixel, std::uint8_t cover, int, int y) { Over(pixel, Times(rows[y], cover)); });
}

// Cover of the one stencil where the other one has none.
Stencil Without(const Stencil& stencil, const Stencil& taken) {
    Stencil rest = stencil;
    for (int y = 0; y < rest.height; ++y)
        for (int x = 0; x < rest.width; ++x) {
            std::uint8_t& cover = rest.cover[static_cast<std::size_t>(y) * rest.width + x];
            cover = static_cast<std::uint8_t>(cover * (255 - taken.at(x + rest.left, y + rest.top)) / 255);
        }
    return rest;
}

// Soft random numbers from -1 to 1 on a lattice that repeats, so tiles fit together.
class Grain {
public:
    Grain(int width, int height, float cell)
        : _columns(std::max(1, static_cast<int>(std::round(width / cell)))),
          _rows(std::max(1, static_cast<int>(std::round(height / cell)))),
          _perPixel(static_cast<float>(_columns) / width, static_cast<float>(_rows) / height) {}

    float at(int x, int y) const { return (Layer({x, y}, 1) * 2 + Layer({x, y}, 3)) / 3; }

private:
    float Layer(Vec2 pixel, int finer) const {
        const Vec2 place = (pixel + 0.5f) * _perPixel * static_cast<float>(finer), cell = glm::floor(place);
        const Vec2 part = place - cell, soft = part * part * (3.0f - 2.0f * part);
        const int x = static_cast<int>(cell.x), y = static_cast<int>(cell.y);
        const float upper = glm::mix(Random(x, y, finer), Random(x + 1, y, finer), soft.x);
        return glm::mix(upper, glm::mix(Random(x, y + 1, finer), Random(x + 1, y + 1, finer), soft.x), soft.y);
    }
    float Random(int x, int y, int finer) const {
        const int columns = _columns * finer, rows = _rows * finer;
        std::uint32_t mixed = ((x % columns + columns) % columns) * 73856093u ^ ((y % rows + rows) % rows) * 19349663u;
        mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6Du;
        mixed = (mixed ^ mixed >> 12) * 0x297A2D39u;
        return static_cast<float>((mixed ^ mixed >> 15) & 0xFFFF) / 32767.5f - 1;
    }

    int _columns, _rows;
    Vec2 _perPixel;
};

void WashGrain(Painting& painting, const Stencil& stencil, const Look& look, float scale, float alpha) {
    const Grain grain(painting.bitmap.width - 2 * painting.left, painting.bitmap.height - 2 * painting.top,
                      std::max(1.0f, look.grainSize * scale));
    EachCovered(painting, stencil, [&](std::uint32_t& pixel, std::uint8_t cover, int x, int y) {
        const float value = grain.at(x + stencil.left, y + stencil.top) * look.grain * alpha;
        Over(pixel, Times(Pixel(value > 0 ? Colour{1, 1, 1} : Colour{0, 0, 0}, std::abs(value)), cover));
    });
}

// The colours of the face lie between `top` and `top + height`.
void Lay(Painting& painting, const Stencil& shape, const Look& look, float top, float height, float scale) {
    const Stencil whole = look.outline.width > 0 ? Grown(shape, look.outline.width * scale) : Stencil();
    const Stencil& outer = look.outline.width > 0 ? whole : shape;
    for (const Shade& shadow : look.shadows)
        Wash(painting, Moved(Blurred(outer, shadow.blur * scale), Vec2(shadow.offset.x, -shadow.offset.y) * scale),
             shadow.colour, look.alpha);
    const float beyond = look.outline.width * scale;
    Wash(painting, whole, {look.outline.top, look.outline.bottom}, top - beyond, height + 2 * beyond, look.alpha);

    if (look.spot) {
        std::array<std::uint32_t, 256> inks;
        for (int i = 0; i < 256; ++i) inks[i] = Pixel(Among(look.fill, i / 255.0f), look.alpha);
        const Vec2 half(shape.width / 2.0f, shape.height / 2.0f);
        EachCovered(painting, shape, [&](std::uint32_t& pixel, std::uint8_t cover, int x, int y) {
            const float away = glm::length((Vec2(x + 0.5f, y + 0.5f) - half) / half);
            Over(pixel, Times(inks[static_cast<int>(std::min(away, 1.0f) * 255)], cover));
        });
    } else if (!look.fill.empty()) {
        Stencil plain = shape;  // emoji in a text keep their colours
        for (std::size_t i = 0; i < plain.colours.size(); ++i)
            if (plain.colours[i]) plain.cover[i] = 0;
        Wash(painting, plain, look.fill, top, height, look.alpha);
    }
    if (!shape.colours.empty()) {
        const auto alpha = static_cast<std::uint32_t>(look.alpha * 255 + 0.5f);
        EachCovered(painting, shape, [&](std::uint32_t& pixel, std::uint8_t, int x, int y) {
            Over(pixel, Times(shape.colours[static_cast<std::size_t>(y) * shape.width + x], alpha));
        });
    }
    if (look.grain > 0) WashGrain(painting, shape, look, scale, look.alpha);
    for (const Shade& shade : look.inner) {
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
    const Look* look;
};

PlacedLayer Place(const PictureLayer& layer, int width, int height, float scale, Fonts& fonts) {
    const float left = layer.left.in(width / scale) * scale, right = width - layer.right.in(width / scale) * scale;
    const float top = layer.top.in(height / scale) * scale, bottom = height - layer.bottom.in(height / scale) * scale;
    Vec2 size(right - left, bottom - top), centre((left + right) / 2, (top + bottom) / 2);
    centre += Vec2(layer.at.x, -layer.at.y) * scale;
    if (layer.width.units > 0 || layer.width.part > 0) size.x = layer.width.in(size.x / scale) * scale;
    if (layer.height.units > 0 || layer.height.part > 0) size.y = layer.height.in(size.y / scale) * scale;
    size = glm::max(size, Vec2(0.5f));

    PlacedLayer placed{{}, centre.y - size.y / 2, size.y, &layer.look};
    if (layer.shape) {
        std::vector<Outline> outlines = layer.shape->outlines(size, layer.points ? layer.points : layer.shape->points);
        const float angle = glm::radians(layer.turn), sine = std::sin(angle), cosine = std::cos(angle);
        for (Outline& outline : outlines) {
            outline = Rounded(outline, layer.radius * scale);
            for (Vec2& point : outline) {  // y now points down
                if (layer.flip) point.x = -point.x;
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
            const std::size_t to =
                static_cast<std::size_t>(y + line.top - bold.top) * bold.width + x + line.left - bold.left;
            if (line.colours[from]) bold.colours[to] = line.colours[from], bold.cover[to] = line.cover[from];
        }
    return bold;
}

}  // namespace

Painting PaintPicture(const Picture& picture, int width, int height, float scale, Fonts& fonts) {
    std::vector<PlacedLayer> layers;
    int margin = picture.tile ? 0 : 1;
    for (const PictureLayer& layer : picture.layers) {
        layers.push_back(Place(layer, width, height, scale, fonts));
        if (picture.tile) continue;
        const Stencil& shape = layers.back().shape;
        const int beyond =
            std::max({-shape.left, -shape.top, shape.left + shape.width - width, shape.top + shape.height - height, 0});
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
    Painting painting{Bitmap(shape.width + 2 * margin, shape.height + 2 * margin), margin - shape.left,
                      margin - shape.top};
    Look coloured = look;
    if (colour != Colour() || look.fill.empty()) coloured.fill = {colour};
    Lay(painting, shape, coloured, -0.4f * size * scale, 0.8f * size * scale, scale);
    return painting;
}

}  // namespace engine
