#include "game/profile/ranking_controller.h"

#include <algorithm>
#include <array>

#include "base/text.h"
#include "data/constant.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/profile/rankings/rank_list_model.h"
#include "game/profile/rankings/rank_list_ui.h"
#include "game/profile/rankings/season_league_award_ui.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

namespace {

// From the lowest tier, which stands at the list's end.
constexpr std::array fixedScrollValues{1.0f, 0.91f, 0.77f, 0.652f, 0.486f, 0.367f, 0.209f, 0.061f, 0.0f};

bool IsMissingOrStale(const std::optional<RankModel>& list) {
    return !list || SceneServerTimeMgr::instance->serverTime() > list->nextRankTime;
}

}  // namespace

RankingController::RankingController() : _rankListModel(std::make_shared<RankListModel>(*this)) {}

RankingController::~RankingController() = default;

void RankingController::Clear(bool clearInstance) {
    if (rankListUI) rankListUI->DestroyUI();
    if (seasonLeagueAwardUI) seasonLeagueAwardUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

bool RankingController::CheckNeedRequestAthleticsData() const {
    return IsMissingOrStale(_rankListModel->athleticsRankModel());
}

bool RankingController::CheckNeedRequestSeasonLeagueData() const {
    return IsMissingOrStale(_rankListModel->seasonLeaguiRankModel());
}

bool RankingController::CheckNeedRequestLastSeasonLeagueData() const {
    return !_rankListModel->lastSeasonLeaguiRankModel();
}

void RankingController::AttemptOpenRankingUI() {
    if (rtType == RankToggleType::LastSeasonLeague) return AttempToogleLastSeasonList();
    if (rtType == RankToggleType::SeasonLeague) return AttempToogleSeasonLeagueList();
    isFromMainUINoRequest = rtType == RankToggleType::Athletics && !CheckNeedRequestAthleticsData();
    rtType = RankToggleType::Athletics;
    AttempToogleAthleticsList();
}

void RankingController::AttempToogleAthleticsList() {
    if (CheckNeedRequestAthleticsData()) return _rankListModel->GetAthleticsFromServer();
    OpenRankingUI();
}

void RankingController::AttempToogleSeasonLeagueList() {
    // The season's page names the best three of the last one.
    if (CheckNeedRequestLastSeasonLeagueData()) _rankListModel->GetLastSeasonLeagueFromServer();
    if (CheckNeedRequestSeasonLeagueData()) return _rankListModel->GetSeasonLeagueFromServer();
    OpenRankingUI();
}

void RankingController::AttempToogleLastSeasonList() {
    attempOpenLastUI = CheckNeedRequestLastSeasonLeagueData();
    if (attempOpenLastUI) return _rankListModel->GetLastSeasonLeagueFromServer();
    OpenRankingUI();
}

void RankingController::GetAthleticsListSucceed() { ShowArrived(RankToggleType::Athletics, needRefreshAthleticsList); }

void RankingController::GetSeasonLeagueListSucceed() {
    if (_rankListModel->lastSeasonLeaguiRankModel())
        ShowArrived(RankToggleType::SeasonLeague, needRefreshSeasonLeagueList);
}

void RankingController::GetLastSeasonLeagueListSucceed() {
    if (std::exchange(attempOpenLastUI, false))
        ShowArrived(RankToggleType::LastSeasonLeague, needRefreshLastSeasonLeagueList);
}

void RankingController::GetRankingListFailed(const std::string& msg) { NoteController::ShowNote(msg); }

void RankingController::ShowArrived(RankToggleType list, bool& needRefresh) {
    if (rankListUI && rtType != list) needRefresh = true;
    OpenRankingUI();
}

void RankingController::OpenRankingUI() {
    const bool isHasRankListUI = rankListUI != nullptr;
    if (!UIManager::OpenOrShow(rankListUI, Str(Constant::UI_RANK_PATH, RankListUI::RANK_UI_NAME))) return;
    rankListUI->SwitchToogleUI(isHasRankListUI);
}

void RankingController::AttempOpenSeasonLeagueAwardUI() {
    attempOpenSeasonLeagueAwardUI = !_rankListModel->getSeasonLeagueAwardSuccess();
    if (attempOpenSeasonLeagueAwardUI) return _rankListModel->GetSeasonLeagueAwardFromServer();
    OpenSeasonLeagueAwardUI();
}

void RankingController::GetSeasonLeagueAwardSucceed() {
    if (std::exchange(attempOpenSeasonLeagueAwardUI, false)) OpenSeasonLeagueAwardUI();
}

void RankingController::OpenSeasonLeagueAwardUI() {
    const bool isNew = !seasonLeagueAwardUI;
    const std::string path = Str(Constant::UI_RANK_PATH, SeasonLeagueAwardUI::SEASON_LEAGUE_AWARD_NAME);
    if (!UIManager::OpenOrShow(seasonLeagueAwardUI, path)) return;
    if (isNew)
        seasonLeagueAwardUI->Refresh();
    else
        seasonLeagueAwardUI->SetPercentLocation();
}

void RankingController::ShowSeasonLeagueAwardInfo(BattlePressedBtns* award, bool isVisible) {
    if (seasonLeagueAwardUI) seasonLeagueAwardUI->ShowSeasonLeagueAwardInfo(award, isVisible);
}

float RankingController::GetPercentOfSeasonLeagueList(int& index) const {
    const auto& tiers = _rankListModel->seasonLeagueAwardList();
    if (tiers.empty()) {
        index = noTiers;
        return 0;
    }
    for (index = static_cast<int>(tiers.size()) - 1; index > belowAllTiers; --index)
        if (tiers[index].leagueIntegral <= _rankListModel->maxScore())
            return fixedScrollValues[std::min<std::size_t>(index, fixedScrollValues.size() - 1)];
    return 1;
}

}  // namespace ZQ
