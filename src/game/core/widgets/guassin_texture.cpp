#include "game/core/widgets/guassin_texture.h"

#include <map>
#include <vector>

#include "engine/lists.h"
#include "engine/node.h"
#include "game/core/widgets/bg_scale.h"

namespace ZQ {
namespace {

// A window, and those that lie above it by their band: the waiting overlay, a toast, the guide's finger.
std::vector<engine::Panel*> WindowAndThoseAbove(engine::Panel* window) {
    if (!window) return {};
    std::vector<engine::Panel*> windows{window};
    const auto* ownRoot = window->node()->Above<engine::UIRoot>();
    const int band = window->band() + (ownRoot ? ownRoot->band : 0);
    for (const engine::UIRoot* root : engine::UIRoot::All())
        for (const engine::Node* child : root->node()->children())
            if (auto* other = child->Get<engine::Panel>(); other && root->band + other->band() > band)
                windows.push_back(other);
    return windows;
}

}  // namespace

void GuassinTexture::Created() {
    _texture = node()->Get<engine::TextureWidget>();
    BGScale::CoverScreen(_texture);
}

void GuassinTexture::Enabled() {
    _helper = GuassinBlurHelper::instance;
    if (!_helper || !_texture) return;
    std::map<engine::Panel*, float> alphas;
    for (engine::Panel* window : WindowAndThoseAbove(node()->Above<engine::Panel>())) alphas[window] = window->alpha();
    for (const auto& [window, alpha] : alphas) window->alpha(0);  // the picture is of what lies behind
    _helper->BeginGuass();
    for (const auto& [window, alpha] : alphas) window->alpha(alpha);
    _texture->texture(_helper->sourceTex());
}

// Clips let the window grow when it opens. What lies behind it stays as large as it is.
void GuassinTexture::LateFrame() {
    if (!_helper) _texture->texture(nullptr);  // a kept window is in the next scene now
    const engine::Node* above = node()->parent();
    if (!above || !_texture->texture()) return;
    const float grown = glm::length(engine::Vec3(above->drawnMatrix()[0])) / above->worldScale().x;
    if (grown > 0) node()->localScale(engine::Vec3(1 / grown));
}

void GuassinTexture::Disabled() {
    if (_helper) _helper->Release();
    if (_texture) _texture->texture(nullptr);
}

}  // namespace ZQ
