/*
 * Writes place, name and points into a ranking row, passing the name through the text lookup
 * first.
 */
#include "game/profile/rankings/top_ran_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "net/messages/ranking.h"

namespace ZQ {

void TopRanCell::Refresh(const Protocol::Ranking& row) {
    rankLabel->text(Str(row.ranking));
    nameLabel->text(IDSHelper::GetText(row.nickname));
    interGrationLabel->text(Str(row.integral));
}

}  // namespace ZQ
