/*
 * Gives the renderers of an effect the depth of a placeholder widget as their queue, and adapts
 * particles to the scale of the UI once, at creation.
 */
#include "game/core/effects/effect_layer.h"

#include "engine/node.h"
#include "engine/render.h"
#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

void EffectLayer::Created() {
    for (engine::Particles* particles : node()->AllBelow<engine::Particles>(true)) {
        particles->startSize *= UIRootManager::uiScale();
        particles->startSpeed *= UIRootManager::uiScale();
    }
    if (!repalceWidget) return;
    repalceWidget->width(2);
    repalceWidget->height(2);
}

// Among widgets, a renderer's queue is what their depth is.
void EffectLayer::LateFrame() {
    if (!repalceWidget || !repalceWidget->running()) return;
    // The queues are written only when the depth has changed, or after the layer was disabled.
    if (!_needRefresh && renderQueue == repalceWidget->depth()) return;
    _needRefresh = false;
    renderQueue = repalceWidget->depth();
    for (engine::Renderer* renderer : node()->AllBelow<engine::Renderer>()) renderer->material()->queue = renderQueue;
}

}  // namespace ZQ
