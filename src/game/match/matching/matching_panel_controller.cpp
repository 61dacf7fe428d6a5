/*
 * Opens, feeds and closes the waiting window through a reference that can be empty, so it is
 * tested before each use. The window given on opening is remembered and hidden.
 */
#include "game/match/matching/matching_panel_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/ui_manager.h"
#include "game/match/matching/matching_panel.h"

namespace ZQ {

void MatchingPanelController::ShowMatchPanel(UIBaseWindow* lastWindow) {
    UIManager::OpenOrShow(_matchPanel, Str(Constant::UI_MATCH_PATH, MatchingPanel::MATCH_PANEL_NAME));
    _lastWindow = lastWindow;
    if (lastWindow) lastWindow->HideUI();
}

void MatchingPanelController::SetEsTimeAndInterValTips(int expectedMilliseconds, bool countsNoIntegral) {
    // Without a panel the values are dropped, not kept for later, so ShowMatchPanel has to come
    // first.
    if (_matchPanel) _matchPanel->SetEsTimeAndInterValTips(expectedMilliseconds, countsNoIntegral);
}

// After a match that no search has led to there is nothing to go back to.
void MatchingPanelController::HideUI() {
    if (_matchPanel && _matchPanel->running())
        _matchPanel->HideUI();
    else
        _lastWindow = nullptr;
}

void MatchingPanelController::Clear(bool clearInstance) {
    if (_matchPanel) _matchPanel->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
