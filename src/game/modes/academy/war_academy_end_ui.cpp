#include "game/modes/academy/war_academy_end_ui.h"

#include "data/tables/modes.h"
#include "game/match/result/battle_result_effect.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {

void WarAcademyEndUI::InitResult(const GameResultModel& result) {
    BattleResultEffect::Present(result.result, tex);
    BattleResultEffect::SetLight(result, *lightSprite);
    const bool onceAgain = OffersOnceAgain();
    endMenuUI->node()->active(!onceAgain);
    oaEndMenuUI->node()->active(onceAgain);
    (onceAgain ? oaEndMenuUI.get() : endMenuUI.get())->Init(result, node());
}

// A new lesson of the prologue leads on, not back.
bool WarAcademyEndUI::OffersOnceAgain() {
    const WarAcademyGameMgr* battle = WarAcademyGameMgr::Current();
    if (!WarAcademyController::instance || !battle) return false;
    return battle->training()->Chapter != 0 || !battle->isFirstChallenge();
}

}  // namespace ZQ
