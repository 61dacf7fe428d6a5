/*
 * Makes a single opening move, and skips it when there is no card for seat 1 or no first slot.
 */
#include "battle/frame/simple_ai.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/match/player.h"
#include "battle/match/sub_strate.h"
#include "data/tables/cards.h"

namespace ZQ {

void SimpleAI::Open() {
    const SDCard* card = CardDataMgr::instance->GetSeatCard(_player->numberID(), 1);
    if (card && _firstSubstrate) _player->CreateBuilding(_firstSubstrate->id(), card->Id);
}

}  // namespace ZQ
