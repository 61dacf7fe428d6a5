/*
 * Gives a single award its look and the text of its amount, for the cells and windows that show
 * it.
 */
#include "game/modes/championship/awards/single_award.h"

#include "base/log.h"
#include "base/text.h"
#include "data/ids_helper.h"

namespace ZQ {

std::optional<AwardLook> SingleAward::Look() const {
    const auto look = AwardLook::OnOffer(award);
    if (!look) EngineLog("The championship's award for ", index, " wins has no look");
    return look;
}

std::string SingleAward::AmountText() const {
    switch (award.awardType) {
        // These count as one, whatever amount the award carries. The default branch asks AmountOf,
        // so 50 gives "X 50".
        case AwardType::Box:
        case AwardType::DoubleCards:
        case AwardType::MonthCard:
            return "X 1";
        case AwardType::Turntable: {
            const auto look = AwardLook::Described(award.awardDescriptionId);
            return look ? IDSHelper::GetText(look->description) : "";
        }
        default:
            return Str("X ", AmountOf(award));
    }
}

}  // namespace ZQ
