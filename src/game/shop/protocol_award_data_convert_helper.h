#pragma once
#include <vector>

#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

// The awards of a reply as models keep them, and their parts. What comes of an absent list is absent too.
class ProtocolAwardDataConvertHelper {
public:
    static List<ProtocolAwardData> ConvertToProtocolAwardDataList(const List<Protocol::Award>& awardList);

    static int GetGoldAwardData(const std::vector<ProtocolAwardData>& list);  // the sum
    static int GetDiamondAwardData(const std::vector<ProtocolAwardData>& list);
    static const ProtocolAwardData* GetBoxData(const std::vector<ProtocolAwardData>& list);   // the first, or none
    static List<ProtocolCardData> GetCardListAwardData(const List<ProtocolAwardData>& list);  // of cards and boxes
};

}  // namespace ZQ
