#pragma once
#include "engine/draw_list.h"

namespace engine {

class Camera;
class Canvas;
class SpriteSheet;
class WorldView;

// Draws all that stands below the UI roots as a camera sees it.
class WidgetView {
public:
    WidgetView(Canvas& canvas, const SpriteSheet& sheet, WorldView& world)
        : _canvas(canvas), _sheet(sheet), _world(world) {}
    void Draw(const Camera& camera);

private:
    void Draw(const Sprite& sprite, const DrawItem& item, const Matrix& place);
    void Draw(const TextureWidget& widget, const DrawItem& item, const Matrix& place);
    void Draw(const Label& label, const DrawItem& item, const Matrix& place);

    Canvas& _canvas;
    const SpriteSheet& _sheet;
    WorldView& _world;
    DrawList _list;  // kept, so that a frame needs no memory
};

}  // namespace engine
