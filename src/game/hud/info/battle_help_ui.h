#pragma once
#include <string>
#include <vector>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// The advice for a stage of the academy. The battle stands while it is read.
class BattleHelpUI : public engine::Component {
public:
    void SetBattleHelpInfo(const std::vector<std::string>& textIDs);

protected:
    void Created() override { confirm->clicked.Add(this, &BattleHelpUI::OnBtnClick); }
    void Enabled() override { Pause(); }

private:
    void Pause();
    void OnBtnClick();

    std::vector<engine::Ref<engine::Node>> tips;
    engine::Ref<engine::Button> confirm;
    float _pausedTimeScale = 1;

    BOOST_DESCRIBE_CLASS(BattleHelpUI, (), (), (), (tips, confirm))
};

}  // namespace ZQ
