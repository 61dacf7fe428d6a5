/*
 * Shows how much of today's giving experience is used, the limits per request and the time until
 * the next refresh, all read from the model on each Show.
 */
#include "game/guild/cards/donate_info_ui.h"

#include "data/client_system_helper.h"
#include "game/cards/card_types.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void DonateInfoUI::Show() {
    const auto info = Consortia().consortiaModel.myConsortiaBegCardData();
    // Without limits for the current grade the panel closes.
    if (!info) return CloseDonateInfoUI();
    alreddyDonateLabel->text(Str(info->todayGiveCardExp, '/', info->todayMaxGiveExp));
    normalLabel->text(Str("X ", info->LimitOf(RarityType::Normal).maxGiveCountPerMsg));
    rareLabel->text(Str("X ", info->LimitOf(RarityType::Rare).maxGiveCountPerMsg));
    // The division drops the fraction: 90500 becomes 90.
    timeLabel->text(ClientSystemHelper::GetShowTime(info->timeUntilRefresh() / 1000));
}

}  // namespace ZQ
