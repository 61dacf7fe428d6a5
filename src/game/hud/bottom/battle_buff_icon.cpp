/*
 * Puts the picture named in a buff's table row on its icon.
 */
#include "game/hud/bottom/battle_buff_icon.h"

#include "battle/units/buff.h"
#include "data/tables/battle.h"

namespace ZQ {

void BattleBuffIcon::InitData(const Buff& buff) { icon->spriteName(buff.sdBuff()->BuffIcon); }

}  // namespace ZQ
