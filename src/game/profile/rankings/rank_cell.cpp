/*
 * Fills one ranking row from the server's data, with a medal for the first three places and an
 * arrow for places gained or lost. A click on the icon opens that player's profile by the id kept
 * from Init.
 */
#include "game/profile/rankings/rank_cell.h"

#include <cstdlib>

#include "base/text.h"
#include "data/grade_helper.h"
#include "engine/node.h"
#include "game/profile/player_info_controller.h"
#include "net/messages/ranking.h"

namespace ZQ {

void RankCell::Init(const Protocol::Ranking& row) {
    _numberID = row.numberID;
    index = row.ranking;
    name->text(row.nickname);
    portrait->spriteName(Str(row.portrait));
    score->text(Str(row.integral));
    const auto grade = GradeHelper::GetGradeInfoByGrade(row.grade);
    gradeSprite->spriteName(grade ? grade->gradeIcon : "");

    // Place 2 shows the sprite "rank2" and hides the plain number; place 4 does the opposite.
    const bool hasMedal = row.ranking >= 1 && row.ranking <= 3;
    if (hasMedal) specialRankSprite->spriteName(Str("rank", row.ranking));
    specialRankSprite->node()->active(hasMedal);
    rank->node()->active(!hasMedal);
    rank->text(Str(row.ranking));
    medalLabel->text(rank->text());
    ShowChange(row.changeRanking);
}

void RankCell::ShowChange(int places) {
    upGreen->node()->active(places > 0);
    downRed->node()->active(places < 0);
    rankChangeLabel->node()->active(places != 0);
    // The arrow carries the sign, so a change of -4 shows the down arrow and a 4. At 0 arrows and
    // label are hidden.
    rankChangeLabel->text(Str(std::llabs(places)));
    rankChangeLabel->colour(places > 0 ? riseColour : fallColour);
}

void RankCell::OnIconClick() {
    PlayerInfoController::instance->AttempOpenPlayerInfoUI(_numberID, false, false, nullptr);
}

}  // namespace ZQ
