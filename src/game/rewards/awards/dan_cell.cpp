/*
 * Fills a small award cell from a server award, a table row or a season award. The season award is
 * kept beside the cell with its grade, then drawn as a server award. Both drawing ways set _look
 * and pass through Begin, which clears the former effect before it draws icon and frame.
 */
#include "game/rewards/awards/dan_cell.h"

#include "base/text.h"
#include "data/tables/rewards.h"
#include "engine/node.h"

namespace ZQ {

void DanCell::InitSeasonLeagueAward(const Protocol::Award& award, int boxGrade) {
    _seasonLeagueAward = award;
    _boxGrade = boxGrade;
    InitProtocolAward(ProtocolAwardData(award));
}

void DanCell::InitSDAward(const SDAward& award) {
    _look = AwardLook::Of(award);
    Begin(award.DescriptionId);
    numLabel->text(Str("x", AmountOf(award)));
}

void DanCell::InitProtocolAward(const ProtocolAwardData& award) {
    constexpr float effectWidth = 65;
    _look = AwardLook::Of(award);
    // The effect grows with the icon: one 130 wide gives 130 / 65, a scale of 2.
    if (const auto described = Begin(award.awardDescriptionId))
        _effect.Show(described->effect, node(), static_cast<float>(iconSprite->width()) / effectWidth);
    // The detail of a box is its id, not an amount, so its label is hidden. Begin turns the label
    // on again when the cell is reused.
    numLabel->node()->active(award.awardType != AwardType::Box);
    numLabel->text(Str(AmountOf(award)));
}

std::optional<AwardLook> DanCell::Begin(int awardDescriptionId) {
    ClearEffect();
    numLabel->node()->active(true);
    auto described = AwardLook::Described(awardDescriptionId);
    if (described) described->Draw(iconSprite, frameSprite);
    return described;
}

}  // namespace ZQ
