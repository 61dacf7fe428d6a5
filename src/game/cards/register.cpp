#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/card_ui.h"
#include "game/cards/cells/skill_card_info.h"
#include "game/cards/cells/skill_cell.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/display_stage_mgr.h"
#include "game/core/ui/controllers.h"

namespace ZQ {

void RegisterCards() {
    RegisterController<CardUIController>();
    RegisterController<BattleGroupController>();
    engine::RegisterComponents<DisplayStageMgr, UpgradeProgress, CardUI, SkillCell, SkillCardInfo>();
}

}  // namespace ZQ
