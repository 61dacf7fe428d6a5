/*
 * Describes a row whose content comes wholly from Init, which has to run again whenever the cell
 * is reused for another player.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

namespace Protocol {
struct Ranking;
}

// A player's row in a ranking.
class RankCell : public ZQCell {
public:
    static constexpr const char* RANK_CELL_NAME = "RankingCell";

    void Init(const Protocol::Ranking& row);
    void OnIconClick();

private:
    void ShowChange(int places);

    engine::Ref<engine::Label> name, rank, medalLabel, score, rankChangeLabel;
    engine::Ref<engine::Sprite> portrait, upGreen, downRed, gradeSprite, specialRankSprite;
    Colour riseColour, fallColour;
    // The player whose profile OnIconClick opens; set by Init.
    int _numberID = 0;

    // OnIconClick is described along with the widgets, so it can be found by name.
    BOOST_DESCRIBE_CLASS(RankCell, (ZQCell), (OnIconClick), (),
                         (name, rank, medalLabel, score, rankChangeLabel, portrait, upGreen, downRed, gradeSprite,
                          specialRankSprite, riseColour, fallColour))
};

}  // namespace ZQ
