/*
 * Keeps the widgets for all three rankings in one window and switches between them by hiding and
 * showing. It stores no choice and no ranking data of its own: both live with the controller and
 * its model, so they outlast the window.
 */
#pragma once
#include <vector>

#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"
#include "game/profile/ranking_controller.h"

namespace ZQ {

class RankCell;
class TopRanCell;
struct RankModel;

// Shows one of the three rankings, and the player's own place in it.
class RankListUI : public UIBaseWindow {
public:
    static constexpr const char* RANK_UI_NAME = "RankingPanel";

    void RefreshUI() override;  // the list that the controller names, once it is there
    void ToStart();

protected:
    void Created() override;
    void Frame() override;

private:
    // Goes through the controller, which keeps the choice for the next opening.
    void Choose(RankToggleType list);
    void OnDetailClick();
    void SwitchDetailBtnCheckObj(bool value);
    void ShowList(RankToggleType type, const RankModel& list);
    void ShowTopThree();
    void ShowUserInfo();

    // The seasonal grid serves both this season and the last one.
    engine::Ref<engine::Grid> athleticsGrid, seasonGrid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Slider> athleticsSliderBar, seasonSliderBar;
    engine::Ref<engine::Label> rank, grade, nameLabel, lastRefreshPort, seasonRestTimeLabel;
    engine::Ref<engine::Sprite> portrait;
    engine::Ref<engine::Button> athleticBtn, seasonChartBtn, detailBtn, backBtn, seasonLeagueHelpBtn, seasonHelpBtn;
    engine::Ref<engine::Node> checkObj, backObj;  // the two faces of detailBtn
    engine::Ref<engine::Node> lastSeasonObj, noLastSeasonObj, lastRefreshObj, seasonRestTimeObj;
    // Slot 0 is the first place. The number of slots sets how many places are shown.
    std::vector<engine::Ref<TopRanCell>> topRankCellList;
    // Cells for whichever grid is in use; ShowList rebuilds them on each redraw.
    PooledCells<RankCell> rankingCellsList;
    // Set by RefreshUI on both seasonal pages and cleared by Frame when the time has run out.
    bool inSeasonLeagueToogle = false;  // the season's count-down runs

    // The cell pool and the count-down flag are left out, being state and not widgets.
    BOOST_DESCRIBE_CLASS(RankListUI, (UIBaseWindow), (), (),
                         (athleticsGrid, seasonGrid, scrollView, athleticsSliderBar, seasonSliderBar, rank, grade,
                          nameLabel, lastRefreshPort, seasonRestTimeLabel, portrait, athleticBtn, seasonChartBtn,
                          detailBtn, backBtn, seasonLeagueHelpBtn, seasonHelpBtn, checkObj, backObj, lastSeasonObj,
                          noLastSeasonObj, lastRefreshObj, seasonRestTimeObj, topRankCellList))
};

}  // namespace ZQ
