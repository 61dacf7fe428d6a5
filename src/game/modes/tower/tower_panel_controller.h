/*
 * Joins the tower's model, its window and the difficulty they share. The model reports each reply
 * back here, and the window and its animator reach one another through the instance.
 */
#pragma once
#include <memory>

#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/modes/tower/tower_panel_model.h"

namespace ZQ {

class TowerPanel;

// The door to the tower.
class TowerPanelController : public BaseUIController {
public:
    static inline std::shared_ptr<TowerPanelController> instance;

    void RequestFirstData() override { _towerPanelModel.SendGetTowerTimes(); }
    void AttemptOpenTowerPanel(UIBaseWindow* lastWindow);  // asks the server each time
    void OnGetTowerTimesResponse(const NetworkMsgResponse& response);
    void ChangeTowerFinalAward(TowerDifficulty difficulty);
    void Clear(bool clearInstance) override;

    const TowerPanelModel& towerPanelModel() const { return _towerPanelModel; }
    TowerDifficulty curDiff() const { return _curDiff; }  // which picture and awards follow
    void SetCurDiff(TowerDifficulty difficulty) { _curDiff = difficulty; }

private:
    void OpenTowerPanel();

    // Holds a plain pointer back to this controller, which is sound because the model is its
    // member and ends with it.
    TowerPanelModel _towerPanelModel{this};
    engine::Ref<TowerPanel> _towerPanelUI;
    AwaitedOpening _opening;
    // Starts at 0, which is none of the difficulties, until the panel sets it.
    TowerDifficulty _curDiff{};
};

}  // namespace ZQ
