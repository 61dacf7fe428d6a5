/*
 * Shows the single award for a number of wins in its cell, which stays as it was when the model
 * has no award for that number.
 */
#include "game/modes/championship/awards/championship_award_ui.h"

#include "game/modes/championship/awards/single_award_cell.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"

namespace ZQ {

void ChampionshipAwardUI::Created() {
    Init();
    closeBtn->clicked.Add(this, [this] { CloseUI(); });
}

void ChampionshipAwardUI::CreatePopularCell(int winCount) {
    if (const SingleAward* award = ChampionshipHelper::Model().SingleAwardFor(winCount)) singleAwardCell->Init(*award);
}

}  // namespace ZQ
