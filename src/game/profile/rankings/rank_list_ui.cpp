/*
 * Draws the ranking that the controller's rtType names, out of the controller's model. Tabs and
 * the detail button pass the choice to the controller, which redraws the window and asks the
 * server; the reply leads to another redraw. RefreshUI sets tab, top three and rows, while Frame
 * keeps the season's count-down going between redraws.
 */
#include "game/profile/rankings/rank_list_ui.h"

#include "base/date_time.h"
#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/core/dialogs/help_window.h"
#include "game/profile/rankings/rank_cell.h"
#include "game/profile/rankings/rank_list_model.h"
#include "game/profile/rankings/top_ran_cell.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

namespace {

// Needs a living controller; nothing here checks for null.
const RankListModel& RankLists() { return RankingController::instance->rankListModel(); }

void LightTab(engine::Button* tab) { tab->node()->Get<engine::Toggle>()->on(true); }

}  // namespace

void RankListUI::Created() {
    Init();
    backBtn->clicked.Add(this, &RankListUI::CloseUI);
    athleticBtn->clicked.Add(this, [this] { Choose(RankToggleType::Athletics); });
    seasonChartBtn->clicked.Add(this, [this] { Choose(RankToggleType::SeasonLeague); });
    detailBtn->clicked.Add(this, &RankListUI::OnDetailClick);
    seasonLeagueHelpBtn->clicked.Add(this, [] { RankingController::instance->AttempOpenSeasonLeagueAwardUI(); });
    seasonHelpBtn->clicked.Add(this, [] {
        HelpWindowController::instance->OpenHelpWindow(Constant::SEASON_LEAGUE_TITLE, Constant::SEASON_LEAGUE_CONTENT);
    });
    RefreshUI();
}

void RankListUI::ToStart() { scrollView->ToStart(); }

void RankListUI::Frame() {
    // Without the season's ranking the flag stays set, so the count-down starts by itself once
    // that reply is in.
    if (!inSeasonLeagueToogle || !RankLists().seasonLeaguiRankModel()) return;
    const long long left =
        RankLists().seasonLeaguiRankModel()->seasonEndTime - SceneServerTimeMgr::instance->serverTime();
    // Clearing the flag at the end writes the closing text once and stops further work until
    // RefreshUI sets it again. With 90500 ms left the label gets 90 seconds.
    inSeasonLeagueToogle = left > 0;
    seasonRestTimeLabel->text(left > 0 ? ClientSystemHelper::GetShowTime(left / 1000)
                                       : IDSHelper::GetText(Constant::SEASON_LEAGUE_REFRESH_TIME_COMED));
}

void RankListUI::RefreshUI() {
    const RankToggleType type = RankingController::instance->rtType;
    const auto& list = RankLists().ListOf(type);
    // The former content stays on screen until the chosen list arrives.
    if (!list) return;
    const bool isGlobal = type == RankToggleType::Athletics;
    inSeasonLeagueToogle = !isGlobal;  // the last season's page shows it too
    LightTab(isGlobal ? athleticBtn : seasonChartBtn);
    SwitchDetailBtnCheckObj(type == RankToggleType::SeasonLeague);
    ShowTopThree();
    ShowList(type, *list);
}

void RankListUI::Choose(RankToggleType list) {
    // Pressing the open tab again does nothing once its list is there; before that it repeats the
    // request.
    if (RankingController::instance->rtType == list && RankLists().ListOf(list)) return;
    RankingController::instance->Choose(list);
    ToStart();
}

void RankListUI::OnDetailClick() {
    const RankToggleType list = RankingController::instance->rtType;
    // The button flips between this season and the last one, and has no meaning on the ranking of
    // all players.
    if (list != RankToggleType::SeasonLeague && list != RankToggleType::LastSeasonLeague) return;
    Choose(list == RankToggleType::LastSeasonLeague ? RankToggleType::SeasonLeague : RankToggleType::LastSeasonLeague);
}

void RankListUI::SwitchDetailBtnCheckObj(bool value) {
    checkObj->active(value);
    backObj->active(!value);
}

void RankListUI::ShowList(RankToggleType type, const RankModel& list) {
    const bool isGlobal = type == RankToggleType::Athletics, isPast = type == RankToggleType::LastSeasonLeague;
    // Both grids share one pool of cells, so the Clear below empties whichever grid was filled
    // before.
    engine::Grid* grid = isGlobal ? athleticsGrid : seasonGrid;
    rankingCellsList.Clear();
    for (const Individual& row : list.rankList)
        if (RankCell* cell = rankingCellsList.Add(Str(Constant::UI_RANK_PATH, RankCell::RANK_CELL_NAME), grid->node()))
            cell->Init(row);
    grid->Reposition();

    rank->text(RankText(list.myRanking));
    ShowUserInfo();
    // The last season has no refresh time, only the default -1, so its label is neither written
    // nor shown.
    if (!isPast) lastRefreshPort->text(DateText(ToLocalTime(list.currentRankTime), "%H:%M"));
    lastRefreshObj->active(!isPast);
    lastSeasonObj->active(isPast);
    seasonHelpBtn->node()->active(!isGlobal);
    seasonRestTimeObj->active(!isGlobal);
    // Only the last season has a note for an empty list; the sliders just vanish when there are no
    // rows.
    noLastSeasonObj->active(isPast && list.rankList.empty());
    athleticsSliderBar->node()->active(isGlobal && !list.rankList.empty());
    seasonSliderBar->node()->active(!isGlobal && !list.rankList.empty());
}

void RankListUI::ShowUserInfo() {
    nameLabel->text(Accout::nickName());
    grade->text(Str(Accout::intergral()));
    portrait->spriteName(Str(Accout::portrait()));
}

void RankListUI::ShowTopThree() {
    const auto& lastSeason = RankLists().lastSeasonLeaguiRankModel();
    // The top three always come from the last season, whatever list is open, and stay as they are
    // until it has come.
    if (!lastSeason) return;
    for (const Individual& row : lastSeason->rankList)
        if (row.ranking >= 1 && row.ranking <= std::ssize(topRankCellList))
            topRankCellList[row.ranking - 1]->Refresh(row);
}

}  // namespace ZQ
