#pragma once
#include <vector>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class BattleTipBtn;

// Says what a button is for: when its marker is tapped, and once more when the button is first used.
class BattleTipsGroup : public engine::Component {
protected:
    void Created() override;

private:
    void OnBtnClick();        // of a marker
    void OnActualBtnClick();  // of the button that it explains
    void OnBattleTipBtnClick(const BattleTipBtn& marker);

    engine::Ref<engine::Button> switchBtn, refreshBtn, skillBtn, waitBtn, rushBtn;  // the markers
    engine::Ref<engine::Node> tipsLabel;
    std::vector<engine::Ref<BattleTipBtn>> battletipBtns;

    BOOST_DESCRIBE_CLASS(BattleTipsGroup, (), (), (),
                         (switchBtn, refreshBtn, skillBtn, waitBtn, rushBtn, tipsLabel, OnActualBtnClick))
};

}  // namespace ZQ
