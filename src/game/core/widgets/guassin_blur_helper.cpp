/*
 * The first BeginGuass takes a small picture of the UI and starts a coroutine that blurs it one
 * step a frame; calls while that picture exists only raise the count. The last Release stops the
 * coroutine and lets the picture go.
 */
#include "game/core/widgets/guassin_blur_helper.h"

#include "engine/camera.h"
#include "engine/engine.h"
#include "game/app/coroutine_helper.h"

namespace ZQ {

using engine::Engine;
using engine::Texture;

void GuassinBlurHelper::Destroyed() {
    CoroutineHelper::StopCoroutineBehaviour(_blurring);
    // A helper created later may have taken the place already, and it keeps it.
    if (instance == this) instance = nullptr;
}

void GuassinBlurHelper::BeginGuass() {
    ++_guassCount;
    if (_sourceTex) return;
    _sourceTex = Texture::Drawn(Engine::screenWidth() / 4, Engine::screenHeight() / 4, 0);
    TakePicture();
    _times = 1;
    _blurring = CoroutineHelper::StartCoroutineBehaviour(Blur(this));
}

void GuassinBlurHelper::TakePicture() {
    engine::Camera* camera = engine::Camera::UI();
    if (!camera) return;
    const engine::Camera* behind = engine::Camera::Main();
    // The UI camera borrows the main camera's background, or black without one. Target and
    // background are put back after the rendering, or the UI would go on drawing into the picture.
    const engine::Colour background =
        std::exchange(camera->background, behind ? behind->background : engine::Colour{0, 0, 0});
    camera->target = _sourceTex;
    camera->Render();
    camera->target = nullptr;
    camera->background = background;
}

engine::Routine GuassinBlurHelper::Blur(engine::Ref<GuassinBlurHelper> helper) {
    // The helper may be destroyed between two frames, so it is tested again after each wait.
    while (helper && helper->_times <= helper->maxBlurTimes) {
        helper->BlurOnce();
        ++helper->_times;
        co_await engine::NextFrame{};
    }
}

void GuassinBlurHelper::BlurOnce() {
    if (!_sourceTex) return;
    material->Set("_blurSize", static_cast<float>(_times));
    const auto between = Texture::Drawn(_sourceTex->width, _sourceTex->height, 0);
    // Pass 0 writes to a second texture and pass 1 writes back, so neither reads what it is
    // writing, and holders of the picture see the result in the same object.
    Texture::Copy(*_sourceTex, *between, *material, 0);
    Texture::Copy(*between, *_sourceTex, *material, 1);
}

void GuassinBlurHelper::Release() {
    if (_guassCount == 0 || --_guassCount > 0) return;
    CoroutineHelper::StopCoroutineBehaviour(_blurring);
    _sourceTex = nullptr;
}

}  // namespace ZQ
