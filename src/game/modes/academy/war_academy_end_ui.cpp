/*
 * Shows the outcome of a stage with its light, a note and one of two end menus. InitResult takes
 * the stage from the running battle, so a WarAcademyGameMgr with a table row must be current when
 * it is called.
 */
#include "game/modes/academy/war_academy_end_ui.h"

#include "data/ids_helper.h"
#include "data/tables/modes.h"
#include "game/match/result/battle_result_effect.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {

void WarAcademyEndUI::InitResult(const GameResultModel& result) {
    BattleResultEffect::Present(result.result, tex);
    BattleResultEffect::SetLight(result, *lightSprite);
    const WarAcademyGameMgr& battle = *WarAcademyGameMgr::Current();
    const SDTraining& stage = *battle.training();
    stageNote->node()->active(result.chapter == 0);
    stageNote->text(IDSHelper::GetText(result.result == BattleResult::Win ? stage.Name : stage.BriefTips));
    const bool onceAgain = OffersOnceAgain(battle);
    endMenuUI->node()->active(!onceAgain);
    oaEndMenuUI->node()->active(onceAgain);
    (onceAgain ? oaEndMenuUI.get() : endMenuUI.get())->Init(result, node());
}

// A new lesson of the prologue leads on, not back.
bool WarAcademyEndUI::OffersOnceAgain(const WarAcademyGameMgr& battle) {
    // isFirstChallenge was settled when the stage was set, so booking the win in the meantime does
    // not change which menu appears.
    return WarAcademyController::instance && (battle.training()->Chapter != 0 || !battle.isFirstChallenge());
}

}  // namespace ZQ
