/*
 * Builds a two-player battle on the device in a fixed order: players, then their cards, then the
 * base manager, the HUD and the clock.
 */
#include "game/match/debug/debug_game_mgr.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/team.h"
#include "data/constant.h"
#include "game/match/fog_of_war_mgr.h"

namespace ZQ {

void DebugGameMgr::BeginAgainst(int numberID, bool isAI) {
    PlayerMgr::instance->InitPlayer("player1", 1, false, 1, 1, TeamNum::team_left);
    PlayerMgr::instance->InitPlayer("ai", numberID, isAI, 2, 1, TeamNum::team_right);
    PlayerMgr::instance->InitOwnPlayer();
    // Before the HUD opens, which shows the hand.
    CardDataMgr::instance->LoadUserCard(Constant::DEBUG_BATTLE_ID);
    // Must be the number given to InitPlayer above, so that the cards reach the second player.
    CardDataMgr::instance->LoadOtherUserCard(numberID, Constant::DEBUG_BATTLE_ID);
    CardDataMgr::instance->InitPlayerCards();

    GameMgr::Init();
    InitBattleUI();
    BeginLocalClock();
    if (FogOfWarMgr::instance) FogOfWarMgr::instance->CloseFogOfWar();
}

}  // namespace ZQ
