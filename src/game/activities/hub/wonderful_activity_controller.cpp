#include "game/activities/hub/wonderful_activity_controller.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/activities/hub/accumulate_controller.h"
#include "game/activities/hub/wonderful_activity_ui.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/gifts/nested_box_model.h"
#include "net/messages/activity.h"
#include "net/network_helper.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

long long NextServerMidnight() { return NestedBoxModel::NextDay(SceneServerTimeMgr::instance->serverTime()); }

}  // namespace

WonderfulActivityController::WonderfulActivityController() : _nextDay(NextServerMidnight()) {}

bool WonderfulActivityController::CheckneedRefresh() const {
    return SceneServerTimeMgr::instance->serverTime() / 1000 > _nextDay;
}

void WonderfulActivityController::GetDataFromServer() {
    _wonderfulActivityList.clear();
    _model.GetDynamicActivityTypes();
}

void WonderfulActivityController::GetDynamicActivityTypesCallback(const NetworkMsgResponse& response) {
    if (!std::exchange(_attempOpenUI, false) || !NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return;
    if (_wonderfulActivityList.empty()) return NoteController::ShowNote(Constant::ACTIVITY_OVER);
    for (const auto& activity : _wonderfulActivityList) activity->GetDataFromServer();
}

void WonderfulActivityController::RegisterController(int type) {
    if (auto activity = AccumulateController::Make(static_cast<WonderfulActivityType>(type)))
        _wonderfulActivityList.push_back(std::move(activity));
}

bool WonderfulActivityController::CheckAllDataReady() const {
    return !_wonderfulActivityList.empty() &&
           std::ranges::all_of(_wonderfulActivityList, &WonderfulActivetyBaseController::getDataSucceed);
}

bool WonderfulActivityController::HasWanderfulActivity() const {
    return !_uiShowed || std::ranges::any_of(_wonderfulActivityList, &WonderfulActivetyBaseController::CheckRedDot);
}

void WonderfulActivityController::AttemptWonderfulActivityUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    if (!CheckneedRefresh() && CheckAllDataReady()) return OpenWonderfulActivityUI();
    _attempOpenUI = true;
    GetDataFromServer();
}

// A window's tabs belong to the activities that it was made for.
void WonderfulActivityController::OnBaseControllerGetDataSucceed() {
    if (!CheckAllDataReady()) return;
    if (_wonderfulUI) _wonderfulUI->DestroyUI();
    _nextDay = NextServerMidnight();
    OpenWonderfulActivityUI();
}

void WonderfulActivityController::OpenWonderfulActivityUI() {
    const bool isNew = !_wonderfulUI;
    if (!UIManager::OpenOrShow(_wonderfulUI, Str(Constant::UI_ACTIVITY_PATH, WonderfulActivityUI::PANEL_NAME))) return;
    if (isNew) _wonderfulUI->Init(this);
    _wonderfulUI->SetFirstTabActive();
    SetUIShowed();
}

void WonderfulActivityController::SetUIShowed() {
    _uiShowed = true;
    _isDirty = false;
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
    if (!clearInstance) return;
    _wonderfulActivityList.clear();
    ClearInstance(instance);
}

}  // namespace ZQ
