/*
 * Declares the season award window, which keeps its tier rows in a pool and has one popup for box
 * contents. Created runs RefreshUI once, and later calls rebuild the rows. Scrolling is a separate
 * step through SetPercentLocation, which starts a routine and so returns before the list has
 * moved.
 */
#pragma once
#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class BattlePressedBtns;
class SeasonLeagueAwardCell;
struct SDBox;

// The tiers of the season with their awards, the highest first.
class SeasonLeagueAwardUI : public UIBaseWindow {
public:
    static constexpr const char* SEASON_LEAGUE_AWARD_NAME = "LeagueMatchInfoPanel";

    void RefreshUI() override;
    void SetPercentLocation();  // scrolls to the player's tier
    void ShowSeasonLeagueAwardInfo(BattlePressedBtns* award, bool isVisible);

protected:
    void Created() override;

private:
    engine::Routine GoToOwnTier();
    void ShowBox(const SDBox* box);

    engine::Ref<engine::Button> backBtn;
    engine::Ref<engine::Grid> seasonLeagueAwardGrid;
    engine::Ref<engine::ScrollBar> scrollViewBar;
    engine::Ref<engine::Node> boxInfoObj, noTiersObj;
    engine::Ref<engine::Label> nameLabel, cardNumLabel, rareLabel, epicLabel, legendLabel;
    engine::Ref<engine::Sprite> iconSprite;
    // Owns the rows' order too: a row's position here is compared with the tier number when
    // highlighting.
    PooledCells<SeasonLeagueAwardCell> _seasonLeagueAwardCellList;

    BOOST_DESCRIBE_CLASS(SeasonLeagueAwardUI, (UIBaseWindow), (), (),
                         (backBtn, seasonLeagueAwardGrid, scrollViewBar, boxInfoObj, noTiersObj, nameLabel,
                          cardNumLabel, rareLabel, epicLabel, legendLabel, iconSprite))
};

}  // namespace ZQ
