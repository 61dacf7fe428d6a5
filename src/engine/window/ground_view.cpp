#include "engine/window/ground_view.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/engine.h"
#include "engine/window/sprite_sheet.h"

namespace engine {

void GroundView::Add(const Picture& picture, const ZQ::Rect& rect, const Matrix& place, const Paint& paint) {
    _pieces.push_back({&picture, rect, place, paint});
}

void GroundView::Draw() {
    if (_pieces.empty()) return;
    const int width = Engine::screenWidth(), height = Engine::screenHeight();
    if (_version != _sheet.version() || (_drawn && (_drawn->width() != width || _drawn->height() != height))) {
        _before.clear();
        _drawn.reset();
    }
    _version = _sheet.version();

    const auto same = static_cast<std::size_t>(std::ranges::mismatch(_pieces, _before).in1 - _pieces.begin());
    if (same < _count) _count = 0;
    if (_count == 0 && same > 0) {
        if (!_drawn) _drawn = std::make_unique<DrawnPicture>(width, height);
        _canvas.End();
        _canvas.Begin(*_drawn, {0, 0, 0, 0});
        Draw(0, same);
        _canvas.End();
        _canvas.BeginOver();
        _count = same;
    }
    if (_count > 0) _canvas.Draw(*_drawn, {-1, -1, 2, 2}, Matrix(1));
    Draw(_count, _pieces.size());
    _pieces.swap(_before);
    _pieces.clear();
}

void GroundView::Draw(std::size_t from, std::size_t to) {
    for (std::size_t i = from; i < to; ++i)
        _canvas.Draw(*_pieces[i].picture, _pieces[i].rect, _pieces[i].place, _pieces[i].paint);
}

}  // namespace engine
