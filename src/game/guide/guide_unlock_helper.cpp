/*
 * Registers a button with the lock manager under its node's name and paints the state it is told:
 * the lock sign, the tint of sprite and label, and effects that show only while it is open.
 */
#include "game/guide/guide_unlock_helper.h"

#include "base/format.h"
#include "engine/node.h"
#include "game/guide/guide_unlock_mgr.h"

namespace ZQ {

void GuideUnlockHelper::Created() {
    if (_lockUI) _lockUI->active(false);
    // Kept as the pattern, since LockUI overwrites the label with the filled-in text.
    if (lockDesLabel) _unlockDesStr = lockDesLabel->text();
    if (const auto locks = GuideUnlockMgr::instance) {
        // Needed before AddHelper, which may call LockUI at once and tint with this colour.
        gray = locks->GetLockBtnColor();
        locks->AddHelper(this, node()->name());
    }
}

void GuideUnlockHelper::LockUI(int unlockGrade) {
    if (lockDesLabel && unlockGrade > 0) lockDesLabel->text(Format(_unlockDesStr, unlockGrade));
    ShowLocked(true);
}

void GuideUnlockHelper::UnLockUI() { ShowLocked(false); }

void GuideUnlockHelper::ShowLocked(bool locked) {
    _islocked = locked;
    const Colour tint = locked ? gray : Colour{1, 1, 1, 1};
    if (_lockUI) _lockUI->active(locked);
    if (grayUILabel) grayUILabel->colour(tint);
    if (grayUISprite) grayUISprite->colour(tint);
    for (const auto& effect : effectList)
        if (effect) effect->active(!locked);
}

}  // namespace ZQ
