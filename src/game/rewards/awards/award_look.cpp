/*
 * Turns awards and cards into what a cell shows: a look made of text ids, sprite names and an
 * effect, and a number. An award leads to a table row, either by its description id or, for a
 * card, by the card's id and level. A missing row gives no look, so callers must check for it.
 * Table awards keep their numbers as text in Detail, server awards in a field and a card list.
 */
#include "game/rewards/awards/award_look.h"

#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"
#include "engine/widget.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

std::optional<AwardLook> AwardLook::Described(int awardDescriptionId) {
    const SDAwardDescription* row = SDAwardDescription::GetElement(Str(awardDescriptionId));
    if (!row) return std::nullopt;
    return AwardLook{row->DisplayName, row->DisplayDescription, row->IconName, row->Frame, row->Effect};
}

std::optional<AwardLook> AwardLook::OfCard(int cardID) { return OfCard(CollectedCardRow(cardID)); }

std::optional<AwardLook> AwardLook::OfCard(const SDCard* row) {
    if (!row) return std::nullopt;
    return AwardLook{row->Name, row->BriefDescribe, row->Portrait, PortraitFrameSprite(row->Rarity), ""};
}

std::optional<AwardLook> AwardLook::Of(const SDAward& award) {
    const bool isCard = static_cast<AwardType>(award.Type) == AwardType::Card;
    // For a card, Detail holds the id first and the copies second: with "12" and "3" this is the
    // look of card 12, and AmountOf gives 3.
    return isCard ? OfCard(DetailOf(award, 0)) : Described(award.DescriptionId);
}

std::optional<AwardLook> AwardLook::Of(const ProtocolAwardData& award) {
    // A card award with an empty list falls back to its description here, while OnOffer gives
    // none.
    const bool isCard = award.awardType == AwardType::Card && !award.cardList.empty();
    return isCard ? OfCard(award.cardList.front().cid) : Described(award.awardDescriptionId);
}

std::optional<AwardLook> AwardLook::OnOffer(const ProtocolAwardData& award) {
    if (award.awardType != AwardType::Card) return Described(award.awardDescriptionId);
    return award.cardList.empty() ? std::nullopt : OfCard(CardHelper::GetSDCardElement(award.cardList.front().cid, 1));
}

void AwardLook::Draw(engine::Sprite* iconSprite, engine::Sprite* frameSprite) const {
    if (iconSprite) iconSprite->spriteName(icon);
    if (frameSprite) frameSprite->spriteName(frame);
}

const SDCard* CollectedCardRow(int cardID) {
    const auto& cards = CardUIController::instance;
    // Level 1 steps in both when there is no controller and when the table has no row for the
    // player's level.
    const SDCard* row = cards ? CardHelper::GetSDCardElement(cardID, cards->GetCollectedCardLevel(cardID)) : nullptr;
    return row ? row : CardHelper::GetSDCardElement(cardID, 1);
}

int DetailOf(const SDAward& award, int position) {
    // The position must not be negative. A place past the end and a text that is no number both
    // give 0.
    if (position >= std::ssize(award.Detail)) return 0;
    return ParseNumber<int>(award.Detail[position]).value_or(0);
}

int AmountOf(const SDAward& award) {
    switch (static_cast<AwardType>(award.Type)) {
        case AwardType::Box:
        case AwardType::MonthCard:
        case AwardType::DoubleCards:
            return 1;
        case AwardType::Card:
            return DetailOf(award, 1);
        default:
            return DetailOf(award, 0);
    }
}

int AmountOf(const ProtocolAwardData& award) {
    if (award.awardType != AwardType::Card) return award.awardDetail;
    return award.cardList.empty() ? 0 : award.cardList.front().count;
}

}  // namespace ZQ
