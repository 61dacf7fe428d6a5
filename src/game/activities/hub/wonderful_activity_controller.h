/*
 * Declares the point where the hub's parts meet: the model reports the types, the activities
 * report their data, the tabs ask for their panels, and the window reads its list from here. Both
 * the first request and an opening that lacks data go through GetDataFromServer.
 */
#pragma once
#include <vector>

#include "game/activities/hub/wonderful_activity_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattlePressedBtns;
class WonderfulActivetyBaseController;
class WonderfulActivityUI;

// The hub of the activities that the server runs for a while.
class WonderfulActivityController : public BaseUIController {
public:
    using Activities = std::vector<std::shared_ptr<WonderfulActivetyBaseController>>;

    static inline std::shared_ptr<WonderfulActivityController> instance;

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void SetInited() { _inited = true; }
    void Clear(bool clearInstance) override;

    void GetDataFromServer();
    void GetDynamicActivityTypesCallback(const std::vector<int>& types);
    void OnBaseControllerGetDataSucceed();
    void EndOpening() { _opening = {}; }  // after a refusal
    const Activities& wonderfulActivityList() const { return _wonderfulActivityList; }
    bool CurHaveAcitvity() const { return _model.curHaveAvtvity(); }
    bool HasWanderfulActivity() const;  // the red dot

    void AttemptWonderfulActivityUI(UIBaseWindow* lastWindow);
    void ShowActivity(WonderfulActivetyBaseController& controller);
    void Close();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool press);
    UIBaseWindow* wonderfulUI() const;  // or none

private:
    bool CheckAllDataReady() const;
    void OpenWonderfulActivityUI();

    WonderfulActivityModel _model{*this};
    // Shared, because the window holds a copy of the list until it rebuilds its tabs.
    Activities _wonderfulActivityList;
    engine::Ref<WonderfulActivityUI> _wonderfulUI;
    // One opening at most is pending. A new attempt that must wait replaces it; a refusal, an
    // empty list or complete data ends it.
    AwaitedOpening _opening;
    bool _inited = false;
};

}  // namespace ZQ
