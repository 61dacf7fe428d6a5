/*
 * Shows how a championship battle ended and passes the clicks on its buttons to the match code.
 */
#include "game/modes/championship/championship_game_end.h"

#include "data/constant.h"
#include "game/match/game_mgr.h"
#include "game/match/result/battle_result_effect.h"
#include "game/match/result/game_end_ui.h"

namespace ZQ {

void ChampionshipGameEnd::Created() {
    confirm->clicked.Add(this, [] {
        if (GameMgr::Instance) GameMgr::Instance->OnGameEndBtnClick();
    });
    addFriend->clicked.Add(this, [this] { GameEndUI::OpenAddFriend(_result); });
    report->clicked.Add(this, [this] { GameEndUI::OpenReport(_result, node()); });
}

void ChampionshipGameEnd::InitResult(const GameResultModel& result) {
    // Kept as a copy because the friend and report buttons use it on a later click.
    _result = result;
    BattleResultEffect::Present(result.result, tex);
    const bool isWon = IsWin(result.result), isLost = IsLoss(result.result);
    const bool isDrawn = result.result == BattleResult::Draw;
    // Any other result leaves light and nodes as they were.
    if (!isWon && !isLost && !isDrawn) return;
    // A draw shares the light of a win.
    lightSprite->spriteName(isLost ? Constant::LOSE_LIGHT : Constant::WIN_LIGHT);
    winGo->active(isWon);
    loseGo->active(isLost);
    drawGO->active(isDrawn);
}

}  // namespace ZQ
