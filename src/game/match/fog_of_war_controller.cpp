/*
 * Slides the fog picture to a given part of the screen's width.
 */
#include "game/match/fog_of_war_controller.h"

#include <algorithm>

#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

void FogOfWarController::Created() { _ratio = UIRootManager::screenTallness(); }

void FogOfWarController::SetPercent(float percent) {
    if (!fogOfWar) return;
    // With a ratio of 1, 0.5 on a width of 1000 gives 500.
    const float part = std::clamp(_ratio * percent, -0.1f, 1.0f);
    fogOfWar->node()->localPosition({part * UIRootManager::instance()->constrainedWidth(), 0, 0});
}

}  // namespace ZQ
