/*
 * Opens the tower panel only after the server has answered: an attempt notes the window it came
 * from and sends the request, and the reply opens the panel or, on failure, leaves the player
 * where he was.
 */
#include "game/modes/tower/tower_panel_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/ui_manager.h"
#include "game/modes/tower/tower_panel.h"
#include "net/network_helper.h"

namespace ZQ {

void TowerPanelController::AttemptOpenTowerPanel(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    _opening = AwaitedOpening::Here();
    RequestFirstData();
}

void TowerPanelController::OnGetTowerTimesResponse(const NetworkMsgResponse& response) {
    // Taken before the code is tested, so that a failed reply uses up the attempt too and a later
    // one does not open the panel unasked.
    const bool isAwaited = std::exchange(_opening, {}).IsDue();
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return;
    if (_towerPanelUI) _towerPanelUI->DataChanged();
    if (isAwaited) OpenTowerPanel();
}

void TowerPanelController::OpenTowerPanel() {
    if (!UIManager::OpenOrShow(_towerPanelUI, Str(Constant::Tower_UI_PATH, "TowerPanel"))) return;
    _towerPanelUI->RefreshUI();
    // Hidden only now, when the panel is known to be open.
    if (_lastWindow) _lastWindow->HideUI();
}

void TowerPanelController::ChangeTowerFinalAward(TowerDifficulty difficulty) {
    if (_towerPanelUI) _towerPanelUI->ChangeTowerFinalAward(difficulty);
}

void TowerPanelController::Clear(bool clearInstance) {
    if (_towerPanelUI) _towerPanelUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
