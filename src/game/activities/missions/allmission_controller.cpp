/*
 * Joins missions and achievements in one window without keeping goals itself. Opening asks both
 * controllers for new data, and the refresh methods then redraw the window, if there is one, and
 * tell the main screen whether something can be claimed.
 */
#include "game/activities/missions/allmission_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/all_mission_ui.h"
#include "game/activities/missions/mission_controller.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {
namespace {

// Serves both controllers, since each has an instance and a model with GetIsNewAward. A missing
// controller or model counts as nothing to claim.
template <class Controller>
bool HasGoalToClaim() {
    const auto* model = Controller::instance ? Controller::instance->model() : nullptr;
    return model && model->GetIsNewAward();
}

}  // namespace

void AllmissionController::OpenUI(UIBaseWindow* backWindow) {
    if (const auto missions = MissionController::instance) missions->GetModelData();
    if (const auto achievements = AchievementController::instance) achievements->GetModelData();
    if (!UIManager::OpenOrShow(_allMissionUI, Str(Constant::MISSION_UI, AllMissionUI::UI_NAME))) return;
    // Runs for a window that is merely shown again as well, so each opening chooses its tab
    // afresh.
    _allMissionUI->InitDefaultUI();
    _allMissionUI->SetBackWindow(backWindow, nullptr);
}

void AllmissionController::Close() {
    if (_allMissionUI) _allMissionUI->OnBack(false);
}

void AllmissionController::MissionRefresh() {
    if (_allMissionUI) _allMissionUI->MissionRefresh();
    // Does not depend on the window: the main screen's flag must also be right while the window is
    // closed.
    if (const auto hub = MainUIController::instance) hub->SetNewTaskAward(HasGoalToClaim<MissionController>());
}

void AllmissionController::AchievementRefresh() {
    if (_allMissionUI) _allMissionUI->AchievementRefresh();
    if (const auto hub = MainUIController::instance)
        hub->SetNewAchievementAward(HasGoalToClaim<AchievementController>());
}

void AllmissionController::OnShowMissionAwardInfo(BattlePressedBtns* btn, bool visible) {
    if (_allMissionUI) _allMissionUI->OnShowInfo(btn, visible);
}

UIBaseWindow* AllmissionController::missionUI() const { return _allMissionUI; }

void AllmissionController::Clear(bool clearInstance) {
    if (_allMissionUI) _allMissionUI->DestroyUI();
    // Without clearInstance only the window goes, and the controller can open a new one.
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
