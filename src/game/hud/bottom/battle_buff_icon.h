#pragma once
#include "engine/widget.h"

namespace ZQ {

class Buff;

// One of the buffs on the selected unit.
class BattleBuffIcon : public engine::Component {
public:
    static constexpr const char* BATTLE_BUFF_ICON_NAME = "bufficon";

    void InitData(const Buff& buff);  // one that has a row of SDBuff

private:
    engine::Ref<engine::Sprite> icon;

    BOOST_DESCRIBE_CLASS(BattleBuffIcon, (), (), (), (icon))
};

}  // namespace ZQ
