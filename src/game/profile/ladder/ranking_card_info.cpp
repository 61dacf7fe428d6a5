/*
 * Fills a card tile from its row and keeps the card's look in _look for the award view it derives
 * from.
 */
#include "game/profile/ladder/ranking_card_info.h"

#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/zq_cell.h"
#include "game/core/widgets/tint.h"

namespace ZQ {

void RankingCardInfo::InitData(const SDCard& row) {
    _look = AwardLook::OfCard(&row);
    cardIcon->spriteName(row.IconName);
    frame->spriteName(CardFrameSprite(row.Rarity));
    cardName->text(IDSHelper::GetText(row.Name));
    SetGrey(cardIcon.get(), !CardUIController::instance->CheckIsCollectedCardBySDCardId(row.Id));
    // The tile's node must carry a ZQCell as well; its index takes the rarity, not the tile's
    // place in the grid.
    node()->Get<ZQCell>()->index = row.Rarity;
}

}  // namespace ZQ
