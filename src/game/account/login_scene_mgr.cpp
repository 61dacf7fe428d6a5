/*
 * Keeps one login scene component current, remembers that the intro clip has ended, and gives the
 * login camera a texture to draw into. A newly created component destroys the node of the one
 * before it, then takes its place in the static pointer. The end of the clip sets a flag and goes
 * on to LoginController when there is one.
 */
#include "game/account/login_scene_mgr.h"

#include "engine/engine.h"
#include "engine/render.h"
#include "game/account/login_controller.h"
#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

void LoginSceneMgr::Created() {
    if (instacne) engine::Node::Destroy(instacne->node());  // of the last login
    instacne = this;
}

void LoginSceneMgr::Destroyed() {
    // A replaced component may be destroyed after its successor has registered, so only the
    // current one empties the pointer.
    if (instacne == this) instacne = nullptr;
}

void LoginSceneMgr::LoginCharacterInAnimFinished() {
    _loginCharacterInAnimFinished = true;
    if (const auto login = LoginController::instance) login->OpenGameIllustrateObj();
}

std::shared_ptr<engine::Texture> LoginSceneMgr::CreateRenderTexture() {
    float width = 1334, height = 750;
    const float screen =
        static_cast<float>(engine::Engine::screenHeight()) / static_cast<float>(engine::Engine::screenWidth());
    // One side grows and the other keeps its base size. If heightWidth were 0.5625, a screen of
    // 2400 by 1080 (0.45) would give 1667 by 750.
    if (UIRootManager::heightWidth > screen)
        width = width * UIRootManager::heightWidth / screen;
    else
        height = screen * height / UIRootManager::heightWidth;
    loginCamera->target = engine::Texture::Drawn(static_cast<int>(width), static_cast<int>(height), 16);
    return loginCamera->target;
}

void LoginSceneMgr::ReleaseObj() {
    engine::Node::Destroy(node());
    engine::SceneFog().on = true;
}

void LoginSceneMgr::CloseRenderFog() { engine::SceneFog().on = false; }

}  // namespace ZQ
