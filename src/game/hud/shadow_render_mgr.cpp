/*
 * Draws the figures from the direction of the light into a texture, and gives shaders that texture
 * with the matrix to look it up. Started makes the camera only if the setting is on and the scene
 * has a LevelLightInfo. From then on LateFrame moves the camera to what the player looks at and
 * publishes the values anew each frame. Enabling and disabling switch the shader keywords.
 */
#include "game/hud/shadow_render_mgr.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/engine.h"
#include "engine/input.h"
#include "game/core/settings/setting_controller.h"
#include "game/hud/camera_mgr.h"

namespace ZQ {

bool ShadowRenderMgr::ShouldWork() {
    return SettingController::instance && SettingController::instance->settingModel().realShdowOn();
}

// The two keywords are always set as opposites, so exactly one of them is on.
void ShadowRenderMgr::SwitchKeywords(bool on) {
    engine::Keyword("SHADOW_ON", on);
    engine::Keyword("SHADOW_OFF", !on);
}

void ShadowRenderMgr::Started() {
    // Turning itself off here also leads to Disabled, which sets the keywords back to no shadows.
    if (!ShouldWork() || !LevelLightInfo::instance) return enabled(false);
    _dLightTransform = LevelLightInfo::instance->light;
    CreateCamera();
}

// The engine draws it once a frame, as every camera with a target.
void ShadowRenderMgr::CreateCamera() {
    constexpr int resolution = 1024;
    rtDepth = engine::Texture::Drawn(resolution, resolution, 0);
    _shadowCamera = node()->Add<engine::Camera>();
    engine::Camera& camera = *_shadowCamera;
    camera.orthographic = true;
    // Only figures are drawn, so the ground and buildings on other layers throw no shadow here.
    camera.sees = {engine::Layer::Character};
    camera.nearPlane = 0.1f;
    camera.farPlane = 50;
    camera.depth = -2;
    camera.background = {1, 1, 1, 1};
    camera.target = rtDepth;
    camera.replacementShader = _shadowShader;
    // Comes after _shadowCamera is set, since SetShadowLOD does nothing without a camera.
    SetShadowLOD(LevelLightInfo::instance->shadowLod);
}

void ShadowRenderMgr::SetShadowLOD(ShadowLOD level) {
    if (_shadowCamera && level == ShadowLOD::Default) _shadowCamera->size = 25;
}

void ShadowRenderMgr::LateFrame() {
    if (!_shadowCamera) return;
    // Shape and place are set first, because the matrix below is made from the projection and view
    // that result.
    _shadowCamera->aspect(aspect);
    FollowView();
    // From clip space to that of the texture.
    const engine::Vec3 half(0.5f);
    // Halves, then shifts by a half: -1 becomes 0, 0 becomes 0.5 and 1 becomes 1, which is the
    // range of texture coordinates.
    const engine::Matrix correction = glm::scale(glm::translate(engine::Matrix(1), half), half);
    engine::SetGlobal("_DirLight_VP", correction * _shadowCamera->projection() * _shadowCamera->view());
    engine::SetGlobal("_DepthTexture", rtDepth);
    engine::SetGlobal("_ShadowBorder", std::shared_ptr<engine::Texture>());
    engine::SetGlobal("_shadowStrength", _shadowStrength);
}

void ShadowRenderMgr::FollowView() {
    const engine::Camera* view = CameraMgr::instance ? CameraMgr::instance->mainCamera.get() : nullptr;
    const engine::Vec2 middle(engine::Engine::screenWidth() / 2, engine::Engine::screenHeight() / 2);
    // When the ray misses the ground, the last point stays in use and the shadows do not jump.
    if (const engine::Hit hit = engine::Raycast(view, middle, MaskOf(engine::Layer::Ground))) _targetPos = hit.point;
    node()->rotation(_dLightTransform->rotation());
    // The camera stands 30 units back against the light. With no bias the target lies 30 units
    // ahead, well inside the range of 0.1 to 50 that the camera draws.
    node()->position(_targetPos - 30.0f * _dLightTransform->forward() + bias);
}

void ShadowRenderMgr::Destroyed() {
    // Taken back only if this component made a texture, so that shaders do not go on reading it
    // after the scene.
    if (rtDepth) engine::SetGlobal("_DepthTexture", std::shared_ptr<engine::Texture>());
}

}  // namespace ZQ
