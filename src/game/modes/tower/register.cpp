/*
 * Makes the tower known to the game: its controller, its components and the maker of its battle
 * rules.
 */
#include "game/core/ui/controllers.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/modes/tower/tower_award.h"
#include "game/modes/tower/tower_card_info.h"
#include "game/modes/tower/tower_climb_battle_mgr.h"
#include "game/modes/tower/tower_next_wave_card_list.h"
#include "game/modes/tower/tower_panel.h"
#include "game/modes/tower/tower_panel_animator.h"
#include "game/modes/tower/tower_panel_controller.h"
#include "game/modes/tower/tower_ui.h"
#include "game/modes/tower/tower_ui_next_wave_icon.h"

namespace ZQ {

void RegisterTower() {
    RegisterController<TowerPanelController>();
    engine::RegisterComponents<TowerPanel, TowerAward, TowerPanelAnimator>();

    // A battle of type climbtower gets a new manager from each call of this maker, so no wave
    // count or salary carries over from an earlier climb.
    BattleMgr::SetMaker(BattleType::climbtower,
                        []() -> std::shared_ptr<BattleMgr> { return std::make_shared<TowerClimbBattleMgr>(); });
    engine::RegisterComponents<TowerUI, TowerNextWaveCardList, TowerUINextWaveIcon, TowerCardInfo>();
}

}  // namespace ZQ
