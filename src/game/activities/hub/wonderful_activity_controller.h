#pragma once
#include <vector>

#include "game/activities/hub/wonderful_activity_model.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattlePressedBtns;
class WonderfulActivetyBaseController;
class WonderfulActivityUI;

// The hub of the activities that the server runs for a while. It learns their types at the login, fetches their data
// when it is opened, and forgets all at the server's midnight.
class WonderfulActivityController : public BaseUIController {
public:
    using Activities = std::vector<std::shared_ptr<WonderfulActivetyBaseController>>;

    static inline std::shared_ptr<WonderfulActivityController> instance;

    WonderfulActivityController();
    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void SetInited() { _inited = true; }
    void Clear(bool clearInstance) override;

    void GetDataFromServer();
    void RegisterController(int type);
    void GetDynamicActivityTypesCallback(const NetworkMsgResponse& response);
    void OnBaseControllerGetDataSucceed();
    const Activities& wonderfulActivityList() const { return _wonderfulActivityList; }
    bool CurHaveAcitvity() const { return _model.curHaveAvtvity(); }
    bool HasWanderfulActivity() const;  // the red dot
    bool CheckneedRefresh() const;      // the day of its data is over

    // The player has spent something since the window was last opened.
    bool isDirty() const { return _isDirty; }
    void SetDirty() { _isDirty = true; }

    void AttemptWonderfulActivityUI(UIBaseWindow* lastWindow);
    void ShowActivity(WonderfulActivetyBaseController& controller);
    void Close();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool press);
    UIBaseWindow* wonderfulUI() const;  // or none

private:
    void SetUIShowed();
    bool CheckAllDataReady() const;
    void OpenWonderfulActivityUI();

    WonderfulActivityModel _model{*this};
    Activities _wonderfulActivityList;
    engine::Ref<WonderfulActivityUI> _wonderfulUI;
    long long _nextDay;  // seconds of server time
    bool _inited = false, _isDirty = false, _uiShowed = false, _attempOpenUI = false;
};

}  // namespace ZQ
