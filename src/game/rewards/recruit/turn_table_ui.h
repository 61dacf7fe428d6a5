#pragma once
#include <functional>
#include <vector>

#include "game/rewards/recruit/rotary_mgr.h"
#include "game/rewards/recruit/turn_cell.h"

namespace ZQ {

namespace Protocol {
struct RouletteData;
}

// The wheel, for one spin that the server has decided. Its layout lies in Constant::UI_CHAMPIONSHIP_UI_PATH.
class TurnTableUI : public UIBaseWindow {
public:
    static constexpr const char* TURN_TABLE_UI_PREFAB_NAME = "TurnTableUI";

    // The callback runs when it stands still, and destroys it. Without awards nothing turns, and the answer is false.
    bool Refresh(const Protocol::RouletteData& rData, std::function<void()> turnFinishedCallback);

private:
    engine::Ref<RotaryMgr> rotaryMgr;
    std::vector<engine::Ref<TurnCell>> turnList;

    BOOST_DESCRIBE_CLASS(TurnTableUI, (UIBaseWindow), (), (), (rotaryMgr, turnList))
};

}  // namespace ZQ
