#include "game/profile/rankings/rank_list_ui.h"

#include "base/date_time.h"
#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/ui_manager.h"
#include "game/profile/rankings/rank_cell.h"
#include "game/profile/rankings/rank_list_model.h"
#include "game/profile/rankings/top_ran_cell.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

namespace {

const RankListModel& RankLists() { return RankingController::instance->rankListModel(); }

void LightTab(engine::Button* tab) { tab->node()->Get<engine::Toggle>()->on(true); }

}  // namespace

void RankListUI::Created() {
    Init();
    _showAgain = true;
    backBtn->clicked.Add(this, &RankListUI::CloseUI);
    athleticBtn->clicked.Add(this, [this] { Choose(RankToggleType::Athletics); });
    seasonChartBtn->clicked.Add(this, [this] { Choose(RankToggleType::SeasonLeague); });
    detailBtn->clicked.Add(this, &RankListUI::OnDetailClick);
    seasonLeagueHelpBtn->clicked.Add(this, [] { RankingController::instance->AttempOpenSeasonLeagueAwardUI(); });
    seasonHelpBtn->clicked.Add(this, [] {
        HelpWindowController::instance->OpenHelpWindow(Constant::SEASON_LEAGUE_TITLE, Constant::SEASON_LEAGUE_CONTENT);
    });
}

// Every change of the list comes this way, and must not fade the window in again.
void RankListUI::ShowUI(bool setCurrent) {
    if (!_showAgain || !node()->active()) return UIBaseWindow::ShowUI(setCurrent);
    if (setCurrent) UIManager::SetCurrentUI(node());
}

void RankListUI::Enabled() {
    const auto rankings = RankingController::instance;
    if (!rankings) return;
    using enum RankToggleType;
    const RankToggleType list = rankings->rtType;
    if (list == LastSeasonLeague && std::exchange(rankings->needRefreshLastSeasonLeagueList, false))
        ShowLastSeasonChart();
    if (list == SeasonLeague && std::exchange(rankings->needRefreshSeasonLeagueList, false)) ShowSeasonChart();
    if (list == Athletics && std::exchange(rankings->needRefreshAthleticsList, false)) ShowAthleticsRankingList();
    scrollView->ToStart();
}

void RankListUI::Frame() {
    if (!inSeasonLeagueToogle || !RankLists().seasonLeaguiRankModel()) return;
    const long long left =
        RankLists().seasonLeaguiRankModel()->seasonEndTime - SceneServerTimeMgr::instance->serverTime();
    inSeasonLeagueToogle = left > 0;
    seasonRestTimeLabel->text(left > 0 ? ClientSystemHelper::GetShowTime(left / 1000)
                                       : IDSHelper::GetText(Constant::SEASON_LEAGUE_REFRESH_TIME_COMED));
}

void RankListUI::SwitchToogleUI(bool isHasRankListUI) {
    RankingController& rankings = *RankingController::instance;
    inSeasonLeagueToogle = rankings.rtType != RankToggleType::Athletics;  // the last season's page shows it too
    switch (rankings.rtType) {
        case RankToggleType::LastSeasonLeague:
            LightTab(seasonChartBtn);
            ShowTopThree();
            SwitchDetailBtnCheckObj(false);
            return ShowLastSeasonChart();
        case RankToggleType::SeasonLeague:
            LightTab(seasonChartBtn);
            ShowTopThree();
            SwitchDetailBtnCheckObj(true);
            return ShowSeasonChart();
        case RankToggleType::Athletics:
            LightTab(athleticBtn);
            if (std::exchange(rankings.isFromMainUINoRequest, false) && isHasRankListUI) return;
            return ShowAthleticsRankingList();
        case RankToggleType::Default:
            return;
    }
}

void RankListUI::Choose(RankToggleType list) {
    RankingController& rankings = *RankingController::instance;
    if (rankings.rtType == list && _drawn == list) return;
    rankings.rtType = list;
    if (list == RankToggleType::Athletics) rankings.AttempToogleAthleticsList();
    if (list == RankToggleType::SeasonLeague) rankings.AttempToogleSeasonLeagueList();
    if (list == RankToggleType::LastSeasonLeague) rankings.AttempToogleLastSeasonList();
}

void RankListUI::OnDetailClick() {
    const RankToggleType list = RankingController::instance->rtType;
    if (list != RankToggleType::SeasonLeague && list != RankToggleType::LastSeasonLeague) return;
    const bool toThisSeason = list == RankToggleType::LastSeasonLeague;
    SwitchDetailBtnCheckObj(toThisSeason);
    Choose(toThisSeason ? RankToggleType::SeasonLeague : RankToggleType::LastSeasonLeague);
}

void RankListUI::SwitchDetailBtnCheckObj(bool value) {
    checkObj->active(value);
    backObj->active(!value);
}

void RankListUI::ShowAthleticsRankingList() {
    if (const auto& list = RankLists().athleticsRankModel()) ShowList(RankToggleType::Athletics, *list);
}

void RankListUI::ShowSeasonChart() {
    if (const auto& list = RankLists().seasonLeaguiRankModel()) ShowList(RankToggleType::SeasonLeague, *list);
}

void RankListUI::ShowLastSeasonChart() {
    if (const auto& list = RankLists().lastSeasonLeaguiRankModel()) ShowList(RankToggleType::LastSeasonLeague, *list);
}

void RankListUI::ShowList(RankToggleType type, const RankModel& list) {
    _drawn = type;
    const bool isGlobal = type == RankToggleType::Athletics, isPast = type == RankToggleType::LastSeasonLeague;
    engine::Grid* grid = isGlobal ? athleticsGrid : seasonGrid;
    rankingCellsList.Clear();
    for (const Individual& row : list.rankList)
        if (RankCell* cell = rankingCellsList.Add(Str(Constant::UI_RANK_PATH, RankCell::RANK_CELL_NAME), grid->node()))
            cell->Init(row);
    grid->Reposition();
    scrollView->ToStart();

    rank->text(RankText(list.myRanking));
    ShowUserInfo();
    if (!isPast) lastRefreshPort->text(DateText(ToLocalTime(list.currentRankTime), "%H:%M"));
    lastRefreshObj->active(!isPast);
    lastSeasonObj->active(isPast);
    seasonHelpBtn->node()->active(!isGlobal);
    seasonRestTimeObj->active(!isGlobal);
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
    if (!lastSeason) return;
    for (const Individual& row : lastSeason->rankList)
        if (row.ranking >= 1 && row.ranking <= std::ssize(topRankCellList))
            topRankCellList[row.ranking - 1]->Refresh(row);
}

}  // namespace ZQ
