#pragma once
#include <memory>
#include <string>

#include "game/core/ui/awaited_opening.h"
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
    void RequestFirstData() override;
    void Clear(bool clearInstance) override;
    const RankListModel& rankListModel() const { return *_rankListModel; }

    void AttemptOpenRankingUI();  // on the list that was chosen last
    void Choose(RankToggleType list);

    void AttempOpenSeasonLeagueAwardUI();
    void ShowSeasonLeagueAwardInfo(BattlePressedBtns* award, bool isVisible);
    // Where the list of tiers shows the player's; `index` becomes that tier, or one of the two values above.
    float GetPercentOfSeasonLeagueList(int& index) const;

    // From the model
    void GetRankingListSucceed();
    void GetSeasonLeagueAwardSucceed();
    void GetRankingListFailed();

    RankToggleType rtType = RankToggleType::Default;

private:
    void AskForList();
    void OpenRankingUI();
    void OpenSeasonLeagueAwardUI();

    std::shared_ptr<RankListModel> _rankListModel;
    engine::Ref<RankListUI> rankListUI;
    engine::Ref<SeasonLeagueAwardUI> seasonLeagueAwardUI;
    AwaitedOpening _openingList, _openingAwards;
};

}  // namespace ZQ
