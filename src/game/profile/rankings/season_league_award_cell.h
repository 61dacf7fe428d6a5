/*
 * Declares the row for a single season tier, with its labels, its award grid and a highlight that
 * the season window switches on for the row at the player's tier.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"
#include "game/profile/rankings/rank_list_model.h"

namespace ZQ {

class DanCell;

// One tier of the season.
class SeasonLeagueAwardCell : public ZQCell {
public:
    static constexpr const char* SEASON_LEAGUE_AWARD_CELL_NAME = "LeagueMatchCell";

    void Init(const LeagueList& tier);
    void SetHighLight(bool on) { highLightObj->active(on); }

private:
    engine::Ref<engine::Label> nameLabel, minScoreLabel;
    engine::Ref<engine::Grid> awardGrid;
    engine::Ref<engine::Node> highLightObj;
    // Left out of the description below, since these cells are not a widget reference.
    PooledCells<DanCell> _awardCellList;

    BOOST_DESCRIBE_CLASS(SeasonLeagueAwardCell, (ZQCell), (), (), (nameLabel, minScoreLabel, awardGrid, highLightObj))
};

}  // namespace ZQ
