#pragma once
#include "engine/draw_list.h"

namespace engine {

class Camera;
class Canvas;
class SpriteSheet;

// Draws the widgets of all UI roots as a camera sees them.
class WidgetView {
public:
    WidgetView(Canvas& canvas, const SpriteSheet& sheet) : _canvas(canvas), _sheet(sheet) {}
    void Draw(const Camera& camera);

private:
    void Draw(const Sprite& sprite, const DrawItem& item, const Matrix& place);
    void Draw(const TextureWidget& widget, const DrawItem& item, const Matrix& place);
    void Draw(const Label& label, const DrawItem& item, const Matrix& place);

    Canvas& _canvas;
    const SpriteSheet& _sheet;
    DrawList _list;  // kept, so that a frame needs no memory
};

}  // namespace engine
