/*
 * Makes the components of the battle display known to the engine in one call.
 */
#include "battle/hud/battle_show_panel.h"
#include "battle/hud/break_through_ui.h"
#include "battle/hud/hp_bar.h"

namespace ZQ {

void RegisterBattleHud() { engine::RegisterComponents<HPBar, HpBarPanel, BreakThroughUI, BattleShowPanel>(); }

}  // namespace ZQ
