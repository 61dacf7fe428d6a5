/*
 * Draws an award as a card or a box, and shows the state of a wrapped gift through separate
 * switches for opened, highlighted and missed. A card award is represented by its first card
 * alone, whose name, picture and frame InitInfo looks up by id.
 */
#include "game/rewards/gifts/nested_box_card_cell.h"

#include "base/text.h"
#include "data/card_helper.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/animation.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

void NestedBoxCardCell::InitAward(const ProtocolAwardData& award) {
    if (award.awardType == AwardType::Card && !award.cardList.empty()) {
        cardNum->text(Str(award.cardList.front().count));
        // The count is already set here, so an id without a row changes the number but leaves the
        // old name and pictures.
        InitInfo(award.cardList.front().cid);
    } else if (award.awardType == AwardType::Box) {
        cardNum->text("1");
        const auto look = AwardLook::Of(award);
        if (!look) return;
        look->Draw(cardSprite, cardFrame);
        cardName->text(IDSHelper::GetText(look->name));
    }
}

void NestedBoxCardCell::InitInfo(int cid) {
    constexpr const char* frames[] = {"card_c", "card_b", "card_p", "card_o"};  // by rarity
    const SDCard* row = CardHelper::GetSDCardElement(cid, 1);
    if (!row) return;
    cardName->text(IDSHelper::GetText(row->Name));
    cardSprite->spriteName(row->IconName);
    // Rarity counts from 1 and the array from 0: rarity 3 gives frames[2], "card_p". The range
    // test keeps other values from reading outside the array.
    cardFrame->spriteName(row->Rarity >= 1 && row->Rarity <= std::ssize(frames) ? frames[row->Rarity - 1] : "");
}

void NestedBoxCardCell::SetBoxState(bool open) {
    boxOpen->active(open);
    boxClose->node()->active(!open);
}

void NestedBoxCardCell::SetEffectActive(bool active) {
    boxLight->active(active);
    effect->active(active);
    if (auto* animator = boxClose->node()->Get<engine::Animator>()) animator->enabled(active);
}

// Sets a colour in both cases, so a cell used again loses the black of a missed gift.
void NestedBoxCardCell::SetMissed(bool missed) { boxClose->colour(missed ? Colour{0, 0, 0, 1} : Colour{}); }

}  // namespace ZQ
