#pragma once
#include <string>

#include "game/activities/vip/vip_privileges.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Tells that the VIP grade has risen, and what the new one brings.
class VipGradeUpdateUI : public UIBaseWindow, public VipPrivileges {
public:
    static constexpr const char* VIP_GRADE_UPDATE_PREFAB_NAME = "VipGradeUpgradePanel";

    void Init(int grade);

protected:
    void Created() override;

private:
    void OnCloseClick();

    engine::Ref<engine::Button> closeBtn;
    engine::Ref<engine::Label> curLvl, towerCnt;
    std::string _curLvlStr;

    BOOST_DESCRIBE_CLASS(VipGradeUpdateUI, (UIBaseWindow, VipPrivileges), (), (), (closeBtn, curLvl, towerCnt))
};

}  // namespace ZQ
