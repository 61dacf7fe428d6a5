/*
 * Each root joins a list when it is created and leaves it when it is destroyed, and the static
 * lookups read that list, so an older root answers again once a newer one is gone. The rest turns
 * screen size and cameras into layout measures: ratios to the design, and world points into places
 * under the root or in the UI camera's space.
 */
#include "game/core/ui/ui_root_manager.h"

#include "engine/camera.h"
#include "engine/engine.h"
#include "engine/widget.h"

namespace ZQ {
namespace {

// A local static is built on first use, so it is there however early a root is created.
std::vector<UIRootManager*>& Roots() {  // in order of creation
    static std::vector<UIRootManager*> roots;
    return roots;
}

constexpr float scaleOrigin = 0.0026f;  // of a root at the design resolution
constexpr float layoutHeight = 750;

}  // namespace

UIRootManager* UIRootManager::instance() { return Roots().empty() ? nullptr : Roots().back(); }

UIRootManager* UIRootManager::kept() {
    for (UIRootManager* root : Roots())
        if (root->node()->kept()) return root;
    return nullptr;
}

// A root scaled to 0.0052 gives 2; without a root it is 1.
float UIRootManager::uiScale() { return instance() ? instance()->node()->localScale().x / scaleOrigin : 1; }

// A screen of 1000 by 750 gives 0.75 / 0.5625, about 1.33.
float UIRootManager::screenTallness() {
    return static_cast<float>(engine::Engine::screenHeight()) / engine::Engine::screenWidth() / heightWidth;
}

engine::Vec3 UIRootManager::screenMiddle() {
    return engine::Vec3(engine::Engine::screenWidth() / 2, engine::Engine::screenHeight() / 2, 0);
}

float UIRootManager::pixelsPerUnit() { return static_cast<float>(engine::Engine::screenHeight()) / layoutHeight; }

void UIRootManager::Created() {
    Roots().push_back(this);
    _uiRoot = node()->Get<engine::UIRoot>();
}

void UIRootManager::Destroyed() { std::erase(Roots(), this); }

int UIRootManager::constrainedWidth() const { return _uiRoot ? _uiRoot->manualWidth : 0; }

void UIRootManager::AddUI(engine::Node* ui) {
    if (ui) ui->parent(node());
}

engine::Vec3 UIRootManager::ConvertWorldPosToUIPos(engine::Vec3 world) const {
    const engine::Camera* camera = engine::Camera::Main();
    if (!camera || !_uiRoot) return engine::Vec3(0);
    const engine::Vec3 viewport = camera->WorldToViewport(world);
    // Viewport coordinates run from 0 to 1, and the half puts the origin in the middle: at a
    // manual width of 1334, 0.75 becomes 333.5.
    return {_uiRoot->manualWidth * (viewport.x - 0.5f), _uiRoot->manualHeight * (viewport.y - 0.5f), 0};
}

engine::Vec3 UIRootManager::ConvertWorldPosToUICameraPos(engine::Vec3 world) {
    const engine::Camera* camera = engine::Camera::Main();
    const engine::Camera* ui = engine::Camera::UI();
    if (!camera || !ui) return engine::Vec3(0);
    const engine::Vec3 screen = camera->WorldToScreen(world);
    return ui->ScreenToWorld({screen.x, screen.y, 0});
}

void UIRootManager::DestroyStorageList() {
    // The list is emptied before the first node goes, so a node stored during the loop waits for
    // the next call.
    for (const auto& node : std::exchange(_storageList, {})) engine::Node::Destroy(node);
}

}  // namespace ZQ
