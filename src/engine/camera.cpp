/*
 * Keeps the list of enabled cameras, derives view and projection from a camera's node and
 * settings, converts points between world, viewport and screen, and draws the cameras in turn.
 * Screen conversions go through viewport points, which rest on view() and HalfHeight() in both
 * directions. Enabled and Disabled maintain the list that Main(), UI() and RunCameras() read; of
 * several matches the one switched on first wins.
 */
#include "engine/camera.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/engine.h"
#include "engine/render.h"
#include "engine/steps.h"

namespace engine {
namespace {

std::vector<Camera*>& Running() {  // in the order in which they were switched on
    static std::vector<Camera*> cameras;
    return cameras;
}

template <class Condition>
Camera* First(Condition condition) {
    const auto found = std::ranges::find_if(Running(), condition);
    return found == Running().end() ? nullptr : *found;
}

Vec2 PixelsOf(const Camera& camera) {
    if (camera.target) return {camera.target->width, camera.target->height};
    return {Engine::screenWidth(), Engine::screenHeight()};
}

}  // namespace

void Camera::Enabled() { Running().push_back(this); }
void Camera::Disabled() { std::erase(Running(), this); }

Camera* Camera::Main() {
    return First([](const Camera* camera) { return camera->node()->tag() == "MainCamera"; });
}
Camera* Camera::UI() {
    // The mask must be exactly UI: a camera that sees UI and one more layer does not count.
    return First([](const Camera* camera) { return !camera->target && camera->mask() == MaskOf(Layer::UI); });
}

LayerMask Camera::mask() const {
    if (sees.empty()) return everyLayer & ~MaskOf(Layer::UI) & ~MaskOf(Layer::FogOfWar) & ~MaskOf(Layer::Box);
    LayerMask mask = 0;
    for (const Layer layer : sees) mask |= MaskOf(layer);
    return mask;
}

float Camera::aspect() const {
    if (_aspect > 0) return _aspect;
    const Vec2 pixels = PixelsOf(*this);
    return pixels.x / pixels.y;
}

// By directions, not by the inverse of the node's matrix: what stands under a scaled node sees no smaller world.
Matrix Camera::view() const {
    const Matrix& place = node()->drawnMatrix();
    const Vec3 eye(place[3]);
    return glm::lookAtLH(eye, eye + Vec3(place[2]), Vec3(place[1]));
}

Matrix Camera::projection() const {
    const float wide = size * aspect();
    return orthographic ? glm::orthoLH_NO(-wide, wide, -size, size, nearPlane, farPlane)
                        : glm::perspectiveLH_NO(glm::radians(fieldOfView), aspect(), nearPlane, farPlane);
}

float Camera::HalfHeight(float distance) const {
    return orthographic ? size : std::tan(glm::radians(fieldOfView) / 2) * distance;
}

Vec3 Camera::WorldToViewport(Vec3 world) const {
    const Vec3 seen(view() * Vec4(world, 1));
    float half = HalfHeight(seen.z);
    if (half == 0) half = 1e-6f;  // beside the camera: far off the screen
    // Orthographic with size 5 and aspect 2, a point 5 to the right gives 0.5 + 5 / 5 / 2 / 2 =
    // 0.75. Behind a perspective camera half is negative, which mirrors x and y, so callers must
    // look at the sign of z.
    return {0.5f + seen.x / half / aspect() / 2, 0.5f + seen.y / half / 2, seen.z};
}
Vec3 Camera::ViewportToWorld(Vec3 viewport) const {
    const float height = 2 * HalfHeight(viewport.z);
    const Vec4 seen((viewport.x - 0.5f) * height * aspect(), (viewport.y - 0.5f) * height, viewport.z, 1);
    return Vec3(glm::inverse(view()) * seen);
}

Vec3 Camera::ScreenToViewport(Vec3 screen) const { return screen / Vec3(PixelsOf(*this), 1); }
Vec3 Camera::WorldToScreen(Vec3 world) const { return WorldToViewport(world) * Vec3(PixelsOf(*this), 1); }
Vec3 Camera::ScreenToWorld(Vec3 screen) const { return ViewportToWorld(ScreenToViewport(screen)); }

Vec3 Camera::RayDirection(Vec2 screen) const {
    // At distance 0 a perspective camera's point is the eye itself, and an orthographic one's lies
    // straight behind the point at distance 1, so the difference serves both.
    return glm::normalize(ScreenToWorld({screen, 1}) - ScreenToWorld({screen, 0}));
}

void Camera::Render() {
    if (beforeDrawing) beforeDrawing();
    if (BackEnd* backEnd = Engine::backEnd()) backEnd->Render(*this);
    if (afterDrawing) afterDrawing();
}

void RunCameras() {
    struct Turn {
        bool toScreen;
        int depth;
        std::size_t place;
        Ref<Camera> camera;
        // false sorts before true, so cameras with a target come first. place settles equal depths
        // by the order of switching on, which the sort alone would not keep.
        auto Key() const { return std::tuple(toScreen, depth, place); }
    };
    static std::vector<Turn> turns;
    // Works on a copy, since the functions around a drawing may switch cameras and so change
    // Running(). Each camera is asked again at its turn whether it still runs.
    for (Camera* camera : Running()) turns.push_back({!camera->target, camera->depth, turns.size(), camera});
    std::ranges::sort(turns, {}, &Turn::Key);
    for (const Turn& turn : turns)
        if (turn.camera && turn.camera->running()) turn.camera->Render();
    turns.clear();
}

}  // namespace engine
