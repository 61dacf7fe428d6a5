/*
 * Fills the window with the wins, icon, amount and name of one award; without a look only the wins
 * are shown.
 */
#include "game/modes/championship/awards/single_award_info_ui.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/modes/championship/awards/single_award.h"

namespace ZQ {

void SingleAwardInfoUI::Refresh(const SingleAward& single) {
    winCntLabel->text(Format(_defaultStr, single.index));
    const auto look = single.Look();
    iconSprite1->spriteName(look ? look->icon : "");
    numLabel1->text(look ? single.AmountText() : "");
    nameLable->text(look ? IDSHelper::GetText(look->name) : "");
}

}  // namespace ZQ
