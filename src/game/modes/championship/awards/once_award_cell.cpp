/*
 * Fills one line of the list with the wins, icon and amount of a single award; without a look the
 * icon and amount are blank.
 */
#include "game/modes/championship/awards/once_award_cell.h"

#include "base/format.h"
#include "base/text.h"
#include "game/modes/championship/awards/single_award.h"

namespace ZQ {

void OnceAwardCell::Init(const SingleAward& data) {
    index = data.index;
    winCountLabel->text(Format(_defaultStr, data.index));
    const auto look = data.Look();
    iconSprite->spriteName(look ? look->icon : "");
    const bool isCard = data.award.awardType == AwardType::Card;
    numLabel->text(!look ? "" : isCard ? Str(AmountOf(data.award)) : data.AmountText());
}

}  // namespace ZQ
