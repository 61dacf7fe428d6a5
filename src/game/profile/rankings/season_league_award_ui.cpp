/*
 * Fills the season award window with one pooled row per tier, marks the player's own tier and
 * shows a box's contents for a pressed award. RefreshUI builds the rows from the ranking
 * controller's list, and GoToOwnTier later moves the scroll bar to the percentage the same
 * controller reports. ShowSeasonLeagueAwardInfo works apart from both, reading its award from the
 * pressed cell.
 */
#include "game/profile/rankings/season_league_award_ui.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/on_press_helper.h"
#include "game/profile/ranking_controller.h"
#include "game/profile/rankings/season_league_award_cell.h"
#include "game/rewards/awards/dan_cell.h"

namespace ZQ {

void SeasonLeagueAwardUI::Created() {
    Init();
    backBtn->clicked.Add(this, &SeasonLeagueAwardUI::CloseUI);
    RefreshUI();
}

void SeasonLeagueAwardUI::RefreshUI() {
    const std::string path = Str(Constant::UI_RANK_PATH, SeasonLeagueAwardCell::SEASON_LEAGUE_AWARD_CELL_NAME);
    // Without this a second refresh would append the tiers to the rows already there.
    _seasonLeagueAwardCellList.Clear();
    for (const LeagueList& tier : RankingController::instance->rankListModel().seasonLeagueAwardList())
        if (auto* row = _seasonLeagueAwardCellList.Add(path, seasonLeagueAwardGrid->node())) row->Init(tier);
    seasonLeagueAwardGrid->Reposition();
    noTiersObj->active(_seasonLeagueAwardCellList.empty());
    // Filled in by the next call, whose returned percentage is not needed here. Rows count from 0,
    // so tier 2 lights the third row, and a value that matches no position lights none.
    int tier = RankingController::noTiers;
    RankingController::instance->GetPercentOfSeasonLeagueList(tier);
    int position = 0;
    for (const auto& row : _seasonLeagueAwardCellList) row->SetHighLight(position++ == tier);
}

void SeasonLeagueAwardUI::SetPercentLocation() { Start(GoToOwnTier()); }

engine::Routine SeasonLeagueAwardUI::GoToOwnTier() {
    co_await engine::NextFrame{};
    scrollViewBar->view->ToStart();  // a bar at 0 does not move a list that begins elsewhere
    int tier = RankingController::noTiers;
    scrollViewBar->value(RankingController::instance->GetPercentOfSeasonLeagueList(tier));
    ZQLogger::Log(LogModule::Debug, "scrollViewBar.value = ", scrollViewBar->value());
}

void SeasonLeagueAwardUI::ShowSeasonLeagueAwardInfo(BattlePressedBtns* award, bool isVisible) {
    const auto* cell = award->node()->Get<DanCell>();
    if (!cell || !boxInfoObj) return;
    const Protocol::Award& held = cell->seasonLeagueAward();
    // The popup also closes here on release, and stays closed for awards of another type.
    const bool isShown = isVisible && static_cast<AwardType>(held.awardType) == AwardType::Box;
    boxInfoObj->active(isShown);
    if (!isShown) return;
    // The key joins grade and detail: grade 2 with detail 15 gives 2 * 1000 + 15, so "2015". The
    // LL suffix keeps the product out of int range limits.
    ShowBox(SDBox::GetElement(Str(cell->boxGrade() * 1000LL + held.awardDetail)));
    boxInfoObj->position(OnPressHelper::GetShowHelperInfoOffset(award->node()->position()));
}

// An unknown box blanks each field, so nothing of the box shown before remains.
void SeasonLeagueAwardUI::ShowBox(const SDBox* box) {
    iconSprite->spriteName(box ? box->IconName : "");
    nameLabel->text(box ? IDSHelper::GetText(box->Name) : "");
    cardNumLabel->text(box ? Str(box->Total) : "");
    rareLabel->text(box ? Str(box->RareMin) : "");
    epicLabel->text(box ? Str(box->EpicMin) : "");
    legendLabel->text(box ? Str(box->LegendMin) : "");
}

}  // namespace ZQ
