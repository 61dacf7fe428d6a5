#include "game/hud/bottom/battle_buff_icon.h"

#include "battle/units/buff.h"
#include "data/tables/battle.h"
#include "engine/node.h"
#include "game/core/widgets/battle_pressed_btns.h"

namespace ZQ {

void BattleBuffIcon::Created() {
    node()->Get<BattlePressedBtns>()->OnBtnPress = [this](BattlePressedBtns*, bool held) { _showBuffInfo = held; };
}

void BattleBuffIcon::InitData(const Buff& buff) { icon->spriteName(buff.sdBuff()->BuffIcon); }

}  // namespace ZQ
