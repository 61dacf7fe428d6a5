/*
 * Closes the window, then shows the one it was opened from, or the main window if there is none or
 * the caller declines it.
 */
#include "game/activities/missions/goal_window.h"

#include "game/account/main_ui_controller.h"

namespace ZQ {

void GoalWindow::Created() {
    Init();
    close->clicked.Add(this, &GoalWindow::OnClose);
}

void GoalWindow::OnBack(bool openBackWindow) {
    CloseUI();
    if (_lastWindow && openBackWindow)
        _lastWindow->ShowUI(true);
    else if (const auto hub = MainUIController::instance)
        hub->ShowUI();
}

}  // namespace ZQ
