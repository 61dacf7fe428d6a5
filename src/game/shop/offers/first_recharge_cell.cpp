/*
 * Puts one award into words: name, description and count.
 */
#include "game/shop/offers/first_recharge_cell.h"

#include "base/text.h"
#include "data/card_helper.h"
#include "data/ids_helper.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

void FirstRechargeCell::Init(const ProtocolAwardData& award) {
    const bool isCard = award.awardType == AwardType::Card;
    // Guards the front() calls below; the labels then keep their former texts.
    if (isCard && award.cardList.empty()) return;
    // A card award is described by its first card. If no look is found, name and description go
    // blank but the count is still shown.
    const auto look = isCard ? AwardLook::OfCard(CardHelper::GetSDCardElement(award.cardList.front().cid, 1))
                             : AwardLook::Described(award.awardDescriptionId);
    nameLabel->text(look ? IDSHelper::GetText(look->name) : "");
    desLabel->text(look ? IDSHelper::GetText(look->description) : "");
    countLabel->text(Str(isCard ? award.cardList.front().count : award.awardDetail));
}

}  // namespace ZQ
