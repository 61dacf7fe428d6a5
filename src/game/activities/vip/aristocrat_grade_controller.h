#pragma once
#include "game/activities/vip/aristocrat_grade_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class AristocratGradeUI;
class VipGradeUpdateUI;

// The VIP grade, which players know as the patron grade, and its two windows.
class AristocratGradeController : public BaseUIController {
public:
    static inline std::shared_ptr<AristocratGradeController> instantce;
    static constexpr auto& instance = instantce;  // as every controller is known to the hub

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void SetInited() { _inited = true; }
    void Clear(bool clearInstance) override;

    AristocratGradeModel& aristocratGradeModel() { return _aristocratGradeModel; }

    void GetDataFromServer() { _aristocratGradeModel.SendGetAristocratGradeData(); }
    void UpdateVipInfo(int newGrade, int newExperience);  // what the server pushes

    void AttemptOpenAristocratGradeUI(UIBaseWindow* backWindow);
    void OpenAristocratGradeUI();
    void OpenIfAwaited();              // the grade has come, or was refused
    void AttempOpenVipGradeRaiseUI();  // a battle is not disturbed: then it opens afterwards
    void OpenVipGradeRaiseUI();

private:
    void OnGradeRaised(int newGrade);

    AristocratGradeModel _aristocratGradeModel{*this};
    engine::Ref<AristocratGradeUI> _aristocratGradeUI;
    engine::Ref<VipGradeUpdateUI> _vipGradeUpdateUI;
    AwaitedOpening _opening;
    bool _inited = false;
};

}  // namespace ZQ
