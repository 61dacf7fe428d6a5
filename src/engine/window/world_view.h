#pragma once
#include <span>
#include <vector>

#include "engine/render.h"
#include "engine/window/ground_view.h"

namespace engine {

// Draws the 3D part of the scenes as a camera sees it: what lies on the ground first, then all else from far to near.
class WorldView {
public:
    WorldView(Canvas& canvas, const SpriteSheet& sheet) : _canvas(canvas), _sheet(sheet) {}
    void Draw(const Camera& camera);  // all but the layer UI, which has an order of its own
    void Draw(const Renderer& renderer, const Camera& camera, float alpha);  // one of that layer

private:
    // When a renderer's turn comes: by the first number that differs.
    struct Turn {
        int queue;
        bool stands;
        // What hovers over a figure must not cover the one before it: so its height counts only among things that stand
        // in one place.
        int nearness, height;
        long long number;
        const Renderer* renderer;
        auto operator<=>(const Turn&) const = default;
    };
    Turn TurnOf(const Renderer& renderer) const;

    void DrawSilhouettes(std::span<const Turn> turns);
    bool PrepareShadows();  // false: there are none
    void See(const Camera& camera);
    void Draw(const Renderer& renderer, float alpha);
    void DrawShapes(const Renderer& renderer, const Paint& paint);
    void Draw(const PictureRenderer& picture, const Paint& paint);
    void Draw(const SkinnedMeshRenderer& mesh, const Paint& paint);
    void Draw(const Particles& particles, const Paint& paint);
    void Draw(const TextRenderer& text, const Paint& paint);
    void Draw(const LineRenderer& line, const Paint& paint);
    void Draw(const std::string& sprite, Vec2 size, const Matrix& square, const Paint& paint);

    Canvas& _canvas;
    const SpriteSheet& _sheet;
    GroundView _ground{_canvas, _sheet};
    std::unique_ptr<DrawnPicture> _shadows;  // as they lie on the screen
    bool _onGround = false;
    const Camera* _camera = nullptr;
    Matrix _toEye{1}, _toScreen{1};
    // Kept, so that a frame needs no memory.
    std::vector<Turn> _turns;
    std::vector<Particles::Particle> _flying;
    std::vector<Paint> _washes;  // laid over each picture of a renderer: stone, flashes, fog
};

}  // namespace engine
