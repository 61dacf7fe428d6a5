/*
 * Draws a single award with its icon, frame, number and effect, and leaves the cell unchanged if
 * the award has no description.
 */
#include "game/modes/championship/awards/single_award_cell.h"

#include "base/log.h"
#include "base/text.h"
#include "engine/node.h"
#include "game/modes/championship/awards/single_award.h"

namespace ZQ {

void SingleAwardCell::Init(const SingleAward& singleAward) {
    constexpr float widthOfEffects = 65;
    const ProtocolAwardData& award = singleAward.award;
    const auto look = AwardLook::Described(award.awardDescriptionId);
    if (!look) return EngineLog("No description ", award.awardDescriptionId, " of a single award");
    look->Draw(iconSprite, frameSprite);
    numLabel->node()->active(award.awardType != AwardType::Box);
    numLabel->text(Str(AmountOf(award)));
    // The effect is scaled to the icon: one that is 130 wide gives 130 / 65 = 2.
    _effect.Show(look->effect, node(), static_cast<float>(iconSprite->width()) / widthOfEffects);
}

}  // namespace ZQ
