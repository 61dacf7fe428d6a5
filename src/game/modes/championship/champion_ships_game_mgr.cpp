/*
 * Runs the battle's frames until the game is over, then opens the end window. The controller is
 * told of the result even if that window could not be opened.
 */
#include "game/modes/championship/champion_ships_game_mgr.h"

#include "game/core/ui/controllers.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_game_end.h"

namespace ZQ {

void ChampionShipsGameMgr::Frame() {
    if (!gameOver()) OnRenderFrameIfConnected();
}

void ChampionShipsGameMgr::OpenGameEndUIDirectly(const GameResultModel& result) {
    _gameEndUI = OpenBattleWindow("ChampionshipGameEnd");
    if (_gameEndUI) _gameEndUI->Get<ChampionshipGameEnd>()->InitResult(result);
    MakeController<ChampionshipController>().SetChampionshipResult(result.result);
}

}  // namespace ZQ
