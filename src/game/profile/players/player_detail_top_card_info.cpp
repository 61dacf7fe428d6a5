/*
 * Shows a deck card as a portrait with a frame for its rarity, and passes a hold on to the profile
 * controller, which finds the window around it.
 */
#include "game/profile/players/player_detail_top_card_info.h"

#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/profile/player_info_controller.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void PlayerDetailTopCardInfo::Created() {
    SetHoldHandler(node(), [](BattlePressedBtns* held, bool isVisible) {
        if (const auto profiles = PlayerInfoController::instance) profiles->OnShowSignRewardInfo(held, isVisible);
    });
}

void PlayerDetailTopCardInfo::InitCardData(const SDCard& sdCard) {
    _look = AwardLook::OfCard(&sdCard);
    portrait->spriteName(sdCard.Portrait);
    raritySprite->spriteName(PortraitFrameSprite(sdCard.Rarity));
    const SDHeroCard* hero = HeroRowOf(&sdCard);
    // The hero's seat becomes the cell's index; a card without a hero row gets 0.
    index = hero ? hero->Seat : 0;
}

}  // namespace ZQ
