/*
 * Copies a server award into the form that models and cells keep, turning the expiry text into a
 * number; a text that cannot be read as one gives 0.
 */
#include "game/rewards/awards/protocol_award_data.h"

#include "base/text.h"

namespace ZQ {

ProtocolAwardData::ProtocolAwardData(const Protocol::Award& award)
    : awardType(static_cast<AwardType>(award.awardType)),
      awardDetail(award.awardDetail),
      cardList(award.cardList),
      awardDescriptionId(award.awardDescriptionId),
      awardExpiredTime(ParseNumber<long long>(award.awardExpiredTime).value_or(0)),
      awardParamString(award.awardParamString) {}

}  // namespace ZQ
