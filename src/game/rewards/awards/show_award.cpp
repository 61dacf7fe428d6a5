/*
 * Turns a row of the award table into the object that an award cell displays. The type of the row
 * decides which class is built and what its details mean.
 */
#include "game/rewards/awards/show_award.h"

#include "data/tables/rewards.h"
#include "net/messages/award.h"

namespace ZQ {

ShowAward::ShowAward(int type, int count, int desID)
    : awardType(static_cast<AwardType>(type)), count(count), awardDescriptionId(desID) {}

// A box row holds the box id in detail 0 and counts as one. A card row with the details 12 and 3
// becomes card 12, three times. For the rest detail 0 is the amount.
std::unique_ptr<ShowAward> ShowAward::Of(const SDAward& row) {
    switch (static_cast<AwardType>(row.Type)) {
        case AwardType::Box:
            return std::make_unique<ShowBoxAward>(row.Type, 1, DetailOf(row, 0), row.DescriptionId);
        case AwardType::Card:
            return std::make_unique<ShowCardAward>(row.Type, DetailOf(row, 1), DetailOf(row, 0));
        default:
            return std::make_unique<ShowCommonAward>(row.Type, DetailOf(row, 0), row.DescriptionId);
    }
}

std::optional<AwardLook> ShowAward::look() const { return AwardLook::Described(awardDescriptionId); }

ShowCommonAward::ShowCommonAward(int type, int detail, int desID) : ShowAward(type, detail, desID) {
    // The detail of these two is not a number of pieces, so it is replaced by 1.
    if (awardType == AwardType::MonthCard || awardType == AwardType::DoubleCards) count = 1;
}

}  // namespace ZQ
