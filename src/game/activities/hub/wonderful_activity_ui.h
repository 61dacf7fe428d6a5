/*
 * Declares the hub window, which reads its activities from the controller and shows the panel that
 * the controller sends back. Init must run before a refresh, because both the tabs and the
 * comparison in RefreshUI need _controller.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/lists.h"
#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/core/dialogs/detai_info_ui.h"

namespace ZQ {

class WonderfulActivityBtn;

// A tab for each activity, and the panel of the chosen one.
class WonderfulActivityUI : public UIBaseWindow {
public:
    static constexpr const char* PANEL_NAME = "WonderfulActivityPanel";

    void Init(WonderfulActivityController* controller);
    void SetFirstTabActive();
    void ShowController(WonderfulActivetyBaseController& activity);
    void RefreshUI() override;
    void Close();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool press);

protected:
    void Created() override;

private:
    static constexpr const char* _activityPanelName = "ActivityBtn";

    void InitTab();

    engine::Ref<engine::Button> close;
    engine::Ref<engine::Grid> activityNameGrid;
    engine::Ref<engine::Node> rightParent;
    engine::Ref<engine::Label> contiousTime;
    engine::Ref<DetaiInfoUI> detailInfo;

    // Null until Init; the window does not own it.
    WonderfulActivityController* _controller = nullptr;
    WonderfulActivityController::Activities _activities;  // of the tabs
    // Supplied by an activity's ShowUI; the window moves it under rightParent, shows it and hides
    // it.
    engine::Ref<engine::Node> _currentUI;
    // In the order of _activities, less those whose tab could not be made.
    std::vector<engine::Ref<WonderfulActivityBtn>> _btnList;
    std::string _contiousTimeText;

    BOOST_DESCRIBE_CLASS(WonderfulActivityUI, (UIBaseWindow), (), (),
                         (close, activityNameGrid, rightParent, contiousTime, detailInfo))
};

}  // namespace ZQ
