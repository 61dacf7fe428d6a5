/*
 * Gives the camera a texture of its own on creation, then keeps a box and cross-fades clips on the
 * animator found below the node, if there is one.
 */
#include "game/rewards/boxes/box_scene_container.h"

#include "base/convert_helper.h"
#include "engine/animation.h"
#include "engine/render.h"

namespace ZQ {

void BoxSceneContainer::Created() {
    _rendertexture = engine::Texture::Drawn(400, 400, 16);
    renderCam->target = _rendertexture;
}

void BoxSceneContainer::Init(std::shared_ptr<Box> box) {
    _box = std::move(box);
    animator = node()->Below<engine::Animator>();
}

void BoxSceneContainer::PlayAnimation(BoxAnimType type) {
    if (animator) animator->CrossFadePart(ConvertHelper::ConvertToString(type), 0.2f);
}

}  // namespace ZQ
