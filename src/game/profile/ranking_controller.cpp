/*
 * Steers the ranking window and the tier award window between the player's choices and the
 * server's replies. A request to open shows data that is already held, or else notes the wait and
 * opens when the reply comes. The model calls back on success or failure, and rtType says which
 * list everything refers to.
 */
#include "game/profile/ranking_controller.h"

#include <algorithm>
#include <array>

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/profile/arena_controller.h"
#include "game/profile/ladder/arena_ui.h"
#include "game/profile/rankings/rank_list_model.h"
#include "game/profile/rankings/rank_list_ui.h"
#include "game/profile/rankings/season_league_award_ui.h"

namespace ZQ {

namespace {

// From the lowest tier, which stands at the list's end.
constexpr std::array fixedScrollValues{1.0f, 0.91f, 0.77f, 0.652f, 0.486f, 0.367f, 0.209f, 0.061f, 0.0f};

}  // namespace

// The model is held by shared_ptr because it derives from enable_shared_from_this. It keeps a
// plain reference to this controller, which must therefore outlive the model's use of it.
RankingController::RankingController() : _rankListModel(std::make_shared<RankListModel>(*this)) {}

RankingController::~RankingController() = default;

void RankingController::Clear(bool clearInstance) {
    if (rankListUI) rankListUI->DestroyUI();
    if (seasonLeagueAwardUI) seasonLeagueAwardUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void RankingController::RequestFirstData() {
    _rankListModel->GetSeasonLeagueAwardFromServer();
    // The tiers are asked for in any case, a list only while there is a window to show it.
    if (rankListUI) AskForList();
}

void RankingController::AttemptOpenRankingUI() {
    // Default names no list, and ListOf would answer it with the last season's.
    if (rtType == RankToggleType::Default) rtType = RankToggleType::Athletics;
    if (_rankListModel->ListOf(rtType))
        OpenRankingUI();
    else
        _openingList = AwaitedOpening::Here();
    // Asked for even when the window has just opened on a held list, so that list is brought up to
    // date.
    AskForList();
}

void RankingController::Choose(RankToggleType list) {
    // Set first, since both the window and AskForList read it.
    rtType = list;
    if (rankListUI) rankListUI->DataChanged();
    AskForList();
}

void RankingController::AskForList() {
    if (rtType == RankToggleType::Athletics) return _rankListModel->GetAthleticsFromServer();
    _rankListModel->GetLastSeasonLeagueFromServer();  // the season's page names its best three
    if (rtType == RankToggleType::SeasonLeague) _rankListModel->GetSeasonLeagueFromServer();
}

void RankingController::GetRankingListSucceed() {
    if (rankListUI) rankListUI->DataChanged();
    // The order matters: the wait is used up only once the chosen list is there, so a reply for
    // another list leaves it standing. The exchange clears it before opening, so one request opens
    // the window at most once.
    if (_rankListModel->ListOf(rtType) && std::exchange(_openingList, {}).IsDue()) OpenRankingUI();
}

// One failure drops both waits, whichever request failed, so a later reply opens no window by
// surprise.
void RankingController::GetRankingListFailed() { _openingList = _openingAwards = {}; }

void RankingController::OpenRankingUI() {
    if (UIManager::OpenOrShow(rankListUI, Str(Constant::UI_RANK_PATH, RankListUI::RANK_UI_NAME))) rankListUI->ToStart();
}

void RankingController::AttempOpenSeasonLeagueAwardUI() {
    // Tiers that have come once are not asked for again here.
    if (_rankListModel->getSeasonLeagueAwardSuccess()) return OpenSeasonLeagueAwardUI();
    _openingAwards = AwaitedOpening::Here();
    _rankListModel->GetSeasonLeagueAwardFromServer();
}

void RankingController::GetSeasonLeagueAwardSucceed() {
    if (seasonLeagueAwardUI) seasonLeagueAwardUI->DataChanged();
    // The arena window shows data that depends on the tiers too, but its controller or the window
    // may not exist.
    const auto ladder = ArenaController::instance;
    if (ladder && ladder->arenaUI()) ladder->arenaUI()->DataChanged();
    if (std::exchange(_openingAwards, {}).IsDue()) OpenSeasonLeagueAwardUI();
}

void RankingController::OpenSeasonLeagueAwardUI() {
    const std::string path = Str(Constant::UI_RANK_PATH, SeasonLeagueAwardUI::SEASON_LEAGUE_AWARD_NAME);
    if (UIManager::OpenOrShow(seasonLeagueAwardUI, path)) seasonLeagueAwardUI->SetPercentLocation();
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
    // Searches from the highest tier down for the first threshold the player has reached. With
    // thresholds 1000, 1500 and 2000, 1700 points stop at index 1 and give 0.91; 900 points run
    // the index down to belowAllTiers and give 1, the list's end. Tiers past the ninth share the
    // last value, 0.
    for (index = static_cast<int>(tiers.size()) - 1; index > belowAllTiers; --index)
        if (tiers[index].leagueIntegral <= Accout::intergral())
            return fixedScrollValues[std::min<std::size_t>(index, fixedScrollValues.size() - 1)];
    return 1;
}

}  // namespace ZQ
