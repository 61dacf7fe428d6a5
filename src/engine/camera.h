#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "base/shapes.h"
#include "engine/component.h"
#include "engine/geometry.h"
#include "engine/node.h"

namespace engine {

class Texture;
struct Shader;

// Screen points are pixels from the lower left, viewport points 0 to 1; z is the distance before the camera. What clips
// lay over the camera's node counts: points are where the player sees them.
class Camera : public Component {
public:
    bool orthographic = false;
    float fieldOfView = 60;  // vertical, degrees
    float size = 5;          // half the height, orthographic
    float nearPlane = 0.3f, farPlane = 1000;
    int depth = 0;  // higher ones draw later
    ZQ::Colour background{0, 0, 0, 0};
    std::shared_ptr<Texture> target;  // none: the screen
    std::vector<Layer> sees;          // empty: all but UI, FogOfWar and Box
    // With one it draws only dark silhouettes of what stands, and its background counts as clear.
    std::shared_ptr<const Shader> replacementShader;
    LayerMask mask() const;
    float aspect() const;  // of the target, unless a value was set
    void aspect(float value) { _aspect = value; }

    Matrix view() const;
    Matrix projection() const;
    Vec3 WorldToScreen(Vec3 world) const;
    Vec3 ScreenToWorld(Vec3 screen) const;
    Vec3 WorldToViewport(Vec3 world) const;
    Vec3 ViewportToWorld(Vec3 viewport) const;
    Vec3 ScreenToViewport(Vec3 screen) const;
    Vec3 RayDirection(Vec2 screen) const;

    // Once, now, into its target. Step 11 of a frame does it for every running camera: first those with a target, then
    // in order of depth. Headless nothing is drawn, but both functions run.
    void Render();
    std::function<void()> beforeDrawing, afterDrawing;

    static Camera* Main();  // tagged "MainCamera"; may be none
    static Camera* UI();    // for the screen, and sees only the layer UI; may be none

protected:
    void Enabled() override;
    void Disabled() override;

private:
    float HalfHeight(float distance) const;  // of what it sees there
    float _aspect = 0;

    BOOST_DESCRIBE_CLASS(Camera, (), (orthographic, fieldOfView, size, nearPlane, farPlane, depth, background, sees),
                         (), ())
};

}  // namespace engine
