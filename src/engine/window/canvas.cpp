#include "engine/window/canvas.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <glm/gtc/constants.hpp>

#include "core/base/log.h"
#include "engine/window/atlas.h"
#include "engine/window/fonts.h"
#include "engine/window/window.h"

namespace engine {

using ZQ::Colour;
using ZQ::Rect;

namespace {

struct Vertex {
    Vec4 position;  // in clip space; there is no depth, so z stays 0
    Vec2 texture;
    std::uint32_t colour;
};

constexpr std::size_t quadsPerCall = 16384;  // what 16-bit indices reach

const char* const vertexShader = R"(#version 330
layout(location = 0) in vec4 position;
layout(location = 1) in vec2 texture;
layout(location = 2) in vec4 colour;
out vec2 place;
out vec4 tint;
void main() { gl_Position = position; place = texture; tint = colour; }
)";

const char* const pixelShader = R"(#version 330
in vec2 place;
in vec4 tint;
out vec4 colour;
uniform sampler2D pictures;
void main() { colour = texture(pictures, place) * tint; }
)";

unsigned MakeProgram() {
    const unsigned program = glCreateProgram();
    for (const auto& [kind, source] : {std::pair(GL_VERTEX_SHADER, vertexShader), {GL_FRAGMENT_SHADER, pixelShader}}) {
        const unsigned shader = glCreateShader(kind);
        glShaderSource(shader, 1, &source, nullptr);
        glCompileShader(shader);
        glAttachShader(program, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(program);
    int linked = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &linked);
    char problem[500] = "";
    if (!linked) glGetProgramInfoLog(program, sizeof problem, nullptr, problem);
    if (!linked) ZQ::EngineLog("the drawing program does not link: ", static_cast<const char*>(problem));
    return program;
}

// A corner of what is drawn: first in the rectangle's own space, then on the screen.
struct Corner {
    Vec2 at, texture;
    float fade = 1;
};

Corner Between(const Corner& a, const Corner& b, float part) {
    return {glm::mix(a.at, b.at, part), glm::mix(a.texture, b.texture, part), glm::mix(a.fade, b.fade, part)};
}

// A convex shape; cutting a rectangle along a few lines never gives more corners than this.
struct Polygon {
    int count = 0;
    std::array<Corner, 16> corners;

    void Add(const Corner& corner) {
        if (count < static_cast<int>(corners.size())) corners[count++] = corner;
    }
    // What lies on the side of the line that `towards` points to.
    Polygon Cut(Vec2 towards, float distance) const {
        Polygon rest;
        for (int i = 0; i < count; ++i) {
            const Corner &from = corners[i], &to = corners[(i + 1) % count];
            const float a = glm::dot(from.at, towards) - distance, b = glm::dot(to.at, towards) - distance;
            if (a >= 0) rest.Add(from);
            if ((a >= 0) != (b >= 0)) rest.Add(Between(from, to, a / (a - b)));
        }
        return rest;
    }
};

// Pixels of the target. The picture fades within `soft…` of an edge.
struct Region {
    Vec2 low{-1e9f}, high{1e9f}, softLow{0}, softHigh{0};
};

void MakeTone(Bitmap& bitmap, Paint::Tone tone) {
    for (std::uint32_t& pixel : bitmap.pixels) {
        const std::uint32_t alpha = pixel >> 24;
        const std::uint32_t light =
            tone == Paint::Tone::White
                ? alpha
                : ((pixel >> 16 & 255) * 77 + (pixel >> 8 & 255) * 151 + (pixel & 255) * 28) >> 8;
        pixel = alpha << 24 | light << 16 | light << 8 | light;
    }
}

}  // namespace

