/*
 * Declares the row for one guild member. Init copies what it shows and keeps the member's number
 * for the click, so the cell holds no reference to the data it was filled from.
 */
#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct ConsortiaMemberData;

class ConsortiaMemberCell : public ZQCell {
public:
    static constexpr const char* CELL_NAME = "ConsortiaMemberCell";

    void Init(const ConsortiaMemberData& data, bool isMyConsortia);
    // Also called by Init when the cell changes its member.
    void SetSelectedObjVal(bool visible) { selectedObj->active(visible); }

protected:
    void Created() override;

private:
    void ShowRank(int rank);
    void OnClick();

    engine::Ref<engine::Label> rankLabel, nameLabel, positionLabel, donatationLabel, intergrationLabel, weekDonateLabel;
    engine::Ref<engine::Node> selectedObj, meObj, noRankObj;
    engine::Ref<engine::Button> checkInfoBtn;
    engine::Ref<engine::Sprite> specialSprite;
    // Compared in Init with the new number to notice a change of member.
    int numberID = 0;
    // Passed on when the player's details are opened.
    bool isMyConsortia = false;

    BOOST_DESCRIBE_CLASS(ConsortiaMemberCell, (ZQCell), (), (),
                         (rankLabel, nameLabel, positionLabel, donatationLabel, intergrationLabel, weekDonateLabel,
                          selectedObj, meObj, noRankObj, checkInfoBtn, specialSprite))
};

}  // namespace ZQ
