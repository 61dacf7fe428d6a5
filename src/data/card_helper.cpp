/*
 * Converts between card numbers and row ids and finds the rows of cards.
 */
#include "data/card_helper.h"

#include "base/text.h"
#include "data/tables/cards.h"

namespace ZQ {

std::string CardHelper::ConvertCardToCid(const std::string& cardID) {
    return cardID.size() < 4 ? cardID : cardID.substr(cardID.size() - 3);
}

// Adding 1000 supplies the leading zeros: 7 becomes "1007", whose last three characters are "007".
std::string CardHelper::ConvertCardToCid(int serverCardID) { return ConvertCardToCid(Str(serverCardID + 1000LL)); }

bool CardHelper::IsMercenaryCard(const std::string& cardID) {
    const SDHeroCard* row = SDHeroCard::GetElement(cardID);
    return row && row->Lansquenet == 1;
}

const SDCard* CardHelper::GetSDCardElement(int cardID, int level) {
    return SDCard::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(level, cardID));
}

// Level 3 of card 7 is "3007"; the LL makes the sum 64-bit.
std::string SDStaticDataHelper::GetSDDataIDByLevelAndCid(int level, int cid) { return Str(level * 1000LL + cid); }

}  // namespace ZQ
