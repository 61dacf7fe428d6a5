#pragma once
#include <functional>
#include <memory>

#include "core/base/shapes.h"
#include "engine/component.h"
#include "engine/geometry.h"
#include "engine/node.h"

namespace engine {

class Texture;

// Screen points are pixels from the lower left, viewport points 0 to 1; z is the distance before the camera.
class Camera : public Component {
public:
    bool orthographic = false;
    float fieldOfView = 60;  // vertical, degrees
    float size = 5;          // half the height, orthographic
    float nearPlane = 0.3f, farPlane = 1000;
    int depth = 0;  // higher ones draw later
    ZQ::Colour background{0, 0, 0, 0};
    std::shared_ptr<Texture> target;  // none: the screen
    LayerMask mask() const { return _mask; }
    void mask(LayerMask value) { _mask = value; }
    float aspect() const;

    Matrix view() const;
    Matrix projection() const;
    Vec3 WorldToScreen(Vec3 world) const;
    Vec3 ScreenToWorld(Vec3 screen) const;
    Vec3 WorldToViewport(Vec3 world) const;
    Vec3 ViewportToWorld(Vec3 viewport) const;
    Vec3 ScreenToViewport(Vec3 screen) const;
    Vec3 RayDirection(Vec2 screen) const;
    void Render();  // once, now, into its target

    static Camera* Main();  // enabled, tagged "MainCamera"; may be none
    static Camera* UI();    // the one for all widgets; may be none
    std::function<void()> beforeDrawing, afterDrawing;

protected:
    void Enabled() override;
    void Disabled() override;

    LayerMask _mask = everyLayer;

    BOOST_DESCRIBE_CLASS(Camera, (), (orthographic, fieldOfView, size, nearPlane, farPlane, depth, background), (_mask),
                         ())
};

}  // namespace engine
