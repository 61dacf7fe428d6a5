/*
 * Turns pictures, text and lines into textured polygons on the window or a drawn picture. Pictures
 * and text are measured on the target, left out if they cannot show, and painted into the atlas
 * unless it already holds them at that scale. Lay then cuts the polygon by its fill, and Show
 * projects it, cuts it by the clip region and adds it to the batch. Begin sets the target, scale
 * and region that these steps read, so it comes before any drawing; End sends off what is still
 * collected.
 */
#include "engine/window/canvas.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <limits>

#include "base/text.h"
#include "engine/window/atlas.h"
#include "engine/window/batch.h"
#include "engine/window/fonts.h"
#include "engine/window/rows.h"
#include "engine/window/shape.h"
#include "engine/window/window.h"

namespace engine {

using ZQ::Colour;
using ZQ::Rect;

namespace {

// How the space of a rectangle lies on the target.
struct View {
    const Matrix& place;
    Vec2 pixelsPerUnit{0};
    float scale = 1;     // at which its pictures are painted
    bool flat = true;    // no perspective
    bool exact = false;  // one painted pixel is one of the target
    Vec2 looseIn{0};     // the size of the texture, if the picture has so much room in it that it can be drawn in rows

    // A card square to the camera at a distance of 10 has w = 10 at all its corners: it is flat
    // and in the world at once.
    bool inWorld() const { return place[3].w != 1; }  // seen by a camera with perspective, if only from the front
};

// A piece of a texture, and where it comes to lie.
struct Piece {
    Vec2 textureLow, textureHigh;  // from the top left
    Vec2 low, high;                // from the lower left
};

// What shows of a picture, in pixels of the target. It fades towards the edges.
struct Region {
    Vec2 low{0}, high{0}, soft{0};
};

// Blue weighs more in the grey than it does in the eye, so that gold and blue buttons turn into much the same grey.
void MakeTone(Bitmap& bitmap, Paint::Tone tone) {
    for (std::uint32_t& pixel : bitmap.pixels) {
        const std::uint32_t alpha = pixel >> 24;
        // The weights add up to 256, so the shift by 8 makes a mean that never exceeds the alpha,
        // as colours multiplied by it require. Pure opaque blue becomes 255 * 77 / 256 = 76.
        const std::uint32_t light =
            tone == Paint::Tone::White
                ? alpha
                : ((pixel >> 16 & 255) * 51 + (pixel >> 8 & 255) * 128 + (pixel & 255) * 77) >> 8;
        pixel = alpha << 24 | light << 16 | light << 8 | light;
    }
}

void Mirror(Bitmap& bitmap) {
    for (int y = 0; y < bitmap.height; ++y) std::reverse(&bitmap.at(0, y), &bitmap.at(0, y) + bitmap.width);
}

// Down to one empty pixel all around: those that show nothing cost as much to draw as the others.
void Trim(Painting& painting) {
    const Bitmap& whole = painting.bitmap;
    // Starts inside out, so a bitmap with nothing in it ends with high below low and is left as it
    // is.
    glm::ivec2 low(whole.width, whole.height), high(0);
    for (int y = 0; y < whole.height; ++y)
        for (int x = 0; x < whole.width; ++x) {
            if (whole.at(x, y) == 0) continue;
            low = glm::min(low, {x - 1, y - 1});
            // high is exclusive, hence the 2: a single pixel at (5, 5) gives 4 to 7, three pixels
            // each way.
            high = glm::max(high, {x + 2, y + 2});
        }
    low = glm::max(low, 0);
    high = glm::min(high, {whole.width, whole.height});
    if (high.x <= low.x) return;
    Bitmap part(high.x - low.x, high.y - low.y);
    for (int y = 0; y < part.height; ++y)
        for (int x = 0; x < part.width; ++x) part.at(x, y) = whole.at(low.x + x, low.y + y);
    // left and top shrink by what was cut, so that the picture keeps its place; they may become
    // negative.
    painting = {std::move(part), painting.left - low.x, painting.top - low.y};
}

}  // namespace

// Ends with framebuffer 0 bound, so none may be made between a canvas's Begin and End: what is
// still collected would be drawn into the window.
DrawnPicture::DrawnPicture(int width, int height)
    : _width(std::max(1, width)), _height(std::max(1, height)), _texture(MakeTexture(_width, _height)) {
    glGenFramebuffers(1, &_frame);
    glBindFramebuffer(GL_FRAMEBUFFER, _frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _texture, 0);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

DrawnPicture::~DrawnPicture() {
    glDeleteFramebuffers(1, &_frame);
    glDeleteTextures(1, &_texture);
}

// Holds the canvas's state between Begin and End, and what is kept from frame to frame. Its Batch
// makes OpenGL programs and buffers as it is built, so an OpenGL context must be current by then.
struct Canvas::Renderer {
    const Window& window;
    const SpriteSheet& sheet;
    Fonts& fonts;
    const float layoutHeight;

    Batch batch;
    std::unique_ptr<Atlas> atlas;
    int sheetVersion = 0;
    Vec2 target{1};       // size in pixels
    float restScale = 1;  // pixels a unit of a layout that is not scaled by anything else
    Region region;
    std::string key;  // kept, so that looking up needs no memory

    // Frame 0 is the window. Only a Begin that clears the window counts as a new frame for the
    // atlas; drawn pictures and drawing over do not.
    void Begin(unsigned frame, int left, int bottom, int width, int height, const Colour* background) {
        if (!atlas) atlas = std::make_unique<Atlas>(2048, [this] { batch.Flush(); });
        // Paintings are found by the address of their picture, which after a reload may stand for
        // another one.
        if (sheetVersion != sheet.version()) atlas->Clear();
        sheetVersion = sheet.version();
        if (background && frame == 0) atlas->BeginFrame();
        target = {width, height};
        // Goes by the window's height even when drawing into a texture: 960 pixels for a
        // layoutHeight of 640 give 1.5.
        restScale = window.height() / layoutHeight;
        region = {Vec2(0), target, Vec2(0)};

        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glViewport(left, bottom, width, height);
        if (background) Clear(left, bottom, width, height, *background);
        batch.Begin(frame != 0);
    }

    static void Clear(int left, int bottom, int width, int height, const Colour& background) {
        // glClear does not keep to the viewport: the whole window turns black first, then the
        // scissor limits the background to the picture between the bars.
        if (left > 0 || bottom > 0) {  // the bars
            glClearColor(0, 0, 0, 1);
            glClear(GL_COLOR_BUFFER_BIT);
            glEnable(GL_SCISSOR_TEST);
            glScissor(left, bottom, width, height);
        }
        const float alpha = background.a;
        glClearColor(background.r * alpha, background.g * alpha, background.b * alpha, alpha);
        glClear(GL_COLOR_BUFFER_BIT);
        glDisable(GL_SCISSOR_TEST);
    }

    // In pixels. What is larger is magnified: most of it lies outside of the screen.
    float longestPainting() const {
        const float widest = std::max(static_cast<float>(window.width()), target.x);  // it may be older than the window
        return std::min(1.4f * widest, Atlas::longestSide * 0.9f);
    }

    // From clip space to pixels counted from the lower left: x = 0.5 with w = 1 on a target 1334
    // wide is 1000.5. Holding w above zero avoids a division by zero, but a point behind the
    // camera still gets no meaningful place.
    Vec2 PixelOf(Vec4 clip) const { return (Vec2(clip) / std::max(clip.w, 1e-4f) + 1.0f) / 2.0f * target; }
    Vec2 PixelOf(const Matrix& place, Vec2 point) const { return PixelOf(place * Vec4(point, 0, 1)); }

    // Measures the rectangle by stepping a sixteenth of its size right and up from its centre and
    // comparing the pixels reached. With perspective the result holds for the centre only.
    View ViewOf(const Matrix& place, const Rect& rect) const {
        const Vec2 centre(rect.x + rect.width / 2, rect.y + rect.height / 2);
        const Vec2 step = Vec2(rect.width, rect.height) / 16.0f + 1e-4f;
        const Vec2 at = PixelOf(place, centre);
        const Vec2 right = (PixelOf(place, centre + Vec2(step.x, 0)) - at) / step.x;
        const Vec2 up = (PixelOf(place, centre + Vec2(0, step.y)) - at) / step.y;
        View view{place, {glm::length(right), glm::length(up)}};
        view.flat = place[0].w == 0 && place[1].w == 0;
        const bool upright = right.x > 0 && up.y > 0 && std::abs(right.y) < 1e-3f && std::abs(up.x) < 1e-3f;
        const Vec2 grown = view.pixelsPerUnit / restScale;
        view.exact = view.flat && upright && std::abs(grown.x - 1) < 1e-3f && std::abs(grown.y - 1) < 1e-3f;
        // What grows, shrinks or comes nearer is painted anew in large steps only, and a window that swings a little
        // beyond its size not at all.
        const float leeway = view.inWorld() ? 0.1f : 0.3f;
        // Each step is a factor of the square root of 2. With a leeway of 0.3, growing by 1.1
        // gives log2 * 2 - 0.3 = -0.025, rounded up to 0: still the rest scale. Growing by 1.2
        // gives 0.23, so one step, or 1.41 times the rest scale.
        const float steps = std::ceil(std::log2(std::max({grown.x, grown.y, 1e-3f})) * 2 - leeway);
        view.scale = view.exact ? restScale : restScale * std::exp2(steps / 2);
        return view;
    }

    // More than half a screen beyond one edge. There, level with the camera, a picture seems endlessly large.
    static bool IsFarAside(const Matrix& place, const Rect& rect) {
        Vec4 least(std::numeric_limits<float>::max());
        for (const Vec2 corner : {Vec2(0, 0), Vec2(0, 1), Vec2(1, 0), Vec2(1, 1)}) {
            const Vec4 at = place * Vec4(Vec2(rect.x, rect.y) + corner * Vec2(rect.width, rect.height), 0, 1);
            // A positive x means further right than 2w, where the screen's edge is at w. If the
            // least of all four corners is positive for one side, the whole rectangle is beyond
            // it. As nothing is divided by w, corners behind the camera can be compared too.
            least = glm::min(least, Vec4(at.x, -at.x, at.y, -at.y) - 2 * at.w);
        }
        return std::max({least.x, least.y, least.z, least.w}) > 0;
    }

    // Whether anything of it can show, with the shadows and outlines around it. Spares painting what lies far down a
    // list.
    bool MayShow(const View& view, const Rect& rect) const {
        if (!view.flat) return !IsFarAside(view.place, rect);
        Vec2 low(1e9f), high(-1e9f);
        for (const Vec2 corner : {Vec2(0, 0), Vec2(0, 1), Vec2(1, 0), Vec2(1, 1)}) {
            const Vec2 at = PixelOf(view.place, Vec2(rect.x, rect.y) + corner * Vec2(rect.width, rect.height));
            low = glm::min(low, at), high = glm::max(high, at);
        }
        const Vec2 around = 60.0f * view.pixelsPerUnit;
        const Vec2 from = glm::max(region.low, Vec2(0)) - around, to = glm::min(region.high, target) + around;
        return low.x < to.x && low.y < to.y && high.x > from.x && high.y > from.y;
    }

    // Moves the point to where it lies between pixels.
    Vec2 Snapped(const View& view, Vec2 point) const {
        // What is not drawn pixel for pixel is resampled anyway, and snapping would make it move
        // in jerks.
        if (!view.exact) return point;
        const Vec2 at = PixelOf(view.place, point);
        return point + (glm::round(at) - at) / view.pixelsPerUnit;
    }

    template <class What>
    std::string_view KeyOf(std::string_view text, const What& what) {
        // The raw bytes of the struct follow the text, so it may have no padding: those bytes are
        // undefined, and keys for the same thing could differ. The result points into key and
        // holds only until the next call.
        key.assign(text);
        key.append(reinterpret_cast<const char*>(&what), sizeof what);
        return key;
    }

    const Spot& Painted(const Picture& picture, int width, int height, float scale, const Paint& paint,
                        bool loose = false) {
        // The style packs three choices into one number: flip is 1, loose is 2, and the tone
        // counts in fours, so no two combinations meet. Tint and fill are left out, as they are
        // applied when drawing.
        const struct {
            const Picture* picture;
            int width, height;
            float scale;
            int style;
        } what{&picture, width, height, scale, 4 * static_cast<int>(paint.tone) + 2 * loose + paint.flip};
        const std::string_view name = KeyOf({}, what);
        if (const Spot* known = atlas->Find(name)) return *known;
        Painting painting = PaintPicture(picture, width, height, scale, fonts);
        if (paint.tone != Paint::Tone::Plain) MakeTone(painting.bitmap, paint.tone);
        if (paint.flip) Mirror(painting.bitmap);
        // Trimming comes last: it lowers left by what it cuts on that side, which would be the
        // wrong side if the bitmap were mirrored afterwards.
        if (loose) Trim(painting);
        return atlas->Add(name, painting, picture.tile || picture.cut, loose ? Rows::margin : 0);
    }

    const Spot& Painted(std::string_view line, float size, const Look& look, const Colour& colour, float scale) {
        const struct {
            const Look* look;
            // With 8-byte pointers, the unused float brings the struct to 8 + 6 * 4 = 32 bytes;
            // five floats would leave 4 bytes of padding in the key.
            float size, scale, red, green, blue, unused;
        } what{&look, size, scale, colour.r, colour.g, colour.b, 0};
        const std::string_view name = KeyOf(line, what);
        if (const Spot* known = atlas->Find(name)) return *known;
        return atlas->Add(name, PaintText(line, size, look, colour, scale, fonts), false);
    }

    // Lays the part of a painting from `from` to `to`, in its pixels, between `low` and `high`.
    void Lay(const View& view, const Spot& spot, Vec2 from, Vec2 to, Vec2 low, Vec2 high, const Rect& rect,
             const Paint& paint) {
        if (high.x <= low.x || high.y <= low.y) return;
        const Vec2 corner(spot.x, spot.y), side = spot.textureSize;
        batch.Use(spot.texture);
        Lay(view, {(corner + from) / side, (corner + to) / side, low, high}, rect, paint);
    }

    // `rect` is the whole picture's: fills go by it.
    void Lay(const View& view, const Piece& piece, const Rect& rect, const Paint& paint) {
        // Clockwise from the lower left, an order that Straighten relies on. Texture rows run
        // downwards, so the lower corners take textureHigh.y.
        Polygon polygon;
        polygon.Add({{piece.low.x, piece.low.y, 0, 1}, {piece.textureLow.x, piece.textureHigh.y}});
        polygon.Add({{piece.low.x, piece.high.y, 0, 1}, {piece.textureLow.x, piece.textureLow.y}});
        polygon.Add({{piece.high.x, piece.high.y, 0, 1}, {piece.textureHigh.x, piece.textureLow.y}});
        polygon.Add({{piece.high.x, piece.low.y, 0, 1}, {piece.textureHigh.x, piece.textureHigh.y}});
        if (paint.fill >= 1) return Show(view, polygon, paint);

        const float left = rect.x, right = rect.x + rect.width, bottom = rect.y, top = rect.y + rect.height;
        const float width = rect.width * paint.fill, height = rect.height * paint.fill;
        // A side (a, b, 0, d) keeps the points where ax + by + d is not negative. With x = 10,
        // width 100 and fill 0.25, Right keeps x up to 35 and Left keeps x from 85.
        const auto cut = [&](Vec4 side) { Show(view, polygon.Cut(side), paint); };
        switch (paint.fillWay) {
            case Paint::FillWay::Right:
                return cut({-1, 0, 0, left + width});
            case Paint::FillWay::Left:
                return cut({1, 0, 0, width - right});
            case Paint::FillWay::Up:
                return cut({0, -1, 0, bottom + height});
            case Paint::FillWay::Down:
                return cut({0, 1, 0, height - top});
            case Paint::FillWay::Round:
                break;
        }
        // The hand of the clock cuts the half that it passes through; the right half is whole from then on.
        const Vec2 centre((left + right) / 2, (bottom + top) / 2);
        const float angle = paint.fill * glm::two_pi<float>();
        // The hand starts at the top and turns clockwise. At a fill of 0.25 it points right and
        // behindHand up, which leaves the upper right quarter; at 0.75 behindHand points down and
        // adds the lower left quarter to the right half.
        const Vec2 behindHand(-std::cos(angle), std::sin(angle));
        const Vec4 passed(behindHand, 0, -glm::dot(behindHand, centre));
        const Polygon rightHalf = polygon.Cut({1, 0, 0, -centre.x});
        if (paint.fill < 0.5f) return Show(view, rightHalf.Cut(passed), paint);
        Show(view, rightHalf, paint);
        Show(view, polygon.Cut({-1, 0, 0, centre.x}).Cut(passed), paint);
    }

    void Show(const View& view, Polygon polygon, const Paint& paint) {
        bool before = true;  // the camera
        for (int i = 0; i < polygon.count; ++i) {
            Vec4& at = polygon.corners[i].at;
            at = view.place * at;
            at.z = 0;
            before = before && at.w > 1e-3f;
            // In a flat view all corners share one w, so either all are divided or none.
            if (view.flat && before) at /= at.w;  // software OpenGL has a quick way for all that needs no perspective
        }
        if (before && !view.flat && polygon.count == 4) Straighten(polygon);
        if (view.looseIn.x > 0 && paint.fill >= 1 && region.soft == Vec2(0) && !polygon.IsUpright() &&
            Rows::Suit(view.place))
            return Rows{target, view.looseIn, glm::max(region.low, Vec2(0)), glm::min(region.high, target)}.Draw(
                polygon, paint, batch);
        if (before && LiesWhole(polygon)) return batch.Add(polygon, paint);

        // Nine fields: the middle, and the edges in which the picture fades. What lies outside of the target is cut off
        // here too: a single corner there sends the whole call down software OpenGL's slow way.
        std::array<Vec2, 4> lines{region.low, region.low + region.soft, region.high - region.soft, region.high};
        // On a target 1000 wide, low 100, high 900 and soft 50 put the lines at pixels 100, 150,
        // 850 and 900, which become -0.8, -0.7, 0.7 and 0.8. Without softness the outer fields are
        // empty and skipped.
        for (Vec2& line : lines) line = glm::clamp(line, Vec2(0), target) / target * 2.0f - 1.0f;
        for (int column = 0; column < 3; ++column) {
            if (lines[column + 1].x <= lines[column].x) continue;
            // The planes are scaled by w, so cutting works before the division. Between two of
            // them w cannot be negative, which also removes what lies behind the camera.
            const Polygon strip = polygon.Cut({1, 0, 0, -lines[column].x}).Cut({-1, 0, 0, lines[column + 1].x});
            for (int row = 0; row < 3 && strip.count > 0; ++row) {
                if (lines[row + 1].y <= lines[row].y) continue;
                Polygon field = strip.Cut({0, 1, 0, -lines[row].y}).Cut({0, -1, 0, lines[row + 1].y});
                // A fade is stored at the corners and mixed in between, so each field needs an
                // even slope of its own.
                for (int i = 0; i < field.count; ++i) Fade(field.corners[i]);
                batch.Add(field, paint);
            }
        }
    }

    // Software OpenGL draws upright rectangles several times faster than anything else, and what faces the camera is
    // one to less than a pixel.
    void Straighten(Polygon& polygon) const {
        std::array<Vec2, 4> at;
        for (int i = 0; i < 4; ++i) at[i] = PixelOf(polygon.corners[i].at);
        const auto near = [](float a, float b) { return std::abs(a - b) < 1.5f; };
        // Each edge may lean by less than 1.5 pixels; otherwise the polygon stays as it is, with
        // its perspective.
        if (!near(at[0].x, at[1].x) || !near(at[2].x, at[3].x) || !near(at[0].y, at[3].y) || !near(at[1].y, at[2].y))
            return;
        // The mean of two pixels, doubled, over the target, minus 1: 99.6 and 100.4 on 1000 give
        // 200 / 1000 - 1 = -0.8.
        const Vec2 low = Vec2(at[0].x + at[1].x, at[0].y + at[3].y) / target - 1.0f;
        const Vec2 high = Vec2(at[2].x + at[3].x, at[1].y + at[2].y) / target - 1.0f;
        polygon.corners[0].at = {low.x, low.y, 0, 1};
        polygon.corners[1].at = {low.x, high.y, 0, 1};
        polygon.corners[2].at = {high.x, high.y, 0, 1};
        polygon.corners[3].at = {high.x, low.y, 0, 1};
    }

    // Tests against the part without fading, so a polygon that passes needs neither cutting nor a
    // fade at its corners.
    bool LiesWhole(const Polygon& polygon) const {
        const Vec2 low = glm::max(region.low + region.soft, Vec2(0)),
                   high = glm::min(region.high - region.soft, target);
        for (int i = 0; i < polygon.count; ++i) {
            const Vec2 at = PixelOf(polygon.corners[i].at);
            if (at.x < low.x || at.y < low.y || at.x > high.x || at.y > high.y) return false;
        }
        return true;
    }

    void Fade(Corner& corner) const {
        const Vec2 at = PixelOf(corner.at), inside = glm::min(at - region.low, region.high - at);
        for (const int axis : {0, 1}) {
            // The axes multiply: half way into both soft edges leaves 0.25.
            if (region.soft[axis] > 0) corner.fade *= std::clamp(inside[axis] / region.soft[axis], 0.0f, 1.0f);
            corner.at[axis] = std::clamp(corner.at[axis], -corner.at.w, corner.at.w);
        }
    }

    void DrawWhole(View view, const Picture& picture, const Rect& rect, const Paint& paint);
    void DrawStretched(const View& view, const Picture& picture, const Rect& rect, const Paint& paint);
    void DrawTiles(const View& view, const Picture& picture, const Rect& rect, const Paint& paint);
};

namespace {

int Pixels(float units, float scale) { return std::max(1, static_cast<int>(std::round(units * scale))); }

}  // namespace

void Canvas::Renderer::DrawWhole(View view, const Picture& picture, const Rect& rect, const Paint& paint) {
    const int width = Pixels(rect.width, view.scale), height = Pixels(rect.height, view.scale);
    // A picture that may not stretch is painted at the largest scale that fits both ways: 100 by
    // 50 in a rectangle of 200 by 200 gets 2 times the view's scale, not 4.
    const float scale =
        picture.stretch ? view.scale : view.scale * std::min(rect.width / picture.size.x, rect.height / picture.size.y);
    const Spot& spot = Painted(picture, width, height, scale, paint, view.inWorld());
    if (view.inWorld()) view.looseIn = spot.textureSize;
    // Exact views keep one painted pixel to one of the target, even if the size was rounded;
    // others stretch the rounded painting to the true size.
    const Vec2 pixel = view.exact ? Vec2(1 / view.scale) : Vec2(rect.width / width, rect.height / height);
    const Vec2 size(spot.width, spot.height);
    // The painting may reach beyond the rectangle. With spot.height 120, spot.top 8 and height
    // 100, 12 of its pixels lie below the rectangle.
    const Vec2 low = Snapped(view, {rect.x, rect.y}) - Vec2(spot.left, spot.height - spot.top - height) * pixel;
    Lay(view, spot, Vec2(0), size, low, low + size * pixel, rect, paint);
}

// Only the two ends and a little between them are painted, when that saves much.
void Canvas::Renderer::DrawStretched(const View& view, const Picture& picture, const Rect& rect, const Paint& paint) {
    const int width = Pixels(rect.width, view.scale), height = Pixels(rect.height, view.scale);
    int leftEnd = static_cast<int>(std::ceil(picture.stretchLeft * view.scale));
    int rightEnd = static_cast<int>(std::ceil(picture.stretchRight * view.scale));
    if (paint.flip) std::swap(leftEnd, rightEnd);
    constexpr int between = 8, worthwhile = 300;
    const int painted = leftEnd + between + rightEnd;
    // Ends of 20 and 30 pixels make a painting of 58, used from a width of 358 on.
    if (width < painted + worthwhile) return DrawWhole(view, picture, rect, paint);

    const Spot& spot = Painted(picture, painted, height, view.scale, paint);
    const Vec2 pixel = view.exact ? Vec2(1 / view.scale) : Vec2(rect.width / width, rect.height / height);
    const Vec2 low = Snapped(view, {rect.x, rect.y}) - Vec2(spot.left, spot.height - spot.top - height) * pixel;
    // Where the stretched middle begins and ends: in the painting, and then where it is drawn.
    const float from = spot.left + leftEnd + between / 2 - 1, to = from + 2;
    // With spot.left 5, leftEnd 20, painted 58 and width 458, from is 28 and to is 30: these two
    // pixels are drawn from 28 to 430, and the right end follows in its own size.
    const float start = low.x + from * pixel.x, end = low.x + (to + width - painted) * pixel.x;
    const float right = end + (spot.width - to) * pixel.x, top = low.y + spot.height * pixel.y;
    const float bottom = static_cast<float>(spot.height);
    Lay(view, spot, {0, 0}, {from, bottom}, low, {start, top}, rect, paint);
    Lay(view, spot, {from, 0}, {to, bottom}, {start, low.y}, {end, top}, rect, paint);
    Lay(view, spot, {to, 0}, {spot.width, bottom}, {end, low.y}, {right, top}, rect, paint);
}

void Canvas::Renderer::DrawTiles(const View& view, const Picture& picture, const Rect& rect, const Paint& paint) {
    const int width = Pixels(picture.size.x, view.scale), height = Pixels(picture.size.y, view.scale);
    const Spot& spot = Painted(picture, width, height, view.scale, paint);
    const Vec2 tile = view.exact ? Vec2(width, height) / view.scale : picture.size;
    const Vec2 start = Snapped(view, {rect.x, rect.y});
    for (float y = 0; y < rect.height; y += tile.y)
        for (float x = 0; x < rect.width; x += tile.x) {
            // The last tile of a row or column is cut: a width of 250 and tiles of 100 show 100,
            // 100 and 50.
            const Vec2 low = start + Vec2(x, y), shown = glm::min(tile, Vec2(rect.width - x, rect.height - y));
            const Vec2 part = shown / tile * Vec2(width, height);
            // Keeps the tile's lower left part; the painting's rows count from the top, hence
            // height - part.y.
            Lay(view, spot, {0, height - part.y}, {part.x, height}, low, low + shown, rect, paint);
        }
}

Canvas::Canvas(const Window& window, const SpriteSheet& sheet, Fonts& fonts, float layoutHeight)
    : _renderer(new Renderer{window, sheet, fonts, layoutHeight}) {}

Canvas::~Canvas() = default;

void Canvas::Begin(const Colour& background) {
    const Window& window = _renderer->window;
    _renderer->Begin(0, window.left(), window.bottom(), window.width(), window.height(), &background);
}

void Canvas::Begin(DrawnPicture& target, const Colour& background) {
    target.opaque = background.a == 1;
    _renderer->Begin(target._frame, 0, 0, target.width(), target.height(), &background);
}

void Canvas::BeginOver() {
    const Window& window = _renderer->window;
    _renderer->Begin(0, window.left(), window.bottom(), window.width(), window.height(), nullptr);
}

void Canvas::End() { _renderer->batch.Flush(); }

int Canvas::drawCalls() const { return _renderer->batch.calls(); }

void Canvas::Draw(const Picture& picture, const Rect& rect, const Matrix& place, const Paint& paint) {
    if (rect.width <= 0 || rect.height <= 0 || paint.tint.a <= 0 || paint.fill <= 0) return;
    Renderer& to = *_renderer;
    View view = to.ViewOf(place, rect);
    if (!to.MayShow(view, rect)) return;
    const Vec2 painted = picture.tile ? picture.size : Vec2(rect.width, rect.height);
    view.scale = std::min(to.longestPainting() / std::max(painted.x, painted.y), view.scale);
    // A soft picture is painted no larger than its own size and then magnified: one of 64 units
    // drawn 640 wide gets a tenth of the rest scale.
    if (const float own = to.restScale * picture.size.x / rect.width; picture.soft && own < view.scale) {
        view.scale = own;
        view.exact = false;
    }
    if (picture.tile) return to.DrawTiles(view, picture, rect, paint);
    picture.stretch ? to.DrawStretched(view, picture, rect, paint) : to.DrawWhole(view, picture, rect, paint);
}

void Canvas::Draw(const DrawnPicture& picture, const Rect& rect, const Matrix& place, const Paint& paint) {
    Renderer& to = *_renderer;
    to.batch.Use(picture._texture);
    const Vec2 low(rect.x, rect.y), high(rect.x + rect.width, rect.y + rect.height);
    const float left = paint.flip ? 1 : 0;
    View view = to.ViewOf(place, rect);
    if (view.inWorld()) view.looseIn = {picture.width(), picture.height()};
    to.Lay(view, {{left, 0}, {1 - left, 1}, low, high}, rect, paint);
}

// All four corners take the same texture point in the middle of a white box, so only the tint
// shows and no edge of the box does. The picture is static because its address is part of the
// atlas key.
void Canvas::Fill(const Colour& colour, const Rect& rect, const Matrix& place) {
    static const Picture white{
        .name = "white", .size = Vec2(8), .layers = {{.shape = FindShape("box"), .look = {.fill = {{}}}}}};
    Renderer& to = *_renderer;
    const Spot& spot = to.Painted(white, 8, 8, 1, {});
    const Vec2 middle = Vec2(spot.left, spot.top) + 4.0f, low(rect.x, rect.y);
    to.Lay(to.ViewOf(place, rect), spot, middle, middle, low, low + Vec2(rect.width, rect.height), rect,
           {.tint = colour});
}

// The colour is painted into the letters and belongs to the atlas key; the tint is applied when
// drawing, so it can change each frame without a new painting.
void Canvas::Write(std::string_view line, float size, const Look& look, Vec2 start, const Matrix& place,
                   const Colour& colour, const Colour& tint) {
    if (line.empty() || size <= 0 || tint.a <= 0) return;
    Renderer& to = *_renderer;
    View view = to.ViewOf(place, {start.x, start.y, size, size});
    constexpr float around = 8, letter = 2;  // times the size
    // Leaves room for at least ten sizes, so that longest, further down, does not fall below two.
    if (const float most = to.longestPainting() / ((around + letter) * size); most < view.scale) {
        view.scale = most;
        view.exact = false;
    }
    const float longest = to.longestPainting() / view.scale - around * size;  // in one piece
    // A cheap guess of 1.2 sizes a byte comes first; only lines that it finds too long are
    // measured.
    if (line.size() * size * 1.2f > longest && to.fonts.Width(line, size) > longest) {
        std::size_t half = 0;
        while (half < line.size() / 2) ZQ::NextCharacter(line, half);
        // A single character cannot be halved: going on would write the same line again without
        // end.
        if (half >= line.size()) return;
        Write(line.substr(0, half), size, look, start, place, colour, tint);
        return Write(line.substr(half), size, look, start + Vec2(to.fonts.Width(line.substr(0, half), size), 0), place,
                     colour, tint);
    }
    if (!to.MayShow(view, {start.x, start.y - size, line.size() * size * 1.2f, 2 * size})) return;
    const Spot& spot = to.Painted(line, size, look, colour, view.scale);
    const Vec2 low = to.Snapped(view, start) - Vec2(spot.left, spot.height - spot.top) / view.scale;
    const Vec2 extent = Vec2(spot.width, spot.height) / view.scale;
    to.Lay(view, spot, Vec2(0), {spot.width, spot.height}, low, low + extent, {low.x, low.y, extent.x, extent.y},
           {.tint = tint});
}

// Each pair of points becomes one rectangle that shows the whole picture and faces the viewer. It
// goes straight to the batch, so neither the clip region nor the paint's fill applies to lines.
void Canvas::DrawLine(const Picture& picture, const std::vector<Vec3>& points, float width, const Matrix& place,
                      const Paint& paint) {
    Renderer& to = *_renderer;
    const Spot& spot = to.Painted(picture, Pixels(picture.size.x, to.restScale), Pixels(picture.size.y, to.restScale),
                                  to.restScale, paint);
    to.batch.Use(spot.texture);
    const Vec2 side = spot.textureSize;
    // The margins at both ends are left out, so that the pieces join without gaps.
    const Vec2 from = Vec2(spot.x + spot.left, spot.y) / side;
    const Vec2 size = Vec2(spot.width - 2 * spot.left, spot.height) / side;
    // A unit that lies across the line of sight, in halves of the target's height.
    const float unit = glm::length(Vec3(place[0].y, place[1].y, place[2].y));
    for (std::size_t i = 0; i + 1 < points.size(); ++i) {
        const Vec4 start = place * Vec4(points[i], 1), end = place * Vec4(points[i + 1], 1);
        if (start.w <= 1e-3f || end.w <= 1e-3f) continue;  // behind the camera
        const Vec2 along = to.PixelOf(end) - to.PixelOf(start);
        if (glm::length(along) < 1e-3f) continue;
        // Perpendicular in pixels, then turned into clip units, where a pixel counts differently
        // across and up.
        const Vec2 across = glm::normalize(Vec2(-along.y, along.x)) * Vec2(to.target.y / to.target.x, 1);
        // Added before the division by w, so the line narrows with distance: unit 2 and width 0.1
        // give 0.1, which at w = 10 is 0.01 of half the target's height.
        const Vec4 wide(across * unit * width / 2.0f, 0, 0);
        Polygon polygon;
        polygon.Add({start - wide, from + Vec2(0, size.y)});
        polygon.Add({start + wide, from});
        polygon.Add({end + wide, from + Vec2(size.x, 0)});
        polygon.Add({end - wide, from + size});
        for (int corner = 0; corner < 4; ++corner) polygon.corners[corner].at.z = 0;
        to.batch.Add(polygon, paint);
    }
}

// The region cuts polygons as they are added, so changing it needs no flush, and it replaces the
// last one rather than narrowing it. Only two opposite corners are measured, so place should not
// turn the rectangle. Softness is in units and at most half the size: 20 on a rectangle 200 wide,
// shown in 300 pixels, gives 30 pixels.
void Canvas::Clip(const Rect& rect, const Matrix& place, Vec2 softness) {
    Renderer& to = *_renderer;
    const Vec2 size(rect.width, rect.height);
    const Vec2 a = to.PixelOf(place, {rect.x, rect.y}), b = to.PixelOf(place, Vec2(rect.x, rect.y) + size);
    const Vec2 low = glm::min(a, b), high = glm::max(a, b);
    to.region = {low, high, glm::min(softness, size / 2.0f) * (high - low) / glm::max(size, Vec2(1e-3f))};
}

void Canvas::Unclip() { _renderer->region = {Vec2(0), _renderer->target, Vec2(0)}; }

}  // namespace engine
