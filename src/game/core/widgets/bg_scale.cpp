/*
 * Stretches one side of a widget by the ratio between the design's shape and the screen's. The
 * factor applies to the present size, so a second call would enlarge it again.
 */
#include "game/core/widgets/bg_scale.h"

#include "engine/engine.h"
#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

void BGScale::CoverScreen(engine::Widget* widget) {
    if (!widget) return;
    const float design = UIRootManager::heightWidth;
    const float ratio =
        static_cast<float>(engine::Engine::screenHeight()) / static_cast<float>(engine::Engine::screenWidth());
    // A screen of 2000 by 900 has 0.45, so a width of 1334 grows by 1.25 to 1667.
    if (design > ratio)
        widget->width(static_cast<int>(static_cast<float>(widget->width()) * design / ratio));
    else
        widget->height(static_cast<int>(ratio * static_cast<float>(widget->height()) / design));
}

void BGScale::Started() { CoverScreen(node()->Get<engine::Widget>()); }

}  // namespace ZQ
