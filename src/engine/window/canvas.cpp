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

constexpr std::size_t cornersPerCall = 60000;

// The tint comes first: in the other order, the quick way of Mesa 22's software OpenGL mixes the two up.
const char* const vertexShader = R"(#version 330
layout(location = 0) in vec4 position;
layout(location = 1) in vec2 texture;
layout(location = 2) in vec4 colour;
out vec4 tint;
out vec2 place;
void main() { gl_Position = position; tint = colour; place = texture; }
)";

const char* const tintedShader = R"(#version 330
in vec4 tint;
in vec2 place;
out vec4 colour;
uniform sampler2D pictures;
void main() { colour = texture(pictures, place) * tint; }
)";

// Where nothing is tinted, as on most screens: half the work for software OpenGL.
const char* const plainShader = R"(#version 330
in vec2 place;
out vec4 colour;
uniform sampler2D pictures;
void main() { colour = texture(pictures, place); }
)";

unsigned MakeProgram(const char* pixelShader) {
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

// A corner of what is drawn: first in the rectangle's own space, then in clip space.
struct Corner {
    Vec4 at;
    Vec2 texture;
    float fade = 1;
};

// The side of a line on which (x, y) · towards >= distance.
Vec4 Beyond(Vec2 towards, float distance) { return {towards, 0, -distance}; }

// A convex shape; cutting a rectangle along a few lines never gives more corners than this.
struct Polygon {
    int count = 0;
    std::array<Corner, 16> corners;

    void Add(const Corner& corner) {
        if (count < static_cast<int>(corners.size())) corners[count++] = corner;
    }
    Polygon Cut(Vec4 side) const {
        Polygon rest;
        for (int i = 0; i < count; ++i) {
            const Corner &from = corners[i], &to = corners[(i + 1) % count];
            const float a = glm::dot(from.at, side), b = glm::dot(to.at, side);
            if (a >= 0) rest.Add(from);
            if ((a >= 0) == (b >= 0)) continue;
            const float part = a / (a - b);
            rest.Add({glm::mix(from.at, to.at, part), glm::mix(from.texture, to.texture, part),
                      glm::mix(from.fade, to.fade, part)});
        }
        return rest;
    }
};

// What shows of a picture, in pixels of the target. It fades towards the edges.
struct Region {
    Vec2 low{0}, high{0}, soft{0};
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
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, _width, _height, 0, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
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

    const unsigned tintedProgram = MakeProgram(tintedShader), plainProgram = MakeProgram(plainShader);
    unsigned arrays = 0, vertexBuffer = 0;
    std::unique_ptr<Atlas> atlas;
    std::vector<Vertex> batch;
    bool tinted = false;  // anything in the batch
    unsigned batchTexture = 0;
    int calls = 0;

    Vec2 target{1};       // size in pixels
    float restScale = 1;  // pixels a unit of a layout that is not scaled by anything else
    Region region;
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
    }

    ~Renderer() {
        glDeleteBuffers(1, &vertexBuffer);
        glDeleteVertexArrays(1, &arrays);
        glDeleteProgram(tintedProgram);
        glDeleteProgram(plainProgram);
    }

    void Begin(unsigned frame, int left, int bottom, int width, int height, const Colour& background) {
        const int side = window.height() > 1000 ? 4096 : 2048;  // holds about four screens of different pictures
        if (!atlas || atlas->side() != side) atlas = std::make_unique<Atlas>(side, [this] { Flush(); });
        if (sheetVersion != sheet.version()) atlas->Clear();
        sheetVersion = sheet.version();
        atlas->BeginFrame();
        batchTexture = atlas->texture();
        target = {width, height};
        region = {Vec2(0), target, Vec2(0)};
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
        glBindVertexArray(arrays);
    }

    void Flush() {
        if (batch.empty()) return;
        glUseProgram(tinted ? tintedProgram : plainProgram);
        glBindTexture(GL_TEXTURE_2D, batchTexture);
        glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
        glBufferData(GL_ARRAY_BUFFER, batch.size() * sizeof(Vertex), batch.data(), GL_STREAM_DRAW);
        glDrawArrays(GL_TRIANGLES, 0, static_cast<int>(batch.size()));
        batch.clear();
        tinted = false;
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
        polygon.Add({{low.x, low.y, 0, 1}, {from.x, to.y}});
        polygon.Add({{low.x, high.y, 0, 1}, {from.x, from.y}});
        polygon.Add({{high.x, high.y, 0, 1}, {to.x, from.y}});
        polygon.Add({{high.x, low.y, 0, 1}, {to.x, to.y}});
        if (paint.fill >= 1) return EmitPolygon(view, polygon, rect, paint);

        const float left = rect.x, right = rect.x + rect.width, bottom = rect.y, top = rect.y + rect.height;
        const float width = rect.width * paint.fill, height = rect.height * paint.fill;
        const auto emit = [&](Vec4 side) { EmitPolygon(view, polygon.Cut(side), rect, paint); };
        switch (paint.fillWay) {
            case Paint::FillWay::Right:
                return emit(Beyond({-1, 0}, -left - width));
            case Paint::FillWay::Left:
                return emit(Beyond({1, 0}, right - width));
            case Paint::FillWay::Up:
                return emit(Beyond({0, -1}, -bottom - height));
            case Paint::FillWay::Down:
                return emit(Beyond({0, 1}, top - height));
            case Paint::FillWay::Round:
                break;
        }
        // The hand of the clock cuts the half that it passes through; the right half is whole from then on.
        const Vec2 centre((left + right) / 2, (bottom + top) / 2);
        const float angle = paint.fill * glm::two_pi<float>();
        const Vec2 behindHand(-std::cos(angle), std::sin(angle));
        const Vec4 passed = Beyond(behindHand, glm::dot(behindHand, centre));
        const Polygon rightHalf = polygon.Cut(Beyond({1, 0}, centre.x));
        if (paint.fill < 0.5f) return EmitPolygon(view, rightHalf.Cut(passed), rect, paint);
        EmitPolygon(view, rightHalf, rect, paint);
        EmitPolygon(view, polygon.Cut(Beyond({-1, 0}, -centre.x)).Cut(passed), rect, paint);
    }

    Vec2 PixelOf(Vec4 clip) const { return (Vec2(clip) / clip.w + 1.0f) / 2.0f * target; }

    // Software OpenGL draws upright rectangles several times faster than anything else. A standee seen from slightly
    // above is one to less than a pixel.
    void Straighten(Polygon& polygon) const {
        std::array<Vec2, 4> at;
        for (int i = 0; i < 4; ++i) at[i] = PixelOf(polygon.corners[i].at);
        const auto near = [](float a, float b) { return std::abs(a - b) < 1.5f; };
        if (!near(at[0].x, at[1].x) || !near(at[2].x, at[3].x) || !near(at[0].y, at[3].y) || !near(at[1].y, at[2].y))
            return;
        const Vec2 low = Vec2(at[0].x + at[1].x, at[0].y + at[3].y) / target - 1.0f;
        const Vec2 high = Vec2(at[2].x + at[3].x, at[1].y + at[2].y) / target - 1.0f;
        polygon.corners[0].at = {low.x, low.y, 0, 1};
        polygon.corners[1].at = {low.x, high.y, 0, 1};
        polygon.corners[2].at = {high.x, high.y, 0, 1};
        polygon.corners[3].at = {high.x, low.y, 0, 1};
    }

    void EmitPolygon(const View& view, Polygon polygon, const Rect& rect, const Paint& paint) {
        bool before = true;  // the camera
        for (int i = 0; i < polygon.count; ++i) {
            Vec4& at = polygon.corners[i].at;
            if (paint.flip) at.x = 2 * rect.x + rect.width - at.x;
            at = view.place * at;
            at.z = 0;
            before = before && at.w > 1e-3f;
        }
        if (before && !view.flat && polygon.count == 4) Straighten(polygon);
        const Vec2 innerLow = region.low + region.soft, innerHigh = region.high - region.soft;
        if (before) {
            Vec2 low(1e9f), high(-1e9f);
            for (int i = 0; i < polygon.count; ++i) {
                const Vec2 at = PixelOf(polygon.corners[i].at);
                low = glm::min(low, at), high = glm::max(high, at);
            }
            const Vec2 from = glm::max(region.low, Vec2(0)), to = glm::min(region.high, target);
            if (low.x >= to.x || low.y >= to.y || high.x <= from.x || high.y <= from.y) return;
            const Vec2 wholeFrom = glm::max(innerLow, Vec2(0)), wholeTo = glm::min(innerHigh, target);
            if (low.x >= wholeFrom.x && low.y >= wholeFrom.y && high.x <= wholeTo.x && high.y <= wholeTo.y)
                return Add(polygon, paint);
        }
        // Nine fields: the middle, and the edges in which the picture fades. What lies outside of the target is cut
        // here too: a single corner there sends the whole call down software OpenGL's slow way.
        std::array<Vec2, 4> lines{region.low, innerLow, innerHigh, region.high};
        for (Vec2& line : lines) line = glm::clamp(line, Vec2(0), target);
        const auto cut = [](const Polygon& from, int axis, float low, float high, float size) {
            Vec4 above(0, 0, 0, 1 - 2 * low / size), below(0, 0, 0, 2 * high / size - 1);
            above[axis] = 1, below[axis] = -1;
            return from.Cut(above).Cut(below);
        };
        for (int column = 0; column < 3; ++column) {
            if (lines[column + 1].x <= lines[column].x) continue;
            const Polygon strip = cut(polygon, 0, lines[column].x, lines[column + 1].x, target.x);
            for (int row = 0; row < 3 && strip.count > 0; ++row) {
                if (lines[row + 1].y <= lines[row].y) continue;
                Polygon field = cut(strip, 1, lines[row].y, lines[row + 1].y, target.y);
                for (int i = 0; i < field.count; ++i) Fade(field.corners[i]);
                Add(field, paint);
            }
        }
    }

    void Fade(Corner& corner) const {
        const Vec2 at = PixelOf(corner.at), inside = glm::min(at - region.low, region.high - at);
        for (int axis : {0, 1}) {
            if (region.soft[axis] > 0) corner.fade *= std::clamp(inside[axis] / region.soft[axis], 0.0f, 1.0f);
            corner.at[axis] = std::clamp(corner.at[axis], -corner.at.w, corner.at.w);
        }
    }

    void Add(const Polygon& polygon, const Paint& paint) {
        const auto vertex = [&](int i) {
            const Corner& corner = polygon.corners[i];
            const float alpha = std::clamp(paint.tint.a * corner.fade, 0.0f, 1.0f) * 255;
            const auto part = [&](float c) {
                return static_cast<std::uint32_t>(std::clamp(c, 0.0f, 1.0f) * alpha + 0.5f);
            };
            const std::uint32_t colour = part(paint.tint.r) | part(paint.tint.g) << 8 | part(paint.tint.b) << 16 |
                                         (paint.glow ? 0 : static_cast<std::uint32_t>(alpha + 0.5f) << 24);
            tinted = tinted || colour != 0xFFFFFFFF;
            batch.push_back({corner.at, corner.texture, colour});
        };
        for (int i = 1; i + 1 < polygon.count; i += 2) {
            if (batch.size() >= cornersPerCall) Flush();
            for (const int corner : {0, i, i + 1, 0, i + 1, std::min(i + 2, polygon.count - 1)}) vertex(corner);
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
    view.scale = std::min(view.scale, (to.atlas->side() - 200.0f) / std::max(rect.width, rect.height));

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
        polygon.Add({start - wide, from + Vec2(0, texels.y)});
        polygon.Add({start + wide, from});
        polygon.Add({end + wide, from + Vec2(texels.x, 0)});
        polygon.Add({end - wide, from + texels});
        for (int corner = 0; corner < 4; ++corner) polygon.corners[corner].at.z = 0;
        to.Add(polygon, paint);
    }
}

void Canvas::Clip(const Rect& rect, const Matrix& place, Vec2 softness) {
    Renderer& to = *_renderer;
    const Vec2 a = to.OnTarget(place, {rect.x, rect.y}),
               b = to.OnTarget(place, {rect.x + rect.width, rect.y + rect.height});
    const Vec2 low = glm::min(a, b), high = glm::max(a, b), size(rect.width, rect.height);
    to.region = {low, high, glm::min(softness, size / 2.0f) * (high - low) / glm::max(size, Vec2(1e-3f))};
}

void Canvas::Unclip() { _renderer->region = {Vec2(0), _renderer->target, Vec2(0)}; }

}  // namespace engine