DrawnPicture::DrawnPicture(int width, int height) : _width(std::max(1, width)), _height(std::max(1, height)) {
    glGenTextures(1, &_texture);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, _width, _height, 0, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    glGenFramebuffers(1, &_frame);
    glBindFramebuffer(GL_FRAMEBUFFER, _frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _texture, 0);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

DrawnPicture::~DrawnPicture() {
    glDeleteFramebuffers(1, &_frame);
    glDeleteTextures(1, &_texture);
}

struct Canvas::Renderer {
    const Window& window;
    const SpriteSheet& sheet;
    Fonts& fonts;
    const float layoutHeight;
    int sheetVersion = 0;

    unsigned program = MakeProgram(), arrays = 0, vertexBuffer = 0, indexBuffer = 0;
    std::unique_ptr<Atlas> atlas;
    std::vector<Vertex> batch;
    unsigned batchTexture = 0;
    int calls = 0;

    Vec2 target{1};       // size in pixels
    float restScale = 1;  // pixels a unit of a layout that is not scaled by anything else
    std::vector<Region> regions{Region()};
    std::string key;  // kept, so that looking up needs no memory

    Renderer(const Window& window, const SpriteSheet& sheet, Fonts& fonts, float layoutHeight)
        : window(window), sheet(sheet), fonts(fonts), layoutHeight(layoutHeight) {
        glGenVertexArrays(1, &arrays);
        glBindVertexArray(arrays);
        glGenBuffers(1, &vertexBuffer);
        glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
        const auto attribute = [](int index, int count, GLenum type, std::size_t offset) {
            glEnableVertexAttribArray(index);
            glVertexAttribPointer(index, count, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                                  reinterpret_cast<void*>(offset));
        };
        attribute(0, 4, GL_FLOAT, offsetof(Vertex, position));
        attribute(1, 2, GL_FLOAT, offsetof(Vertex, texture));
        attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, colour));
        std::vector<std::uint16_t> indices;
        for (std::size_t quad = 0; quad < quadsPerCall; ++quad)
            for (const int corner : {0, 1, 2, 0, 2, 3})
                indices.push_back(static_cast<std::uint16_t>(quad * 4 + corner));
        glGenBuffers(1, &indexBuffer);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * sizeof indices[0], indices.data(), GL_STATIC_DRAW);
    }

    ~Renderer() {
        glDeleteBuffers(1, &indexBuffer);
        glDeleteBuffers(1, &vertexBuffer);
        glDeleteVertexArrays(1, &arrays);
        glDeleteProgram(program);
    }

    void Begin(unsigned frame, int left, int bottom, int width, int height, const Colour& background) {
        // A picture as high as the screen must fit into a band of the atlas.
        const int side = window.height() > 1000 ? 8192 : 4096;
        if (!atlas || atlas->side() != side) atlas = std::make_unique<Atlas>(side, [this] { Flush(); });
        if (sheetVersion != sheet.version()) atlas->Clear();
        sheetVersion = sheet.version();
        atlas->BeginFrame();
        batchTexture = atlas->texture();
        target = {width, height};
        restScale = window.height() / layoutHeight;
        calls = 0;

        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glDisable(GL_SCISSOR_TEST);
        if (left > 0 || bottom > 0) {  // the bars
            glClearColor(0, 0, 0, 1);
            glClear(GL_COLOR_BUFFER_BIT);
            glEnable(GL_SCISSOR_TEST);
            glScissor(left, bottom, width, height);
        }
        glClearColor(background.r * background.a, background.g * background.a, background.b * background.a,
                     background.a);
        glClear(GL_COLOR_BUFFER_BIT);
        glViewport(left, bottom, width, height);
        glDisable(GL_DEPTH_TEST);
        glDisable(GL_CULL_FACE);
        glEnable(GL_BLEND);
        glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        glUseProgram(program);
        glBindVertexArray(arrays);
    }

    void Flush() {
        if (batch.empty()) return;
        glBindTexture(GL_TEXTURE_2D, batchTexture);
        glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
        glBufferData(GL_ARRAY_BUFFER, batch.size() * sizeof(Vertex), batch.data(), GL_STREAM_DRAW);
        glDrawElements(GL_TRIANGLES, static_cast<int>(batch.size() / 4 * 6), GL_UNSIGNED_SHORT, nullptr);
        batch.clear();
        ++calls;
    }

    void Use(unsigned texture) {
        if (texture != batchTexture) Flush();
        batchTexture = texture;
    }

    // How a rectangle's space lies on the target.
    struct View {
        const Matrix& place;
        Vec2 pixelsPerUnit{0};
        float scale = 1;     // at which its pictures are painted
        bool flat = true;    // no perspective
        bool exact = false;  // one painted pixel is one of the target
    };

    Vec2 OnTarget(const Matrix& place, Vec2 point) const {
        const Vec4 clip = place * Vec4(point, 0, 1);
        return (Vec2(clip) / std::max(clip.w, 1e-4f) + 1.0f) / 2.0f * target;
    }

    View ViewOf(const Matrix& place, const Rect& rect) const {
        const Vec2 centre(rect.x + rect.width / 2, rect.y + rect.height / 2),
            step = Vec2(rect.width, rect.height) / 16.0f + 1e-4f;
        const Vec2 at = OnTarget(place, centre);
        const Vec2 right = (OnTarget(place, centre + Vec2(step.x, 0)) - at) / step.x;
        const Vec2 up = (OnTarget(place, centre + Vec2(0, step.y)) - at) / step.y;
        View view{place, {glm::length(right), glm::length(up)}};
        view.flat = place[0].w == 0 && place[1].w == 0;
        const float scale = std::max(view.pixelsPerUnit.x, view.pixelsPerUnit.y) / restScale;
        const bool upright = right.x > 0 && up.y > 0 && std::abs(right.y) < 1e-3f && std::abs(up.x) < 1e-3f;
        view.exact = view.flat && upright && std::abs(view.pixelsPerUnit.x / restScale - 1) < 1e-3f &&
                     std::abs(view.pixelsPerUnit.y / restScale - 1) < 1e-3f;
        // What grows, shrinks or comes nearer is painted anew in large steps only.
        view.scale =
            view.exact ? restScale : restScale * std::exp2(std::ceil(std::log2(std::max(scale, 1e-3f)) * 2 - 0.1f) / 2);
        return view;
    }

    // Moves the point to where it lies between pixels.
    Vec2 Snapped(const View& view, Vec2 point) const {
        if (!view.exact) return point;
        const Vec2 at = OnTarget(view.place, point);
        return point + (glm::round(at) - at) / view.pixelsPerUnit;
    }

    template <class What>
    std::string_view KeyOf(std::string_view text, const What& what) {
        key.assign(text);
        key.append(reinterpret_cast<const char*>(&what), sizeof what);
        return key;
    }

    struct PictureKey {
        const Picture* picture;
        int width, height;
        float scale;
        Paint::Tone tone;
    };

    const Spot& Painted(const Picture& picture, int width, int height, float scale, Paint::Tone tone) {
        const std::string_view name = KeyOf({}, PictureKey{&picture, width, height, scale, tone});
        if (const Spot* known = atlas->Find(name)) return *known;
        Painting painting = PaintPicture(picture, width, height, scale, fonts);
        if (tone != Paint::Tone::Plain) MakeTone(painting.bitmap, tone);
        return atlas->Add(name, painting, picture.tile);
    }

    struct TextKey {
        const Look* look;
        float size, scale;
        std::uint32_t colour;
    };

    const Spot& Painted(std::string_view line, float size, const Look& look, const Colour& colour, float scale) {
        const auto part = [](float c) { return static_cast<std::uint32_t>(std::clamp(c, 0.0f, 1.0f) * 255 + 0.5f); };
        struct {
            TextKey key;
            std::uint32_t mark;
        } what{{&look, size, scale, part(colour.r) << 16 | part(colour.g) << 8 | part(colour.b)}, 1};
        const std::string_view name = KeyOf(line, what);
        if (const Spot* known = atlas->Find(name)) return *known;
        return atlas->Add(name, PaintText(line, size, look, colour, scale, fonts), false);
    }

    // A piece of a painting, from `from` to `to` in its pixels, over the rectangle between `low` and `high`.
    void Emit(const View& view, const Spot& spot, Vec2 from, Vec2 to, Vec2 low, Vec2 high, const Rect& rect,
              const Paint& paint) {
        if (high.x <= low.x || high.y <= low.y) return;
        const Vec2 corner(spot.x, spot.y), side(static_cast<float>(atlas->side()));
        EmitTexture(view, (corner + from) / side, (corner + to) / side, low, high, rect, paint);
    }

    void EmitTexture(const View& view, Vec2 from, Vec2 to, Vec2 low, Vec2 high, const Rect& rect, const Paint& paint) {
        Polygon polygon;
        polygon.count = 4;
        polygon.corners[0] = {{low.x, low.y}, {from.x, to.y}};
        polygon.corners[1] = {{low.x, high.y}, {from.x, from.y}};
        polygon.corners[2] = {{high.x, high.y}, {to.x, from.y}};
        polygon.corners[3] = {{high.x, low.y}, {to.x, to.y}};
        if (paint.fill >= 1) return EmitPolygon(view, polygon, rect, paint);
        if (paint.fill <= 0) return;
        const float left = rect.x, right = rect.x + rect.width, bottom = rect.y, top = rect.y + rect.height;
        switch (paint.fillWay) {
            case Paint::FillWay::Right:
                return EmitPolygon(view, polygon.Cut({-1, 0}, -left - rect.width * paint.fill), rect, paint);
            case Paint::FillWay::Left:
                return EmitPolygon(view, polygon.Cut({1, 0}, right - rect.width * paint.fill), rect, paint);
            case Paint::FillWay::Up:
                return EmitPolygon(view, polygon.Cut({0, -1}, -bottom - rect.height * paint.fill), rect, paint);
            case Paint::FillWay::Down:
                return EmitPolygon(view, polygon.Cut({0, 1}, top - rect.height * paint.fill), rect, paint);
            case Paint::FillWay::Round:
                break;
        }
        // The right half is there from the half on; the hand of the clock cuts the half it passes through.
        const Vec2 centre((left + right) / 2, (bottom + top) / 2);
        const float angle = paint.fill * glm::two_pi<float>();
        const Vec2 behindHand(-std::cos(angle), std::sin(angle));
        const Polygon rightHalf = polygon.Cut({1, 0}, centre.x);
        if (paint.fill < 0.5f)
            return EmitPolygon(view, rightHalf.Cut(behindHand, glm::dot(behindHand, centre)), rect, paint);
        EmitPolygon(view, rightHalf, rect, paint);
        EmitPolygon(view, polygon.Cut({-1, 0}, -centre.x).Cut(behindHand, glm::dot(behindHand, centre)), rect, paint);
    }

    void EmitPolygon(const View& view, const Polygon& polygon, const Rect& rect, const Paint& paint) {
        const Region& region = regions.back();
        std::array<Vec4, 16> clip;
        Polygon onTarget = polygon;
        Vec2 low(1e9f), high(-1e9f);
        for (int i = 0; i < polygon.count; ++i) {
            Vec2 at = polygon.corners[i].at;
            if (paint.flip) at.x = 2 * rect.x + rect.width - at.x;
            clip[i] = view.place * Vec4(at, 0, 1);
            clip[i].z = 0;
            onTarget.corners[i].at = (Vec2(clip[i]) / clip[i].w + 1.0f) / 2.0f * target;
            low = glm::min(low, onTarget.corners[i].at);
            high = glm::max(high, onTarget.corners[i].at);
        }
        if (!view.flat) return Add(polygon, clip, paint);
        if (low.x >= std::min(region.high.x, target.x) || low.y >= std::min(region.high.y, target.y) ||
            high.x <= std::max(region.low.x, 0.0f) || high.y <= std::max(region.low.y, 0.0f))
            return;
        const Vec2 innerLow = region.low + region.softLow, innerHigh = region.high - region.softHigh;
        if (low.x >= innerLow.x && low.y >= innerLow.y && high.x <= innerHigh.x && high.y <= innerHigh.y)
            return Add(polygon, clip, paint);
        // Nine fields: the middle, and the edges in which the picture fades.
        const float xs[] = {region.low.x, innerLow.x, innerHigh.x, region.high.x};
        const float ys[] = {region.low.y, innerLow.y, innerHigh.y, region.high.y};
        for (int column = 0; column < 3; ++column) {
            if (xs[column + 1] <= xs[column] || xs[column] >= high.x || xs[column + 1] <= low.x) continue;
            const Polygon strip = onTarget.Cut({1, 0}, xs[column]).Cut({-1, 0}, -xs[column + 1]);
            for (int row = 0; row < 3; ++row) {
                if (ys[row + 1] <= ys[row] || ys[row] >= high.y || ys[row + 1] <= low.y) continue;
                Polygon field = strip.Cut({0, 1}, ys[row]).Cut({0, -1}, -ys[row + 1]);
                for (int i = 0; i < field.count; ++i) {
                    Corner& corner = field.corners[i];
                    const auto fade = [](float inside, float soft) {
                        return soft > 0 ? std::clamp(inside / soft, 0.0f, 1.0f) : 1;
                    };
                    corner.fade = fade(corner.at.x - region.low.x, region.softLow.x) *
                                  fade(region.high.x - corner.at.x, region.softHigh.x) *
                                  fade(corner.at.y - region.low.y, region.softLow.y) *
                                  fade(region.high.y - corner.at.y, region.softHigh.y);
                    clip[i] = Vec4(corner.at / target * 2.0f - 1.0f, 0, 1);
                }
                Add(field, clip, paint);
            }
        }
    }

    void Add(const Polygon& polygon, const std::array<Vec4, 16>& clip, const Paint& paint) {
        const auto vertex = [&](int i) {
            const Corner& corner = polygon.corners[i];
            const float alpha = std::clamp(paint.tint.a * corner.fade, 0.0f, 1.0f) * 255;
            const auto part = [&](float c) {
                return static_cast<std::uint32_t>(std::clamp(c, 0.0f, 1.0f) * alpha + 0.5f);
            };
            batch.push_back({clip[i], corner.texture,
                             part(paint.tint.r) | part(paint.tint.g) << 8 | part(paint.tint.b) << 16 |
                                 (paint.glow ? 0 : static_cast<std::uint32_t>(alpha + 0.5f) << 24)});
        };
        for (int i = 1; i + 1 < polygon.count; i += 2) {
            if (batch.size() >= quadsPerCall * 4) Flush();
            vertex(0);
            vertex(i);
            vertex(i + 1);
            vertex(std::min(i + 2, polygon.count - 1));
        }
    }

    void DrawTiles(const View& view, const Picture& picture, const Rect& rect, const Paint& paint) {
        const int width = std::max(1, static_cast<int>(std::round(picture.size.x * view.scale)));
        const int height = std::max(1, static_cast<int>(std::round(picture.size.y * view.scale)));
        const Spot& spot = Painted(picture, width, height, view.scale, paint.tone);
        const Vec2 tile = view.exact ? Vec2(width, height) / view.scale : picture.size;
        const Vec2 start = Snapped(view, {rect.x, rect.y});
        for (float y = 0; y < rect.height; y += tile.y)
            for (float x = 0; x < rect.width; x += tile.x) {
                const Vec2 shown = glm::min(tile, Vec2(rect.width - x, rect.height - y));
                const Vec2 part = shown / tile * Vec2(width, height);
                Emit(view, spot, {0, height - part.y}, {part.x, height}, start + Vec2(x, y), start + Vec2(x, y) + shown,
                     rect, paint);
            }
    }
};

