#include "game/guide/pause_window.h"

#include <utility>

#include "engine/clock.h"
#include "game/guide/battle_pause.h"

namespace ZQ {

void PauseWindow::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    Pause();  // it may still have been closing, and so does not become active anew
}

void PauseWindow::Pause() {
    if (std::exchange(_pausing, true)) return;
    _pausedTimeScale = std::exchange(engine::Time().scale, 0.0f);
    BattlePause::Hold(this);
}

void PauseWindow::OnCancelClick() {
    if (!std::exchange(_pausing, false)) return;
    engine::Time().scale = _pausedTimeScale;
    BattlePause::Release(this);
    HideUI();
}

}  // namespace ZQ
