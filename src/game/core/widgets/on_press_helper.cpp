/*
 * Turns a world point into a screen point, shifts it by a share of the screen's size and turns it
 * back. The first method measures with a switched-off camera of its own, the second with the main
 * camera or else the UI camera. Each uses the same camera for both conversions, so the shift is
 * the only change.
 */
#include "game/core/widgets/on_press_helper.h"

#include "engine/camera.h"
#include "engine/engine.h"

namespace ZQ {
namespace {

using engine::Camera;
using engine::Vec3;

// All widgets lie before this one, whatever the scene's own cameras see. It draws nothing.
const Camera& CalculateCamera() {
    static engine::Ref<Camera> _calculateCamera;
    // The Ref goes empty when its camera is destroyed, so this also makes a new one later on, not
    // just at the first call.
    if (!_calculateCamera) {
        _calculateCamera = engine::Node::Create("Calculate Camera")->Add<Camera>();
        _calculateCamera->enabled(false);
        _calculateCamera->node()->position({0, 1, -10});
    }
    return *_calculateCamera;
}

}  // namespace

Vec3 OnPressHelper::GetShowHelperInfoOffset(Vec3 position) {
    const auto width = static_cast<float>(engine::Engine::screenWidth());
    const auto height = static_cast<float>(engine::Engine::screenHeight());
    const Camera& camera = CalculateCamera();
    Vec3 screen = camera.WorldToScreen(position);
    // On a screen 1000 wide, x = 600 is past 510 and moves to 565, while x = 300 moves to 335.
    screen.x += width * (screen.x > 0.51f * width ? -0.035f : 0.035f);
    screen.y += height * (screen.y > 0.4f * height ? -0.02f : 0.02f);
    return camera.ScreenToWorld(screen);
}

Vec3 OnPressHelper::GetShowSigninHelperInfoOffset(Vec3 position) {
    const Camera* main = Camera::Main();  // the main screen has none
    const Camera& camera = main ? *main : *Camera::UI();
    const auto width = static_cast<float>(engine::Engine::screenWidth());
    Vec3 screen = camera.WorldToScreen(position);
    screen.x += width * (screen.x > 0.54f * width ? -0.066f : 0.015f);
    return camera.ScreenToWorld(screen);
}

}  // namespace ZQ
