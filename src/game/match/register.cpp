/*
 * Gathers the registrations of the battle view behind one public function, RegisterBattleView. It
 * registers the components of the battlefield itself, then calls two local helpers, for matching
 * and for the windows after a battle, and last the functions for fight pushes and debug battles.
 * The lists are written out by hand, so a new component, controller or state has to be added to
 * the one it belongs to.
 */
#include "game/app/game_state_controller.h"
#include "game/core/ui/controllers.h"
#include "game/match/chain_lighting.h"
#include "game/match/character_component.h"
#include "game/match/debug/debug_battles.h"
#include "game/match/fight_pushes.h"
#include "game/match/fog_of_war_controller.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/match/matching/match_state.h"
#include "game/match/matching/match_tips_cell.h"
#include "game/match/matching/matching_panel.h"
#include "game/match/matching/matching_panel_controller.h"
#include "game/match/matching/on_all_player_ready_state.h"
#include "game/match/matching/on_mathced_state.h"
#include "game/match/matching/vs_panel_controller.h"
#include "game/match/report/battle_report_sort_btn.h"
#include "game/match/report/battle_report_ui.h"
#include "game/match/result/battle_result_effect.h"
#include "game/match/result/game_end_animation_callback.h"
#include "game/match/result/game_end_ui.h"
#include "game/match/result/get_new_card_ui.h"
#include "game/match/result/once_again_end_menu_ui.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_group.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ {
namespace {

void RegisterMatching() {
    // Parts are listed as well as whole windows: VSPlayerUI stands beside the VSPanelController
    // that refers to it.
    engine::RegisterComponents<MatchingPanel, MatchTips, MatchTipsCell, VSPanelController, VSPlayerUI>();
    RegisterController<MatchingPanelController>();
    // Ties each state's enum value to the class that runs it, so code that changes state needs the
    // value alone: asking for OnMatched leads to OnMathcedState.
    GameStateController::Register<MatchState>(GameStateType::Match);
    GameStateController::Register<OnMathcedState>(GameStateType::OnMatched);
    GameStateController::Register<OnAllPlayerReadyState>(GameStateType::OnAllPlayerReady);
}

void RegisterEndWindows() {
    engine::RegisterComponents<GameEndUI, GameEndAnimationCallback, BattleResultEffect, EndMenuUI, OnceAgainEndMenuUI,
                               GetNewCardUI>();
    engine::RegisterComponents<BattleReportUI, BattleReportPlayerInfoUI, BattleReportCharacterInfoUI,
                               BattleReportCharacterInfoCell, BattleReportGrid, BattleReportSortBtn>();
}

}  // namespace

void RegisterBattleView() {
    engine::RegisterComponents<CharacterComponent, ChainLighting, SubStrateComponent, SubStrateGroup,
                               SubStrateHomeBase>();
    engine::RegisterComponents<FogOfWarMgr, FogOfWarController>();
    RegisterMatching();
    RegisterEndWindows();
    RegisterFightPushes();
    RegisterDebugBattles();
}

}  // namespace ZQ
