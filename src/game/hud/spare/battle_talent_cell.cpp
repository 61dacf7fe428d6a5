/*
 * Shows one of two nodes: seat 1 gives the left, any other seat the right.
 */
#include "game/hud/spare/battle_talent_cell.h"

#include "data/tables/rewards.h"

namespace ZQ {

void BattleTalentCell::InitTalent(const SDTalentTree& talent) {
    constexpr int leftSeat = 1;
    leftTalent->active(talent.Seat == leftSeat);
    rightTalent->active(talent.Seat != leftSeat);
}

}  // namespace ZQ
