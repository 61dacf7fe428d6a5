/*
 * Fills the end window of a training battle and decides where its confirm button leads: to the new
 * cards if there are some, else straight out through GameMgr.
 */
#include "game/guide/training/trainning_game_end_ui.h"

#include "base/text.h"
#include "game/match/game_mgr.h"
#include "game/match/result/battle_result_effect.h"
#include "game/match/result/game_result_model.h"
#include "game/match/result/get_new_card_ui.h"

namespace ZQ {

void TrainningGameEndUI::Created() {
    goldSprite->active(false);
    confirm->clicked.Add(this, &TrainningGameEndUI::OnConfirmClick);
}

void TrainningGameEndUI::InitResult(const GameResultModel& result) {
    // Kept for OnConfirmClick, which runs after the result has been handed over.
    _newCards = result.cardsCid;
    BattleResultEffect::Present(result.result, tex);
    BattleResultEffect::SetLight(result, *lightSprite);
    // A reward of 0 hides its node, though the label is still written.
    goldSprite->active(result.gold > 0);
    gold->text(Str(result.gold));
    diamondSprite->active(result.diamond > 0);
    diamond->text(Str(result.diamond));
}

void TrainningGameEndUI::OnConfirmClick() {
    if (_newCards.empty()) return GameMgr::Instance->OnGameEndBtnClick();
    DestroyUI();
    GetNewCardUI::Open(_newCards);
}

}  // namespace ZQ