Canvas::Canvas(const Window& window, const SpriteSheet& sheet, Fonts& fonts, float layoutHeight)
    : _renderer(std::make_unique<Renderer>(window, sheet, fonts, layoutHeight)) {}

Canvas::~Canvas() = default;

void Canvas::Begin(const Colour& background) {
    const Window& window = _renderer->window;
    _renderer->Begin(0, window.left(), window.bottom(), window.width(), window.height(), background);
}

void Canvas::Begin(DrawnPicture& target, const Colour& background) {
    _renderer->Begin(target._frame, 0, 0, target.width(), target.height(), background);
}

void Canvas::End() {
    _renderer->Flush();
    _drawCalls = _renderer->calls;
}

void Canvas::Draw(const Picture& picture, const Rect& rect, const Matrix& place, const Paint& paint) {
    if (rect.width <= 0 || rect.height <= 0 || paint.tint.a <= 0 || paint.fill <= 0) return;
    Renderer& to = *_renderer;
    to.Use(to.atlas->texture());
    Renderer::View view = to.ViewOf(place, rect);
    if (picture.tile) return to.DrawTiles(view, picture, rect, paint);
    view.scale = std::min(view.scale, (to.atlas->largest() - 100) / std::max(rect.width, rect.height));

    const int width = std::max(1, static_cast<int>(std::round(rect.width * view.scale)));
    const int height = std::max(1, static_cast<int>(std::round(rect.height * view.scale)));
    const Vec2 pixel = view.exact ? Vec2(1 / view.scale) : Vec2(rect.width / width, rect.height / height);
    const Vec2 start = to.Snapped(view, {rect.x, rect.y});
    if (!picture.stretch) {
        const float scale = view.scale * std::min(rect.width / picture.size.x, rect.height / picture.size.y);
        const Spot& spot = to.Painted(picture, width, height, scale, paint.tone);
        const Vec2 low = start - Vec2(spot.left, spot.height - spot.top - height) * pixel;
        return to.Emit(view, spot, {0, 0}, {spot.width, spot.height}, low, low + Vec2(spot.width, spot.height) * pixel,
                       rect, paint);
    }
    // Only the two ends and a little between them are painted, when that saves much.
    const int left = static_cast<int>(std::ceil(picture.stretchLeft * view.scale));
    const int right = static_cast<int>(std::ceil(picture.stretchRight * view.scale));
    constexpr int between = 8, worthwhile = 300;
    const int painted = width > left + right + worthwhile ? left + between + right : width;
    const Spot& spot = to.Painted(picture, painted, height, view.scale, paint.tone);
    const float bottom = start.y - (spot.height - spot.top - height) * pixel.y, top = bottom + spot.height * pixel.y;
    const float first = start.x - spot.left * pixel.x;
    if (painted == width)
        return to.Emit(view, spot, {0, 0}, {spot.width, spot.height}, {first, bottom},
                       {first + spot.width * pixel.x, top}, rect, paint);
    const float leftEnd = spot.left + left + between / 2 - 1, rightStart = leftEnd + 2;
    const float rightLength = spot.width - rightStart, last = first + (spot.width + width - painted) * pixel.x;
    to.Emit(view, spot, {0, 0}, {leftEnd, spot.height}, {first, bottom}, {first + leftEnd * pixel.x, top}, rect, paint);
    to.Emit(view, spot, {leftEnd, 0}, {rightStart, spot.height}, {first + leftEnd * pixel.x, bottom},
            {last - rightLength * pixel.x, top}, rect, paint);
    to.Emit(view, spot, {rightStart, 0}, {spot.width, spot.height}, {last - rightLength * pixel.x, bottom}, {last, top},
            rect, paint);
}

