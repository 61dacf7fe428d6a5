/*
 * Writes one player's details into the sheet's widgets: plain figures first, then win rates,
 * ladder grade and the deck's tiles. ShowProfile drives it all and leaves the deck to ShowHeroes.
 */
#include "game/profile/players/profile_sheet.h"

#include "base/format.h"
#include "base/text.h"
#include "data/grade_helper.h"
#include "data/ids_helper.h"
#include "game/cards/card_rows.h"
#include "game/profile/players/player_detail_top_card_info.h"
#include "game/profile/players/player_info_model.h"

namespace ZQ {

namespace {

// No battles count as a full rate, 1.0, which also avoids a division by zero. With 3 victories in
// 4 battles the format gets 0.75.
std::string WinRateText(int victories, int battles) {
    return Format("{0:P}", battles == 0 ? 1.0f : static_cast<float>(victories) / static_cast<float>(battles));
}

}  // namespace

void ProfileSheet::ShowProfile(const PlayerDetail& data) {
    portrait->spriteName(Str(data.portrait));
    SetNickName(data.nickname);
    partyID->text(data.unionNickname);
    noGuildObj->active(data.unionNickname.empty());
    viplevel->text(Str(data.vipGrade));
    collectCards->text(Str(data.cardCount));
    grade->text(Str(data.integral));
    maxScore->text(Str(data.highestIntegral));
    winTimes->text(Str(data.victoryBattle1v1));
    winProb->text(WinRateText(data.victoryBattle1v1, data.totalBattle1v1));
    recentBattleProb->text(WinRateText(data.recentBattleVictoryCount, data.recentBattleCount));
    // A grade without an entry falls back to an empty GradeInfo, so the lines below still have
    // values to show.
    const GradeInfo ladder = GradeHelper::GetGradeInfoByGrade(data.grade).value_or(GradeInfo{});
    gradeIcon->spriteName(ladder.gradeIcon);
    gradeName->text(IDSHelper::GetText(ladder.gradeName));
    ShowHeroes(data.userBattleCardGroup);
}

void ProfileSheet::ShowHeroes(const std::vector<int>& deck) {
    const std::string path = Str(Constant::UI_MAINUI_PATH, PlayerDetailTopCardInfo::PLAYER_DETAIL_CARD_NAME);
    playerDetailTopCards.Clear();
    for (const int card : deck) {
        const SDCard* row = CollectedCardRow(card);  // a profile does not tell the levels of its cards
        // Unknown cards and skill cards get no tile, so the grid can hold fewer tiles than the
        // deck has cards.
        if (!row || IsSkillCard(*row)) continue;
        if (auto* tile = playerDetailTopCards.Add(path, cardsGrid->node())) tile->InitCardData(*row);
    }
    cardsGrid->Reposition();
    // Goes by the tiles made and not by the deck: a deck of skill cards alone also counts as
    // having no heroes.
    noHeroesObj->active(playerDetailTopCards.empty());
}

}  // namespace ZQ
