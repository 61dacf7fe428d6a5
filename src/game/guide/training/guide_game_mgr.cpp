/*
 * Opens the end window of a training battle and, if that worked, fills it with the result.
 */
#include "game/guide/training/guide_game_mgr.h"

#include "game/guide/training/trainning_game_end_ui.h"

namespace ZQ {

void GuideGameMgr::OpenGameEndUIDirectly(const GameResultModel& result) {
    _gameEndUI = OpenBattleWindow(TrainningGameEndUI::UI_NAME);
    if (_gameEndUI) _gameEndUI->Get<TrainningGameEndUI>()->InitResult(result);
}

}  // namespace ZQ
