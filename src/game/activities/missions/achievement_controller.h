#pragma once
#include <functional>

#include "game/activities/missions/achievement_model.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class AchievementUI;
class BattlePressedBtns;

// Goals that take long, in stages. Like the missions they are asked for whenever they show.
class AchievementController : public BaseUIController {
public:
    static inline std::shared_ptr<AchievementController> instance;

    void RequestFirstData() override { GetModelData(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    AchievementModel* model() const { return _model.get(); }  // none before the first list
    void GetModelData();
    // The highest VIP grade whose one-time award is taken; -1 when none is left, or nothing is known.
    int GetCurLVAchievement() const { return _model ? _model->GetCurLVAchievement() : -1; }

    // The callback runs first when the reply arrives, and when none can come any more.
    void GetAward(int type, int achieveId, std::function<void()> getAwardCallback);

    // The window that lists nothing but achievements
    void OpenUI();
    void RefreshUI();
    void Close();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool visible);

private:
    void GetAchievementList(const AchievementModel::Reply& reply);
    void OnGetAchievementAward(int type, int achieveId, const AchievementModel::Claim& reply);
    UIBaseWindow* listingWindow() const;

    std::unique_ptr<AchievementModel> _model;
    engine::Ref<AchievementUI> _ui;
    bool _inited = false;
};

}  // namespace ZQ
