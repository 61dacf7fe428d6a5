/*
 * Draws the hub window: a row of tabs made from the controller's list, and beside it the panel of
 * the chosen activity. A chosen tab goes through the controller and comes back to ShowController,
 * which swaps the panels. RefreshUI rebuilds the tabs only if the list has changed.
 */
#include "game/activities/hub/wonderful_activity_ui.h"

#include "base/convert_helper.h"
#include "base/format.h"
#include "data/constant.h"
#include "game/account/main_ui.h"
#include "game/activities/hub/wonderful_activety_base_controller.h"
#include "game/activities/hub/wonderful_activity_btn.h"
#include "game/core/assets/zq_loader.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void WonderfulActivityUI::Created() {
    close->clicked.Add(this, &WonderfulActivityUI::Close);
    // The label's first text is the format for the two dates. It is saved here because
    // ShowController overwrites the label.
    _contiousTimeText = contiousTime->text();
}

void WonderfulActivityUI::Init(WonderfulActivityController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    InitTab();
}

void WonderfulActivityUI::InitTab() {
    const std::string path = Str(Constant::UI_ACTIVITY_PATH, _activityPanelName);
    if (_currentUI) _currentUI->active(false);
    for (const auto& tab : std::exchange(_btnList, {})) engine::Node::Destroy(tab->node());
    // This copy keeps the activities alive for the tabs, which hold them weakly, and is what
    // RefreshUI compares with later.
    _activities = _controller->wonderfulActivityList();
    for (const auto& activity : _activities)
        if (engine::Node* tab = ZQLoader::Instantiate(path, activityNameGrid->node()))
            _btnList.emplace_back(tab->Get<WonderfulActivityBtn>())->Init(activity);
    activityNameGrid->Reposition();
}

void WonderfulActivityUI::SetFirstTabActive() {
    if (!_btnList.empty()) _btnList.front()->Choose();
}

void WonderfulActivityUI::ShowController(WonderfulActivetyBaseController& activity) {
    engine::Node* panel = activity.ShowUI();
    // An activity without a panel leaves the former panel and its dates in place.
    if (!panel) return;
    // A panel that is shown already is not switched off and on again.
    if (_currentUI && _currentUI != panel) _currentUI->active(false);
    _currentUI = panel;
    if (panel->parent() != rightParent) panel->parent(rightParent);
    panel->active(true);
    contiousTime->text(Format(_contiousTimeText,
                              ConvertHelper::ConvertTimestampToDateReadable(activity.startTimeStamp()),
                              ConvertHelper::ConvertTimestampToDateReadable(activity.endTimeStamp())));
}

void WonderfulActivityUI::RefreshUI() {
    // Compares pointers and their order, so new data inside the same activities leaves the tabs as
    // they are.
    if (_activities != _controller->wonderfulActivityList()) {
        InitTab();
        SetFirstTabActive();
        if (_btnList.empty()) Close();
    }
    // Runs over nothing when the window has just closed for lack of tabs.
    for (WonderfulActivityBtn* tab : _btnList) tab->RefreshUI();
}

void WonderfulActivityUI::Close() {
    CloseUI();
    if (MainUI::instance) MainUI::instance->RefreshActivityRedDot();
}

void WonderfulActivityUI::OnShowAwardInfo(BattlePressedBtns* btn, bool press) { ShowAwardInfo(detailInfo, btn, press); }

}  // namespace ZQ
