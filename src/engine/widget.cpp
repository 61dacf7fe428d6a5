/*
 * Places widgets, fits labels to their boxes and keeps the list of enabled roots. SetRect turns a
 * corner in the parent's space into a position of the pivot, and rect gives the box around that
 * pivot. A label's size and text corner rest on Label::layout, which works anew only when text,
 * box or font size has changed.
 */
#include "engine/widget.h"

#include <algorithm>
#include <cmath>

#include "engine/assets.h"
#include "engine/node.h"
#include "engine/render.h"

namespace engine {
namespace {
std::vector<UIRoot*>& Roots() {
    static std::vector<UIRoot*> roots;
    return roots;
}
}  // namespace

const std::vector<UIRoot*>& UIRoot::All() { return Roots(); }
void UIRoot::Enabled() { Roots().push_back(this); }
void UIRoot::Disabled() { std::erase(Roots(), this); }

void Widget::SetRect(const Rect& rect) {
    _width = static_cast<int>(std::lround(rect.width));
    _height = static_cast<int>(std::lround(rect.height));
    // Taken from the rounded size, so that the corner stays where rect has it: with pivot 0.5, x
    // 10 and width 100 the node goes to 60.
    const Vec2 origin = Vec2(rect.x, rect.y) + _pivot * Vec2(_width, _height);
    node()->localPosition(Vec3(origin, node()->localPosition().z));
}

Rect Widget::rect() const {
    const Vec2 size(width(), height());
    const Vec2 corner = -_pivot * size;
    return {corner.x, corner.y, size.x, size.y};
}

void Label::Loaded() { _text = ResolvedText(_text); }

int Label::width() const { return _width ? _width : static_cast<int>(std::ceil(layout().width)); }
int Label::height() const { return _height ? _height : static_cast<int>(std::ceil(layout().height)); }

const TextLayout& Label::layout() const {
    if (std::tie(_text, _width, _height, _fontSize) == _measured) return _layout;
    _measured = {_text, _width, _height, _fontSize};

    constexpr int smallest = 10, smallestForWholeWords = 16;  // what a player types may be a word of any length
    TextShape shape{_fontSize, _lineSpacing, _align, static_cast<float>(_width), markup};
    _layout = LayOutText(_text, shape);
    const auto fits = [&] {
        // Two lines at most, font size 24 and spacing 4 allow a height of 52, or _height if that
        // is less.
        const int pitch = shape.fontSize + _lineSpacing, most = _maxLines ? _maxLines * pitch - _lineSpacing : _height;
        const bool mayBreakWords = !markup && shape.fontSize <= smallestForWholeWords;
        return (_layout.wholeWords || mayBreakWords) && _layout.height <= static_cast<float>(std::min(most, _height));
    };
    // Without both sizes there is no box to fit. At the smallest size the text stays, even if too
    // large.
    while (_width && _height && !fits() && shape.fontSize > smallest) {
        --shape.fontSize;
        _layout = LayOutText(_text, shape);
    }
    return _layout;
}

Vec2 Label::textCorner() const {
    const Rect box = rect();
    const TextLayout& text = layout();
    // Across, the alignment shares out the free room; upright the pivot does, 0 for the bottom and
    // 1 for the top.
    return {box.x + (box.width - text.width) * static_cast<float>(_align) / 2,
            box.y + (box.height - text.height) * _pivot.y};
}

void Sprite::fill(float value) { _fill = std::clamp(value, 0.0f, 1.0f); }

void TextureWidget::Loaded() {
    if (!_picture.empty()) _texture = Texture::Picture(_picture);
}

}  // namespace engine
