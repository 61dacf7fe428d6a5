#include "game/core/widgets/guassin_texture.h"

#include "engine/lists.h"
#include "engine/node.h"
#include "game/core/widgets/bg_scale.h"

namespace ZQ {

void GuassinTexture::Created() {
    _texture = node()->Get<engine::TextureWidget>();
    BGScale::CoverScreen(_texture);
}

void GuassinTexture::Enabled() {
    _helper = GuassinBlurHelper::instance;
    if (!_helper || !_texture) return;
    engine::Panel* window = node()->Above<engine::Panel>();
    const float alpha = window ? window->alpha() : 1;
    if (window) window->alpha(0);  // the picture is of what lies behind it
    _helper->BeginGuass();
    if (window) window->alpha(alpha);
    _texture->texture(_helper->sourceTex());
}

// Clips let the window grow when it opens. What lies behind it stays as large as it is.
void GuassinTexture::LateFrame() {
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
