/*
 * Gathers the pieces of the ground during a frame and draws them in the order they were added,
 * from kept pictures where it can. Draw compares the list with that of the last frame: leading
 * pieces that are equal may come from the board or the screen picture, the rest are drawn one by
 * one. A picture is kept only once its pieces have stayed equal for a frame, and both are dropped
 * when the sheet's version or the screen's size changes.
 */
#include "engine/window/ground_view.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <limits>
#include <span>
#include <utility>

#include "engine/engine.h"
#include "engine/window/rows.h"
#include "engine/window/sprite_sheet.h"

namespace engine {
namespace {

const Matrix groundToWorld{{1, 0, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 0}, {0, 0, 0, 1}};

// How many pixels a unit of x and one of z measure in the middle of the screen.
Vec2 PixelsPerUnit(const Matrix& groundToScreen, Vec2 screen) {
    // The third column is left out, as it is 0 for the ground, and the origin is the middle of the
    // screen. The inverse's last column is thus the ground point seen there, and its z is 1 / w at
    // that point.
    glm::mat3 toScreen;
    for (const int i : {0, 1, 2}) {
        const Vec4& column = groundToScreen[i == 2 ? 3 : i];
        toScreen[i] = {column.x * screen.x / 2, column.y * screen.y / 2, column.w};
    }
    const float nearness = std::abs(glm::inverse(toScreen)[2].z);
    return Vec2(glm::length(Vec2(toScreen[0])), glm::length(Vec2(toScreen[1]))) * nearness;
}

}  // namespace

void GroundView::Add(const Picture& picture, const ZQ::Rect& rect, const Matrix& toWorld, const Paint& paint) {
    _pieces.push_back({&picture, rect, toWorld, paint});
}

void GroundView::Draw(const Matrix& toScreen, Vec3 forward) {
    if (_pieces.empty()) return;
    ForgetOutdated();
    const auto changed = std::ranges::mismatch(_pieces, _before).in1;
    const auto same = static_cast<std::size_t>(changed - _pieces.begin());
    const bool moved = std::exchange(_toScreen, toScreen) != toScreen;
    // A kept picture holds only while its pieces are unchanged. The screen picture depends on the
    // camera too; just its count goes to 0, so that the picture itself can be used again.
    if (same < _board.count) _board = {};
    if (same < _screen.count || moved) _screen.count = 0;

    const auto above = std::ranges::find_if(_pieces, [](const Piece& piece) { return piece.toWorld[3].y >= 0; });
    // The board waits until all pieces before the first one at height 0 or above equal those of
    // the last frame.
    if (!_board.picture && above <= changed) KeepBoard(above - _pieces.begin(), forward);
    if (_screen.count == 0 && same > 0 && !moved) KeepScreen(same);

    if (_screen.count > 0) {
        _canvas.Draw(*_screen.picture, {-1, -1, 2, 2}, Matrix(1));
        DrawPieces(_screen.count, _pieces.size(), _toScreen);
    } else {
        DrawUpTo(_pieces.size());
    }
    _pieces.swap(_before);
    _pieces.clear();
}

void GroundView::ForgetOutdated() {
    const Vec2 size(Engine::screenWidth(), Engine::screenHeight());
    if (_version == _sheet.version() && size == _screenSize) return;
    _version = _sheet.version();
    _screenSize = size;
    _before.clear();
    _board = {};
    _screen = {};
}

void GroundView::KeepBoard(std::size_t count, Vec3 forward) {
    const Matrix groundToScreen = _toScreen * groundToWorld;
    const bool flat = groundToScreen[0].w == 0 && groundToScreen[1].w == 0;
    // A nearly level line of sight would shift pieces too far: with a forward of length 1 and
    // forward.y at -0.1, a depth of 1 moves a piece by almost 10.
    if (count < 2 || flat || forward.y > -0.1f || !Rows::Suit(groundToScreen)) return;

    // Each piece rises to the height 0 along the line of sight, and so stays where it is seen.
    const Matrix fromAbove{
        {1, 0, 0, 0}, {-forward.x / forward.y, -forward.z / forward.y, 0, 0}, {0, 1, 0, 0}, {0, 0, 0, 1}};
    Vec2 low(std::numeric_limits<float>::max()), high = -low;
    for (const Piece& piece : std::span(_pieces).first(count))
        for (const Vec2 corner : {Vec2(0, 0), Vec2(0, 1), Vec2(1, 0), Vec2(1, 1)}) {
            const Vec2 at(fromAbove * piece.toWorld * Vec4(corner * Vec2(piece.rect.width, piece.rect.height), 0, 1));
            low = glm::min(low, at);
            high = glm::max(high, at);
        }
    const Vec2 size = (high - low) * PixelsPerUnit(groundToScreen, _screenSize);
    constexpr float mostScreens = 6, longestSide = 16384;  // a wider land would take too much memory
    // The negated comparison also turns away NaN. On a screen of 1920 x 1080 the board must stay
    // below 12,441,600 pixels.
    if (!(size.x * size.y < mostScreens * _screenSize.x * _screenSize.y) || std::max(size.x, size.y) > longestSide)
        return;

    _board = {std::make_unique<DrawnPicture>(static_cast<int>(size.x), static_cast<int>(size.y)), count};
    _boardArea = {low.x, low.y, high.x - low.x, high.y - low.y};
    _screen.count = 0;
    _canvas.Aside(*_board.picture, [&] { DrawPieces(0, count, glm::ortho(low.x, high.x, low.y, high.y) * fromAbove); });
}

void GroundView::KeepScreen(std::size_t count) {
    if (!_screen.picture)
        _screen.picture = std::make_unique<DrawnPicture>(Engine::screenWidth(), Engine::screenHeight());
    _screen.count = count;
    _canvas.Aside(*_screen.picture, [&] { DrawUpTo(count); });
}

void GroundView::DrawUpTo(std::size_t end) {
    if (_board.picture) _canvas.Draw(*_board.picture, _boardArea, _toScreen * groundToWorld);
    // Needs end >= _board.count, else the unsigned length wraps. Draw drops a board longer than
    // the unchanged pieces before it keeps a screen.
    DrawPieces(_board.count, end, _toScreen);
}

void GroundView::DrawPieces(std::size_t from, std::size_t to, const Matrix& toTarget) {
    for (const Piece& piece : std::span(_pieces).subspan(from, to - from))
        _canvas.Draw(*piece.picture, piece.rect, toTarget * piece.toWorld, piece.paint);
}

}  // namespace engine
