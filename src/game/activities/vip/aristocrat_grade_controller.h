#pragma once
#include "game/activities/vip/aristocrat_grade_model.h"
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
    void Clear(bool clearInstance) override;

    AristocratGradeModel& aristocratGradeModel() { return _aristocratGradeModel; }
    long long refreshTime() const { return _aristocratGradeModel.refreshTime(); }
    void SetRefrehsTime(long long time) { _aristocratGradeModel.SetRefreshTime(time); }

    void GetDataFromServer();
    void UpdateVipInfo(int newGrade, int newExperience);  // what the server pushes

    void AttemptOpenAristocratGradeUI(UIBaseWindow* backWindow);
    void OpenAristocratGradeUI();
    void OpenVipGradeRaiseUI();

private:
    void SendGetAristocratGradeDataCallback(const AristocratGradeModel::Info& reply);
    void OnGradeRaised(int newGrade);

    AristocratGradeModel _aristocratGradeModel;
    engine::Ref<AristocratGradeUI> _aristocratGradeUI;
    engine::Ref<VipGradeUpdateUI> _vipGradeUpdateUI;
    bool _inited = false, _attempOpenAristocratGradeUI = false;
};

}  // namespace ZQ