void Canvas::Draw(const DrawnPicture& picture, const Rect& rect, const Matrix& place, const Paint& paint) {
    Renderer& to = *_renderer;
    to.Use(picture._texture);
    to.EmitTexture(to.ViewOf(place, rect), {0, 1}, {1, 0}, {rect.x, rect.y},
                   {rect.x + rect.width, rect.y + rect.height}, rect, paint);
}

void Canvas::Write(std::string_view line, float size, const Look& look, Vec2 start, const Matrix& place,
                   const Colour& colour) {
    if (line.empty() || size <= 0 || colour.a <= 0) return;
    Renderer& to = *_renderer;
    to.Use(to.atlas->texture());
    const Renderer::View view = to.ViewOf(place, {start.x, start.y, size, size});
    const Spot& spot = to.Painted(line, size, look, colour, view.scale);
    const Vec2 low = to.Snapped(view, start) - Vec2(spot.left, spot.height - spot.top) / view.scale;
    const Vec2 high = low + Vec2(spot.width, spot.height) / view.scale;
    to.Emit(view, spot, {0, 0}, {spot.width, spot.height}, low, high, {low.x, low.y, high.x - low.x, high.y - low.y},
            {.tint = {1, 1, 1, colour.a}});
}

void Canvas::DrawLine(const Picture& picture, const std::vector<Vec3>& points, float width, const Matrix& place,
                      const Paint& paint) {
    Renderer& to = *_renderer;
    to.Use(to.atlas->texture());
    const Spot& spot = to.Painted(picture, static_cast<int>(std::ceil(picture.size.x * to.restScale)),
                                  static_cast<int>(std::ceil(picture.size.y * to.restScale)), to.restScale, paint.tone);
    const Vec2 side(static_cast<float>(to.atlas->side()));
    const Vec2 from = Vec2(spot.x + spot.left, spot.y) / side,
               texels = Vec2(spot.width - 2 * spot.left, spot.height) / side;
    for (std::size_t i = 0; i + 1 < points.size(); ++i) {
        const Vec4 start = place * Vec4(points[i], 1), end = place * Vec4(points[i + 1], 1);
        if (start.w <= 1e-3f || end.w <= 1e-3f) continue;  // behind the camera
        const Vec2 along = (Vec2(end) / end.w - Vec2(start) / start.w) * to.target;
        if (glm::length(along) < 1e-3f) continue;
        const Vec2 across = glm::normalize(Vec2(-along.y, along.x));
        // The length of a unit that lies across the line of sight, in halves of the target's height.
        const float unit = glm::length(Vec3(place[0].y, place[1].y, place[2].y));
        const Vec4 wide(across * Vec2(to.target.y / to.target.x, 1) * unit * width / 2.0f, 0, 0);
        Polygon polygon;
        polygon.count = 4;
        polygon.corners[0].texture = from + Vec2(0, texels.y);
        polygon.corners[1].texture = from;
        polygon.corners[2].texture = from + Vec2(texels.x, 0);
        polygon.corners[3].texture = from + texels;
        std::array<Vec4, 16> clip{start - wide, start + wide, end + wide, end - wide};
        for (int corner = 0; corner < 4; ++corner) clip[corner].z = 0;
        to.Add(polygon, clip, paint);
    }
}

