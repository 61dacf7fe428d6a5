/*
 * Builds the two kinds of entry; each sets the icon name itself, since the base class leaves it
 * empty.
 */
#include "game/rewards/awards/item_award_data.h"

#include "data/tables/cards.h"
#include "game/rewards/awards/award_look.h"

namespace ZQ {

ItemAwardCardData::ItemAwardCardData(int count, int cardID, ItemAwardType type, int ratio)
    : ItemAwardData(count, type, ratio), _cardID(cardID), _sdCard(CollectedCardRow(cardID)) {
    // An id without a row leaves the icon name empty and sdCard() null, which readers must test.
    if (_sdCard) _iconName = _sdCard->Portrait;
}

ItemAwardCurrency::ItemAwardCurrency(int count, ItemAwardType type, std::string iconName, int ratio,
                                     int awardDescriptionID)
    : ItemAwardData(count, type, ratio), _awardDescriptionID(awardDescriptionID) {
    _iconName = std::move(iconName);
}

}  // namespace ZQ
