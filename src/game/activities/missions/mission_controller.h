#pragma once
#include <functional>

#include "game/activities/missions/mission_model.h"
#include "game/core/server_alarm.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class MissionUI;
class BattlePressedBtns;

// The daily missions. So much changes their progress that their windows and the main window ask whenever they show.
class MissionController : public BaseUIController {
public:
    static inline std::shared_ptr<MissionController> instance;

    void RequestFirstData() override { GetModelData(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    MissionModel* model() const { return _model.get(); }  // none before the first list
    void GetModelData();

    // The callback runs first when the reply arrives, and when none can come any more.
    void GetAward(int type, std::function<void()> getAwardCallback);

    // The window that lists nothing but missions
    void OpenUI();
    void RefreshUI();
    void Close();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool visible);

private:
    void OnGetMissionList(const MissionModel::Reply& reply);
    void OnGetAwardCallback(int type, const Protocol::AwardReply& reply);

    std::unique_ptr<MissionModel> _model;
    engine::Ref<MissionUI> _missionUI;
    ServerAlarm _accurateTimer;
    bool _inited = false;
};

}  // namespace ZQ
