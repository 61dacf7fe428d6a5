/*
 * Fills one place of the wheel from a server award: the box colour from its rarity, the picture
 * from its card or its description, and the amount.
 */
#include "game/rewards/recruit/turn_cell.h"

#include "base/text.h"
#include "data/card_helper.h"
#include "engine/node.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

void TurnCell::Init(const Protocol::RouletteAward& award) {
    constexpr const char* colours[] = {"box_hui", "box_lanse", "box_zi", "box_cheng"};  // by rarity
    // Rarity 1 to 4 picks entry 0 to 3, so 3 gives box_zi; the range check keeps other values from
    // indexing the array.
    raritySprite->spriteName(award.rarity >= 1 && award.rarity <= std::ssize(colours) ? colours[award.rarity - 1] : "");

    const ProtocolAwardData data(award);
    // An award of type Card with an empty list falls back to its description, as front() needs an
    // element.
    const bool isCard = data.awardType == AwardType::Card && !data.cardList.empty();
    const auto look = isCard ? AwardLook::OfCard(CardHelper::GetSDCardElement(data.cardList.front().cid, 1))
                             : AwardLook::Described(data.awardDescriptionId);
    if (look) look->Draw(iconSprite, frameSprite);
    numLabel->node()->active(data.awardType != AwardType::Box);
    numLabel->text(Str(AmountOf(data)));
}

}  // namespace ZQ
