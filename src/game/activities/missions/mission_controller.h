#pragma once
#include <functional>

#include "game/activities/missions/mission_model.h"
#include "game/core/server_alarm.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class MissionUI;
class BattlePressedBtns;

// The daily missions. Whoever may have changed their progress triggers MissionDataDirty.
class MissionController : public BaseUIController {
public:
    static inline std::shared_ptr<MissionController> instance;

    MissionController();
    void RequestFirstData() override { GetModelData(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    MissionModel* model() const { return _model.get(); }  // none before the first list
    bool isDataDirty() const { return _isDataDirty; }
    void SetDataDirty() { _isDataDirty = true; }
    void GetModelData();
    void UpdateStaleData();  // asks when there is no list, or a dirty one

    // The callback runs first when the reply arrives, and when none can come any more.
    void GetAward(std::shared_ptr<const MissionModel::Task> finishData, std::function<void()> getAwardCallback);

    // The window that lists nothing but missions
    void AttemptOpenUI();  // asks for a stale list first
    void OpenUI();
    void RefreshUI();
    void Close();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool visible);

private:
    void OnGetMissionList(const MissionModel::Reply& reply);
    void OnGetAwardCallback(const std::shared_ptr<const MissionModel::Task>& finishData,
                            const Protocol::AwardReply& reply);
    void NextRefreshTimeComed();

    std::unique_ptr<MissionModel> _model;
    engine::Ref<MissionUI> _missionUI;
    ServerAlarm _accurateTimer;
    bool _inited = false, _isDataDirty = false;
};

}  // namespace ZQ
