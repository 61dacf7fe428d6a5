#pragma once
// Draws pictures and lines of text, each over what was drawn before it. They are painted when they are first asked for,
// and all but the largest lie in one texture, so that a frame takes few draw calls.
//
//   canvas.Begin(background);
//   canvas.Draw(*sheet.Find("button_gold"), {-100, -36, 200, 72}, projection * node->drawnMatrix());
//   canvas.Write("Battle", 28, *sheet.FindLook("title"), {-40, 0}, projection * node->drawnMatrix());
//   canvas.End();
//   window.Show();
//
// Rectangles and points are in the space that `place` takes to clip space (projection × view × node), y up. It may be a
// flat one, as for widgets, or a perspective one, as for standees and the ground: whoever calls sorts by distance.

#include <memory>
#include <string_view>
#include <vector>

#include "base/shapes.h"
#include "engine/geometry.h"

namespace engine {

class Fonts;
class SpriteSheet;
class Window;
struct Bitmap;
struct Look;
struct Picture;

struct Paint {
    enum class Tone { Plain, Grey, White };  // White is the bare silhouette: tinted and laid over, it makes a flash
    enum class FillWay { Right, Left, Up, Down, Round };

    ZQ::Colour tint;  // multiplied
    Tone tone = Tone::Plain;
    bool flip = false;                 // left and right of the picture change places
    bool glow = false;                 // adds light where it otherwise covers
    float fill = 1;                    // so much of it is shown, from 0 to 1 …
    FillWay fillWay = FillWay::Right;  // … growing in this direction; Round is clockwise from the top
    bool operator==(const Paint&) const = default;
};

// A picture that is drawn while the program runs: what another camera sees, a copy of the screen.
class DrawnPicture {
public:
    DrawnPicture(int width, int height);
    ~DrawnPicture();
    DrawnPicture(const DrawnPicture&) = delete;
    int width() const { return _width; }
    int height() const { return _height; }
    bool opaque = false;  // for certain, from edge to edge

private:
    friend class Canvas;
    int _width, _height;
    unsigned _texture, _frame = 0;
};

class Canvas {
public:
    // `layoutHeight` units of a layout fill the screen's height: pictures drawn at that scale are sharp to the pixel.
    Canvas(const Window& window, const SpriteSheet& sheet, Fonts& fonts, float layoutHeight = 750);
    ~Canvas();
    Canvas(const Canvas&) = delete;

    void Begin(const ZQ::Colour& background);  // a frame on the screen
    void Begin(DrawnPicture& target, const ZQ::Colour& background);
    void BeginOver();  // on the screen, over what is there already
    void End();
    // In the middle of a frame on the screen: what `draw` draws takes the place of all that the picture held.
    template <class Action>
    void Aside(DrawnPicture& target, const Action& draw) {
        End();
        Begin(target, {0, 0, 0, 0});
        draw();
        End();
        BeginOver();
    }

    void Draw(const Picture& picture, const ZQ::Rect& rect, const Matrix& place, const Paint& paint = {});
    void Draw(const DrawnPicture& picture, const ZQ::Rect& rect, const Matrix& place, const Paint& paint = {});
    void Fill(const ZQ::Colour& colour, const ZQ::Rect& rect, const Matrix& place);
    // `start` is the left end of the line, half way up its capital letters. White shows the look's own colours, any
    // other takes their place. Take looks from the sheet: a painted text is found again by the address of its look.
    void Write(std::string_view line, float size, const Look& look, Vec2 start, const Matrix& place,
               const ZQ::Colour& colour = {}, const ZQ::Colour& tint = {});
    // A ribbon of the picture through the points, always seen from its broad side.
    void DrawLine(const Picture& picture, const std::vector<Vec3>& points, float width, const Matrix& place,
                  const Paint& paint = {});

    // What is drawn until Unclip, or the next Clip, shows only inside the rectangle and fades towards its edges over
    // `softness` units.
    void Clip(const ZQ::Rect& rect, const Matrix& place, Vec2 softness = Vec2(0));
    void Unclip();

    int drawCalls() const;  // since Begin

private:
    struct Renderer;
    std::unique_ptr<Renderer> _renderer;
};

}  // namespace engine
