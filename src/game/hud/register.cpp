#include "game/hud/battle_show_panel.h"
#include "game/hud/break_through_ui.h"
#include "game/hud/hp_bar.h"

namespace ZQ {

void RegisterBattleHud() { engine::RegisterComponents<HPBar, HpBarPanel, BreakThroughUI, BattleShowPanel>(); }

}  // namespace ZQ
