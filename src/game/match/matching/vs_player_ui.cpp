/*
 * Fills one player's half, choosing its labels and nodes by whether the battle is a championship
 * and whether it is a record.
 */
#include "game/match/matching/vs_player_ui.h"

#include "base/text.h"
#include "data/tables/battle.h"
#include "game/match/game_mgr.h"

namespace ZQ {

void VSPlayerUI::InitData(const VSPlayerData& data) {
    const bool isChampionship = FightCommonMgr::isChampionShips(GameMgr::Instance->sdbattle()->BattleType);
    // Only a championship record hides the score; the name then goes to recordPlayerName, while
    // playerName is switched off.
    const bool showsScore = !(isChampionship && GameMgr::Instance->isRecord());  // a record does not keep the wins
    playerIcon->spriteName(data.playerIcon);
    playerName->node()->active(showsScore);
    recordPlayerName->node()->active(!showsScore);
    (showsScore ? playerName : recordPlayerName)->text(data.playerName);
    playerScore->active(showsScore);
    championshipObj->active(showsScore && isChampionship);
    battleObj->active(!isChampionship);
    (isChampionship ? winCount : playerIngtergral)->text(Str(data.playerIntergral));
}

}  // namespace ZQ
