/*
 * Enabling or resetting the overlay notes the time, and a frame more than 15 seconds later calls
 * Hide, which FakeLockUI overrides to close its own overlay.
 */
#include "game/core/ui/waiting_panel.h"

#include "engine/clock.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

void WaitingPanel::ResetEnableTime() { _enableTime = engine::Time().windowNow; }

void WaitingPanel::Frame() {
    constexpr double longestWait = 15;
    if (engine::Time().windowNow - _enableTime > longestWait) Hide();
}

void WaitingPanel::Hide() { UIManager::CloseWaitMsg(); }

void FakeLockUI::Hide() { UIManager::CloseFakeLock(); }

}  // namespace ZQ
