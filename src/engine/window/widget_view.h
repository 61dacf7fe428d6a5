#pragma once
#include "engine/draw_list.h"

namespace engine {

class Camera;
class Canvas;
class SpriteSheet;
class Texture;
class WorldView;

// Draws all that stands below the UI roots as a camera sees it.
class WidgetView {
public:
    WidgetView(Canvas& canvas, const SpriteSheet& sheet, WorldView& world)
        : _canvas(canvas), _sheet(sheet), _world(world) {}
    void Draw(const Camera& camera);
    // In the last frame it lay wholly behind what fills the screen: nobody misses what a camera would draw into it.
    bool WasCovered(const Texture& texture) const;

private:
    std::size_t FirstThatShows(const Camera& camera, const Matrix& view) const;
    bool IsOpaque(const DrawItem& item) const;
    void NoteCoveredTextures(std::size_t firstThatShows);
    void Draw(const Sprite& sprite, const DrawItem& item, const Matrix& place);
    void Draw(const TextureWidget& widget, const DrawItem& item, const Matrix& place);
    void Draw(const Label& label, const DrawItem& item, const Matrix& place);

    Canvas& _canvas;
    const SpriteSheet& _sheet;
    WorldView& _world;
    DrawList _list;  // kept, so that a frame needs no memory
    std::vector<const Texture*> _covered;
    long long _coveredInFrame = 0;
};

}  // namespace engine
