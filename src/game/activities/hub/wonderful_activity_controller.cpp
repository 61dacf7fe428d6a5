/*
 * Keeps the list of running activities in step with the server and opens their window once all of
 * them have data. The types come first, then each activity asks for its own data, and each success
 * ends in OnBaseControllerGetDataSucceed, which does nothing while one is still without. A wish to
 * open the window waits in _opening along this chain and is used up at its end.
 */
#include "game/activities/hub/wonderful_activity_controller.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/hub/accumulate_controller.h"
#include "game/activities/hub/wonderful_activity_ui.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "net/messages/activity.h"

namespace ZQ {

void WonderfulActivityController::GetDataFromServer() { _model.GetDynamicActivityTypes(); }

// Whoever goes on keeps his tiers until the new ones are there.
void WonderfulActivityController::GetDynamicActivityTypesCallback(const std::vector<int>& types) {
    const Activities former = std::exchange(_wonderfulActivityList, {});
    for (const int number : types) {
        const auto type = static_cast<WonderfulActivityType>(number);
        // If the list held types 2 and 5 and the server sends 5 and 7, then 5 keeps its object, 7
        // is made and 2 is dropped. The new list follows the server's order, and a type for which
        // Make gives nothing is left out.
        const auto known = std::ranges::find(former, type, &WonderfulActivetyBaseController::activityType);
        if (auto activity = known != former.end() ? *known : AccumulateController::Make(type))
            _wonderfulActivityList.push_back(std::move(activity));
    }
    // A kept activity still counts as ready from its earlier reply, so only those without one hold
    // the window back.
    for (const auto& activity : _wonderfulActivityList) activity->GetDataFromServer();
    if (!_wonderfulActivityList.empty()) return;
    // With no activity there is no further reply to wait for, so the pending opening ends here.
    if (std::exchange(_opening, {}).IsDue()) NoteController::ShowNote(Constant::ACTIVITY_OVER);
    // _opening is spent by now, so this refreshes the window and the main screen but opens
    // nothing.
    OnBaseControllerGetDataSucceed();
}

bool WonderfulActivityController::CheckAllDataReady() const {
    return std::ranges::all_of(_wonderfulActivityList, &WonderfulActivetyBaseController::getDataSucceed);
}

bool WonderfulActivityController::HasWanderfulActivity() const {
    return std::ranges::any_of(_wonderfulActivityList, &WonderfulActivetyBaseController::CheckRedDot);
}

void WonderfulActivityController::AttemptWonderfulActivityUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    // An empty list passes CheckAllDataReady too, hence the separate test.
    if (!_wonderfulActivityList.empty() && CheckAllDataReady()) return OpenWonderfulActivityUI();
    _opening = AwaitedOpening::Here();
    GetDataFromServer();
}

void WonderfulActivityController::OnBaseControllerGetDataSucceed() {
    if (!CheckAllDataReady()) return;
    if (_wonderfulUI) _wonderfulUI->DataChanged();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
    if (std::exchange(_opening, {}).IsDue()) OpenWonderfulActivityUI();
}

void WonderfulActivityController::OpenWonderfulActivityUI() {
    // Asked before OpenOrShow fills the reference: only a window made just now gets Init, which
    // must come before a tab can be chosen.
    const bool isNew = !_wonderfulUI;
    if (!UIManager::OpenOrShow(_wonderfulUI, Str(Constant::UI_ACTIVITY_PATH, WonderfulActivityUI::PANEL_NAME))) return;
    if (isNew) _wonderfulUI->Init(this);
    _wonderfulUI->SetFirstTabActive();
}

void WonderfulActivityController::ShowActivity(WonderfulActivetyBaseController& controller) {
    if (_wonderfulUI) _wonderfulUI->ShowController(controller);
}

void WonderfulActivityController::Close() {
    if (_wonderfulUI) _wonderfulUI->Close();
}

void WonderfulActivityController::OnShowAwardInfo(BattlePressedBtns* btn, bool press) {
    if (_wonderfulUI) _wonderfulUI->OnShowAwardInfo(btn, press);
}

UIBaseWindow* WonderfulActivityController::wonderfulUI() const { return _wonderfulUI; }

void WonderfulActivityController::Clear(bool clearInstance) {
    if (_wonderfulUI) _wonderfulUI->DestroyUI();
    // Without clearInstance only the window goes, and the activities keep their data.
    if (!clearInstance) return;
    _wonderfulActivityList.clear();
    ClearInstance(instance);
}

}  // namespace ZQ
