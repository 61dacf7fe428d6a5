/*
 * Makes the academy's windows, map cells and battle panels known to the engine as components, and
 * then registers the controller that opens the windows. WarAcademyGameMgr is not in the list, so
 * registering that one is not done here.
 */
#include "game/core/ui/controllers.h"
#include "game/modes/academy/train_display_stage_mgr.h"
#include "game/modes/academy/war_academy_battle_panel.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_end_ui.h"
#include "game/modes/academy/war_academy_star_award_ui.h"
#include "game/modes/academy/war_academy_ui.h"
#include "game/modes/academy/war_chapter_ui.h"
#include "game/modes/academy/war_check_info_ui.h"
#include "game/modes/academy/war_stage_cell.h"

namespace ZQ {

void RegisterAcademy() {
    engine::RegisterComponents<WarAcademyUI, WarChapterUI, WarStageCell, WarCheckInfoUI, WarAcademyStarAwardUI,
                               TrainDisplayStageMgr, WarAcademyBattlePanel, WarAcademyEndUI>();
    RegisterController<WarAcademyController>();
}

}  // namespace ZQ
