/*
 * Draws one award as icon, frame and number, from a ShowAward, a table row or a server award. Each
 * way ends in Draw, which also keeps the look that an info box reads through AwardView.
 */
#include "game/rewards/awards/award_cell.h"

#include "base/text.h"
#include "data/tables/rewards.h"
#include "engine/node.h"
#include "game/rewards/awards/show_award.h"

namespace ZQ {
namespace {

// Goes by the order of the enum: Box, Talent and whatever lies between them fit.
bool FitsAwardCell(AwardType type) { return type >= AwardType::Box && type <= AwardType::Talent; }

}  // namespace

void AwardCell::Init(const ShowAward& showAward) {
    if (FitsAwardCell(showAward.awardType)) Draw(showAward.look(), Str(showAward.count));
}

void AwardCell::Init(int awardID) {
    _award = SDAward::GetElement(Str(awardID));
    if (_award) RefreshByAwardID();
}

void AwardCell::InitProtocolAward(const ProtocolAwardData& award) {
    _protocolAward = award;
    RefreshProtocolAward();
}

void AwardCell::RefreshByAwardID() {
    const auto type = static_cast<AwardType>(_award->Type);
    auto look = AwardLook::Of(*_award);
    // A box without a look is not drawn at all, while another fitting type without one still gets
    // its number.
    if (!FitsAwardCell(type) || (type == AwardType::Box && !look)) return;
    const bool isOnePiece = type == AwardType::Box || type == AwardType::MonthCard || type == AwardType::DoubleCards;
    Draw(std::move(look), isOnePiece ? "x1" : Str(AmountOf(*_award)));
}

void AwardCell::RefreshProtocolAward() {
    Draw(AwardLook::Described(_protocolAward.awardDescriptionId), Str(AmountOf(_protocolAward)));
    // Draw has just kept the described look. For a card award the info box is to tell of its first
    // card, though the icon stays the described one.
    _look = AwardLook::Of(_protocolAward);
    // Must follow Draw, which turns the label on.
    numLabel->node()->active(_protocolAward.awardType != AwardType::Box);
}

void AwardCell::Draw(std::optional<AwardLook> look, const std::string& count) {
    _look = std::move(look);
    if (_look) _look->Draw(iconSprite, frameSprite);
    numLabel->node()->active(true);
    numLabel->text(count);
}

}  // namespace ZQ
