#pragma once
#include <memory>
#include <vector>

#include "engine/window/canvas.h"

namespace engine {

// What lies on the ground covers the whole screen, layer upon layer, and seldom changes. For software OpenGL that is
// half of a battlefield, so it is kept in two ways. All that lies below the height 0 becomes one picture seen from
// above, the board, over which the camera may move. And as long as the camera stands still, the board and what rests on
// it are one upright picture of the screen's size.
class GroundView {
public:
    GroundView(Canvas& canvas, const SpriteSheet& sheet) : _canvas(canvas), _sheet(sheet) {}

    void Add(const Picture& picture, const ZQ::Rect& rect, const Matrix& toWorld, const Paint& paint);
    void Draw(const Matrix& toScreen, Vec3 forward);  // all that was added, as a camera sees it

private:
    struct Piece {
        const Picture* picture;
        ZQ::Rect rect;
        Matrix toWorld;
        Paint paint;
        bool operator==(const Piece&) const = default;
    };
    // A picture of the first pieces.
    struct Kept {
        std::unique_ptr<DrawnPicture> picture;
        std::size_t count = 0;
    };

    void ForgetOutdated();
    void KeepBoard(std::size_t count, Vec3 forward);
    void KeepScreen(std::size_t count);
    void DrawUpTo(std::size_t end);
    void DrawPieces(std::size_t from, std::size_t to, const Matrix& toTarget);

    Canvas& _canvas;
    const SpriteSheet& _sheet;
    std::vector<Piece> _pieces, _before;  // of this frame, and of the last
    Matrix _toScreen{0};
    Kept _board, _screen;
    ZQ::Rect _boardArea{0, 0, 0, 0};  // in x and z
    Vec2 _screenSize{0};
    int _version = 0;  // of the sheet
};

}  // namespace engine
