/*
 * Makes the championship known to the rest of the game: its controller, the components of its
 * windows and one developer button. RegisterModes calls RegisterChampionship together with the
 * other modes. The button leads to ShowLastSingleAward, which opens the award window on the
 * model's win limit.
 */
#include "game/account/main_ui.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/modes/championship/awards/championship_award_ui.h"
#include "game/modes/championship/awards/current_award_ui.h"
#include "game/modes/championship/awards/evolut_final_award_ui.h"
#include "game/modes/championship/awards/once_award_cell.h"
#include "game/modes/championship/awards/single_award_cell.h"
#include "game/modes/championship/awards/single_award_info_ui.h"
#include "game/modes/championship/awards/win_award_button.h"
#include "game/modes/championship/championship_anima_callback.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_enroll_ui.h"
#include "game/modes/championship/championship_game_end.h"
#include "game/modes/championship/championship_game_ui.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/modes/championship/championship_record_panel.h"
#include "game/modes/championship/championship_relife_ui.h"
#include "game/modes/championship/join_championship_ui.h"
#include "game/modes/championship/lose_count_ui.h"
#include "game/modes/championship/num_anim_con.h"
#include "game/modes/championship/win_count_process.h"
#include "game/modes/championship/win_count_ui.h"

namespace ZQ {
namespace {

// Takes winLimit and not the player's current count, so the top award can be seen whatever the
// state of the run. The cell is made only if Open gives a window.
void ShowLastSingleAward() {
    if (auto* window = UIManager::Open<ChampionshipAwardUI>(ChampionshipHelper::PathOf("ChampionshipAwardUI"), true))
        window->CreatePopularCell(ChampionshipHelper::Model().winLimit());
}

}  // namespace

void RegisterChampionship() {
    RegisterController<ChampionshipController>();
    engine::RegisterComponents<ChampionshipEnrollUI, JoinChampionshipUI, FinalAwardUI, EvolutFinalAwardUI,
                               OnceAwardCell>();
    engine::RegisterComponents<ChampionshipGameUI, WinAwardButton, SingleAwardInfoUI, CurrentAwardUI, WinCountUI,
                               NumAnimCon, ChampionshipAnimaCallback, WinCountProcess, LoseCountUI, LoseCountIterm>();
    engine::RegisterComponents<ChampionshipRelifeUI, ChampionshipRecordPanel, ChampionshipGameEnd>();

    engine::RegisterComponents<ChampionshipAwardUI, SingleAwardCell>();
    // The last argument is the button's condition: both the controller and the main screen must
    // exist. ShowLastSingleAward asks for the championship model without a test of its own, so it
    // relies on this.
    RegisterDeveloperButton("Championship award", ShowLastSingleAward,
                            [] { return ChampionshipController::instance && MainUI::instance; });
}

}  // namespace ZQ
