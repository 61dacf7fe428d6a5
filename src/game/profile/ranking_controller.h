#pragma once
#include <memory>
#include <string>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattlePressedBtns;
class RankListModel;
class RankListUI;
class SeasonLeagueAwardUI;

enum class RankToggleType { Athletics, SeasonLeague, LastSeasonLeague, Default };

// The rankings: of all players, of this season and of the last one; and what the season's tiers award.
class RankingController : public BaseUIController {
public:
    static inline std::shared_ptr<RankingController> instance;
    static constexpr int belowAllTiers = -1, noTiers = -2;

    RankingController();
    ~RankingController() override;
    void Clear(bool clearInstance) override;
    const RankListModel& rankListModel() const { return *_rankListModel; }

    void AttemptOpenRankingUI();  // on the list that was chosen last
    void AttempToogleAthleticsList();
    void AttempToogleSeasonLeagueList();
    void AttempToogleLastSeasonList();

    void AttempOpenSeasonLeagueAwardUI();
    void ShowSeasonLeagueAwardInfo(BattlePressedBtns* award, bool isVisible);
    // Where the list of tiers shows the player's; `index` becomes that tier, or one of the two values above.
    float GetPercentOfSeasonLeagueList(int& index) const;

    // From the model
    void GetAthleticsListSucceed();
    void GetSeasonLeagueListSucceed();
    void GetLastSeasonLeagueListSucceed();
    void GetSeasonLeagueAwardSucceed();
    static void GetRankingListFailed(const std::string& msg);

    RankToggleType rtType = RankToggleType::Default;
    // A list has come while the window showed another.
    bool needRefreshAthleticsList = false, needRefreshSeasonLeagueList = false, needRefreshLastSeasonLeagueList = false;
    bool isFromMainUINoRequest = false;  // the rows that the window has are still good

private:
    bool CheckNeedRequestAthleticsData() const;
    bool CheckNeedRequestSeasonLeagueData() const;
    bool CheckNeedRequestLastSeasonLeagueData() const;
    void ShowArrived(RankToggleType list, bool& needRefresh);
    void OpenRankingUI();
    void OpenSeasonLeagueAwardUI();

    std::shared_ptr<RankListModel> _rankListModel;
    engine::Ref<RankListUI> rankListUI;
    engine::Ref<SeasonLeagueAwardUI> seasonLeagueAwardUI;
    bool attempOpenLastUI = false, attempOpenSeasonLeagueAwardUI = false;
};

}  // namespace ZQ