void Canvas::Clip(const Rect& rect, const Matrix& place, Vec2 softness) {
    Renderer& to = *_renderer;
    const Vec2 a = to.OnTarget(place, {rect.x, rect.y}),
               b = to.OnTarget(place, {rect.x + rect.width, rect.y + rect.height});
    const Vec2 soft = softness * glm::abs(b - a) / glm::max(Vec2(rect.width, rect.height), Vec2(1e-3f));
    const Region outer = to.regions.back();
    Region region{glm::min(a, b), glm::max(a, b), soft, soft};
    for (int axis = 0; axis < 2; ++axis) {
        if (outer.low[axis] > region.low[axis])
            region.low[axis] = outer.low[axis], region.softLow[axis] = outer.softLow[axis];
        if (outer.high[axis] < region.high[axis])
            region.high[axis] = outer.high[axis], region.softHigh[axis] = outer.softHigh[axis];
        const float room = std::max(0.0f, region.high[axis] - region.low[axis]);  // the soft edges may not meet
        region.softLow[axis] = std::min(region.softLow[axis], room / 2);
        region.softHigh[axis] = std::min(region.softHigh[axis], room / 2);
    }
    to.regions.push_back(region);
}

void Canvas::Unclip() {
    if (_renderer->regions.size() > 1) _renderer->regions.pop_back();
}

}  // namespace engine
