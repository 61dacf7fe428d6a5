/*
 * Turns the awards of a server reply into the form that models keep, and picks gold, diamonds,
 * boxes or cards out of the result. The functions hold no state, and the getters work on converted
 * lists.
 */
#include "game/shop/protocol_award_data_convert_helper.h"

#include <algorithm>

namespace ZQ {
namespace {

// Adds up awardDetail over the awards of one type: gold awards of 100 and 50 give 150. A list
// without that type gives 0.
int SumOfAwards(const std::vector<ProtocolAwardData>& list, AwardType type) {
    int sum = 0;
    for (const ProtocolAwardData& award : list)
        if (award.awardType == type) sum += award.awardDetail;
    return sum;
}

}  // namespace

List<ProtocolAwardData> ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(
    const List<Protocol::Award>& awardList) {
    // The range constructor copies elements only, so the presence flag has to be carried over by
    // hand.
    List<ProtocolAwardData> converted(awardList.begin(), awardList.end());
    converted.present(awardList.present());
    return converted;
}

int ProtocolAwardDataConvertHelper::GetGoldAwardData(const std::vector<ProtocolAwardData>& list) {
    return SumOfAwards(list, AwardType::Gold);
}

int ProtocolAwardDataConvertHelper::GetDiamondAwardData(const std::vector<ProtocolAwardData>& list) {
    return SumOfAwards(list, AwardType::Diamond);
}

const ProtocolAwardData* ProtocolAwardDataConvertHelper::GetBoxData(const std::vector<ProtocolAwardData>& list) {
    const auto box = std::ranges::find(list, AwardType::Box, &ProtocolAwardData::awardType);
    // The pointer leads into the caller's list and is valid only while that list lives unchanged.
    return box == list.end() ? nullptr : &*box;
}

List<ProtocolCardData> ProtocolAwardDataConvertHelper::GetCardListAwardData(const List<ProtocolAwardData>& list) {
    List<ProtocolCardData> cards;
    cards.present(list.present());
    for (const ProtocolAwardData& award : list) cards.insert(cards.end(), award.cardList.begin(), award.cardList.end());
    return cards;
}

}  // namespace ZQ
