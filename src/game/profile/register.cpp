/*
 * Registers the windows, cells and controllers of the profile part in four groups: player info,
 * arena, rankings and records. In each group the component types come first and their controller
 * follows. RegisterProfile does it all in one call and keeps no state of its own.
 */
#include "game/app/start_game.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/controllers.h"
#include "game/profile/arena_controller.h"
#include "game/profile/ladder/arena_ui.h"
#include "game/profile/ladder/arena_upgrade_ui.h"
#include "game/profile/ladder/ranking_battle_scene_cell.h"
#include "game/profile/ladder/ranking_card_cell.h"
#include "game/profile/ladder/ranking_card_info.h"
#include "game/profile/name/rename_ui.h"
#include "game/profile/player_info_controller.h"
#include "game/profile/players/icon_cell.h"
#include "game/profile/players/other_player_info_ui.h"
#include "game/profile/players/player_detail_top_card_info.h"
#include "game/profile/players/player_info_ui.h"
#include "game/profile/players/portrait_change_ui.h"
#include "game/profile/ranking_controller.h"
#include "game/profile/rankings/rank_cell.h"
#include "game/profile/rankings/rank_list_ui.h"
#include "game/profile/rankings/season_league_award_cell.h"
#include "game/profile/rankings/season_league_award_ui.h"
#include "game/profile/rankings/top_ran_cell.h"
#include "game/profile/record_controller.h"
#include "game/profile/records/record_cell.h"
#include "game/profile/records/record_game_panel.h"
#include "game/profile/records/record_panel.h"
#include "game/profile/records/tv_cell.h"

namespace ZQ {

// A new component or controller of this part has to be added to these lists by hand; nothing here
// finds types by itself.
void RegisterProfile() {
    engine::RegisterComponents<IconCell, OtherPlayerInfoUI, PlayerDetailTopCardInfo, PlayerInfoUI, PortraitChangeUI,
                               RenameUI>();
    RegisterController<PlayerInfoController>();
    // addRandomChar belongs to the class and not to one window, so its value would outlast the
    // window; this callback puts it back to false.
    AfterEnd([] { RenameUI::addRandomChar = false; });

    engine::RegisterComponents<ArenaUI, ArenaUpgradeUI, RankingBattleSceneCell, RankingCardCell, RankingCardInfo>();
    RegisterController<ArenaController>();

    engine::RegisterComponents<RankCell, RankListUI, SeasonLeagueAwardCell, SeasonLeagueAwardUI, TopRanCell>();
    RegisterController<RankingController>();

    engine::RegisterComponents<RecordCell, RecordGamePanel, RecordPanel, TVCell>();
    RegisterController<RecordController>();
}

}  // namespace ZQ
