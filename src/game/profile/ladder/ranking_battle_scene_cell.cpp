/*
 * Marks one grade in the strip against the player's own and flies to its page on a click.
 */
#include "game/profile/ladder/ranking_battle_scene_cell.h"

#include "base/text.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/profile/ladder/ranking_card_cell.h"

namespace ZQ {

void RankingBattleSceneCell::Created() { gradeBtn->clicked.Add(this, &RankingBattleSceneCell::OnBtnClick); }

void RankingBattleSceneCell::InitData(int grade, RankingCardCell* cellWindow) {
    _grade = grade;
    _cellWindow = cellWindow;
    const SDGrade* row = SDGrade::GetElement(Str(grade));
    if (gradeLab) gradeLab->text(row ? Str(row->MinScoreRead, "+") : "");
    currentObj->active(grade == Accout::grade());
    // For a player at grade 3, cell 3 shows currentObj, cell 4 shows unlockObj and cell 2 neither.
    if (unlockObj) unlockObj->active(Accout::grade() < grade);
}

void RankingBattleSceneCell::OnBtnClick() {
    // The page already in view is not flown to again.
    if (_cellWindow && _grade != _cellWindow->curShowGrade()) _cellWindow->FlyTo(_grade);
}

}  // namespace ZQ
