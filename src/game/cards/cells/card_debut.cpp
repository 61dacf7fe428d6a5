/*
 * Fills a flat card tile from the card's table row and the number of copies held. The button is
 * connected once on creation, while InitCardData can be called again to show another card.
 */
#include "game/cards/cells/card_debut.h"

#include <algorithm>

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/server_card.h"
#include "game/core/widgets/tint.h"

namespace ZQ {

void CardDebut::Created() { selectBtn->clicked.Add(this, &CardDebut::OnSelectCard); }

void CardDebut::InitCardData(const std::shared_ptr<ServerCard>& card, bool isCollection) {
    const SDCard* row = card->sdCard();
    // Without a table row the tile keeps what it showed before.
    if (!row) return;
    node()->name(row->IconName);
    level->text(Str(row->Level));
    frame->spriteName(CardFrameSprite(row->Rarity));
    portrait->spriteName(row->Portrait);
    icon->spriteName(row->IconName);
    SetGrey(icon, !isCollection);
    cardName->text(IDSHelper::GetText(row->Name));
    count->text(Str(card->cardCnt(), " / ", row->UpgradeCardCost));
    // The divisor is at least 1, so a row with cost 0 does not divide by zero. With 5 copies and a
    // cost of 20 the bar gets 0.25.
    upgradeCountProcess->fill(static_cast<float>(card->cardCnt()) /
                              static_cast<float>(std::max(row->UpgradeCardCost, 1)));
}

void CardDebut::OnSelectCard() { ZQLogger::Log(LogModule::Debug, "OnSelectCard"); }

}  // namespace ZQ
