/*
 * Plays a toast's tweens and counts the frame time. Once that exceeds the longest tween, Frame
 * hands the window back to NoteController, which hides it and lets the next toast in.
 */
#include "game/core/ui/note_ui.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

std::string NoteUI::NOTE_UI_PATH() { return Str(Constant::UI_MAINUI_PATH, "Notes"); }
std::string NoteUI::BATTLE_NOTE_UI_PATH() { return Str(Constant::BATTLE_UI_PATH, "TipsFrame"); }

void NoteUI::Created() {
    _ts = node()->Below<engine::TweenScale>(true);
    _ta = node()->Below<engine::TweenAlpha>(true);
    _tp = node()->Below<engine::TweenPosition>(true);
    // A delay of 0.5 with a duration of 1 counts as 1.5 seconds. The field's own value takes part,
    // so it acts as a minimum.
    for (const engine::Tween* tween : std::initializer_list<const engine::Tween*>{_ts, _ta, _tp})
        if (tween) _animationTime = std::max(_animationTime, tween->delay + tween->duration);
}

void NoteUI::ShowUI() { node()->active(true); }
void NoteUI::HideUI() { node()->active(false); }

void NoteUI::ShowNote(const std::string& text) {
    // Reset even without a label, so that the window still closes in time.
    _beginAnimationTime = 0;
    if (!note) return;
    note->text(text);
    PlayAnimation();
}

void NoteUI::PlayAnimation() {
    for (engine::Tween* tween : std::initializer_list<engine::Tween*>{_ts, _ta, _tp}) {
        if (!tween) continue;
        tween->Reset();
        tween->Play();
    }
}

void NoteUI::Frame() {
    // Tested before adding: with a limit of 1 and frames of 0.5, the fourth call closes it.
    if (_beginAnimationTime > _animationTime) return NoteController::CloseNote(this);
    _beginAnimationTime += engine::Time().frame;
}

}  // namespace ZQ
