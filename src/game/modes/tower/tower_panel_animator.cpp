/*
 * Swaps the tower's picture in two steps: PlayPicOut starts the animation, and OnPicFall later
 * sets the new sprite and has the awards follow.
 */
#include "game/modes/tower/tower_panel_animator.h"

#include "base/text.h"
#include "engine/animation.h"
#include "game/modes/tower/tower_panel_controller.h"

namespace ZQ {

void TowerPanelAnimator::PlayPicOut() { node()->Get<engine::Animator>()->Play("pic_out"); }

void TowerPanelAnimator::OnPicFall() {
    const auto controller = TowerPanelController::instance;
    if (!controller) return;
    const TowerDifficulty difficulty = controller->curDiff();
    // The controller's difficulty is 0 until one is set, and then the old sprite stays; difficult
    // gives "tower_2".
    if (TowerDifficulty::simple <= difficulty && difficulty <= TowerDifficulty::nightmare)
        sprite->spriteName(Str("tower_", static_cast<int>(difficulty)));
    controller->ChangeTowerFinalAward(difficulty);
}

}  // namespace ZQ
