/*
 * Draws an award by its look on offer, with an empty icon and name when it has none.
 */
#include "game/shop/window/sale_promotion_item.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

void SalePromotionItem::Init(const ProtocolAwardData& award) {
    index = static_cast<int>(award.awardType);
    const auto look = AwardLook::OnOffer(award);
    iconSprite->spriteName(look ? look->icon : "");
    nameLabel->text(look ? IDSHelper::GetText(look->name) : "");
    // A box shows no amount; other awards switch the label back on when the cell is reused.
    numLabel->node()->active(award.awardType != AwardType::Box);
    numLabel->text(Str(AmountOf(award)));
}

}  // namespace ZQ
