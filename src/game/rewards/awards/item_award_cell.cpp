/*
 * Draws one entry of the award window and reveals it with a sound. Init fills the cell while its
 * content is hidden; PlayEffect then starts the sound and a routine that shows the content a
 * moment later. Init also settles whether the card is a legend, which later decides the sound and
 * the vibration, so it must run before PlayEffect.
 */
#include "game/rewards/awards/item_award_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/host.h"
#include "engine/node.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_types.h"
#include "game/core/audio/audio_mgr.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {
namespace {

// Only the three upper rarities have a halo; for the others the empty name stands for no effect.
const char* HaloOf(RarityType rarity) {
    switch (rarity) {
        case RarityType::legend:
            return "FX_UI_Halo_Gloden";
        case RarityType::epic:
            return "FX_UI_Halo_Purple";
        case RarityType::Rare:
            return "FX_UI_Halo_Blue";
        default:
            return "";
    }
}

}  // namespace

void ItemAwardCell::Init(const ItemAwardData& entry) {
    // A cell may be filled again while its last reveal still waits. Left running, that routine
    // would show the new content too early.
    CoroutineHelper::StopCoroutineBehaviour(_showing);
    content->active(false);
    count->text(Str("x", entry.cnt()));
    icon->spriteName(entry.iconName());
    doubleFlag->active(entry.ratio() > 1);

    AwardLook look;
    _isLegend = false;
    // A card whose row was not found fails this test and is no currency either, so it keeps the
    // blank look and gets no halo.
    if (const auto* card = dynamic_cast<const ItemAwardCardData*>(&entry); card && card->sdCard()) {
        const auto rarity = static_cast<RarityType>(card->sdCard()->Rarity);
        look = *AwardLook::OfCard(card->sdCard());
        look.effect = HaloOf(rarity);
        _isLegend = rarity == RarityType::legend;
    } else if (const auto* currency = dynamic_cast<const ItemAwardCurrency*>(&entry)) {
        // Without a description the blank look stays, while icon and count are still those of the
        // entry.
        look = AwardLook::Described(currency->awardDescriptionID()).value_or(look);
    }
    frameSprite->spriteName(look.frame);
    nameLabel->text(IDSHelper::GetText(look.name));
    _effect.Show(look.effect, iconPosition, 1.5f);
}

void ItemAwardCell::PlayEffect() {
    PlayAudio();
    _showing = CoroutineHelper::StartCoroutineBehaviour(ShowContent(this));
}

engine::Routine ItemAwardCell::ShowContent(engine::Ref<ItemAwardCell> cell) {
    co_await engine::Seconds{0.1f};
    // The cell may be gone after the wait, so the reference is tested before anything is touched.
    if (!cell) co_return;
    cell->content->active(true);
    if (cell->_isLegend) engine::Host::Current().Call({"Device", "Vibrate", {}});
}

void ItemAwardCell::PlayAudio() {
    if (!AudioMgr::instance) return;
    AudioMgr::instance->PlayAudioInstance(_isLegend ? "Audio_ten_extract_bingo" : "Audio_ten_extract");
}

}  // namespace ZQ
