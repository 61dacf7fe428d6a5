#pragma once
#include <memory>
#include <vector>

#include "engine/window/canvas.h"

namespace engine {

// What lies on the ground covers the whole screen and seldom changes: as long as the camera stands still it is drawn
// once, and after that as one upright picture. For software OpenGL that is half of a battlefield.
class GroundView {
public:
    GroundView(Canvas& canvas, const SpriteSheet& sheet) : _canvas(canvas), _sheet(sheet) {}

    void Add(const Picture& picture, const ZQ::Rect& rect, const Matrix& place, const Paint& paint);
    void Draw();  // all that was added, onto the screen

private:
    struct Piece {
        const Picture* picture;
        ZQ::Rect rect;
        Matrix place;
        Paint paint;
        bool operator==(const Piece&) const = default;
    };
    void Draw(std::size_t from, std::size_t to);

    Canvas& _canvas;
    const SpriteSheet& _sheet;
    std::vector<Piece> _pieces, _before;  // of this frame, and of the last
    std::unique_ptr<DrawnPicture> _drawn;
    std::size_t _count = 0;  // so many pieces, the first ones, are in it
    int _version = 0;        // of the sheet
};

}  // namespace engine
