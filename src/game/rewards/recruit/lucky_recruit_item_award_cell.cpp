/*
 * Draws one award: its look, if one is described, and its amount, so that 5 reads "x5".
 */
#include "game/rewards/recruit/lucky_recruit_item_award_cell.h"

#include "base/text.h"
#include "data/tables/rewards.h"
#include "game/rewards/awards/award_look.h"

namespace ZQ {

void LuckyRecruitItemAwardCell::Init(const SDAward& award) {
    if (const auto look = AwardLook::Described(award.DescriptionId)) look->Draw(icon, frameSprite);
    count->text(Str("x", AmountOf(award)));
}

}  // namespace ZQ
