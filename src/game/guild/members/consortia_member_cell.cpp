/*
 * Shows one guild member in a row and opens the player's details on a click. Init may run many
 * times on the same cell, so it sets each label and marker anew. Only the selection mark depends
 * on who was shown before.
 */
#include "game/guild/members/consortia_member_cell.h"

#include <utility>

#include "game/account/accout.h"
#include "game/guild/consortia_helpers.h"
#include "game/profile/player_info_controller.h"

namespace ZQ {
namespace {

constexpr int placeOfUnranked = 51;
constexpr int lastMedal = 3;

}  // namespace

void ConsortiaMemberCell::Created() { checkInfoBtn->clicked.Add(this, &ConsortiaMemberCell::OnClick); }

void ConsortiaMemberCell::Init(const ConsortiaMemberData& data, bool isMine) {
    // The mark survives a refresh of the same member, but goes when the cell is given to another.
    if (std::exchange(numberID, data.numberID) != numberID) SetSelectedObjVal(false);
    isMyConsortia = isMine;
    // Rank 7 gives the index 7, rank 0 gives 51.
    index = data.rank == 0 ? placeOfUnranked : data.rank;
    nameLabel->text(data.nickname);
    positionLabel->text(ConsortiaController::GetConsortiaPosition(data.position));
    donatationLabel->text(Str(data.donateCardCount));
    intergrationLabel->text(Str(data.integral));
    weekDonateLabel->text(Str(data.weekDonateCardCount));
    ShowRank(data.rank);
    meObj->active(numberID == Accout::numberID());
}

void ConsortiaMemberCell::ShowRank(int rank) {
    // Rank 2 shows the sprite "rank2" and its number, rank 4 the number alone, and rank 0 only
    // noRankObj.
    const bool hasMedal = rank >= 1 && rank <= lastMedal;
    specialSprite->node()->active(hasMedal);
    if (hasMedal) specialSprite->spriteName(Str("rank", rank));
    noRankObj->active(rank == 0);
    rankLabel->node()->active(rank != 0);
    rankLabel->text(Str(rank));
}

void ConsortiaMemberCell::OnClick() {
    Consortia().SwitchConsortiaMemberCellSelected(this);
    PlayerInfoController::instance->AttempOpenConsortiaMemberUI(numberID, isMyConsortia, {});
}

}  // namespace ZQ
