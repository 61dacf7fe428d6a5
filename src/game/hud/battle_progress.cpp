/*
 * Shows the time left until a command's frame as a bar and in seconds, recomputed from the
 * lock-step frame. Show sets the kind, SetData the span.
 */
#include "game/hud/battle_progress.h"

#include <algorithm>

#include "base/format.h"
#include "battle/frame/lock_step_helper.h"
#include "engine/node.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattleProgress::Show(BattleProgressType type) {
    _curType = type;
    _isShow = true;
    node()->active(true);
}

void BattleProgress::SetData(int expectedFrame, int startFrame, const std::string& iconName) {
    icon->spriteName(iconName);
    _allFrame = expectedFrame - startFrame;
    _expectedFrame = expectedFrame;
    ShowTimeLeft();
}

void BattleProgress::Hide() {
    _isShow = false;
    node()->active(false);
}

void BattleProgress::Frame() {
    ShowTimeLeft();
    // Given at frame 100 for 160, the bar is half full at 130, empty at 160 and hidden from 161.
    if (LockStepHelper::curFrame() > _expectedFrame) Hide();
}

void BattleProgress::ShowTimeLeft() {
    const float left = std::max(0, _expectedFrame - LockStepHelper::curFrame());
    slider->fill(HudHelper::Share(left, _allFrame));
    sec->text(Format("{0:N1}s", left / LockStepHelper::frameEachSecond()));
}

}  // namespace ZQ
