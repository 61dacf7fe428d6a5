#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class AllMissionUI;
class BattlePressedBtns;

// The window with both missions and achievements, and their red dot on the main screen.
class AllmissionController : public BaseUIController {
public:
    static inline std::shared_ptr<AllmissionController> instance;

    void OpenUI(UIBaseWindow* backWindow);  // may be none
    void Close();                           // to the main window
    void MissionRefresh();
    void AchievementRefresh();
    void OnShowMissionAwardInfo(BattlePressedBtns* btn, bool visible);
    void OnShowAchieveAwardInfo(BattlePressedBtns* btn, bool visible) { OnShowMissionAwardInfo(btn, visible); }
    UIBaseWindow* missionUI() const;  // or none
    void Clear(bool clearInstance) override;

private:
    engine::Ref<AllMissionUI> _allMissionUI;
};

}  // namespace ZQ
