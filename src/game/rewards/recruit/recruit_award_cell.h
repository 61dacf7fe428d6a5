/*
 * Declares the milestone cell of the recruit bar, which Init fills from one award and the number
 * of spins made.
 */
#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct LuckyRecruitExtraAward;

// A milestone on the bar, with its first award.
class RecruitAwardCell : public ZQCell {
public:
    void Init(const LuckyRecruitExtraAward& data, int spinsMade);

protected:
    void Created() override;

private:
    void OnCheck();

    engine::Ref<engine::Sprite> iconSprite;
    engine::Ref<engine::Label> recruitCntLabel, cntLabel;
    engine::Ref<engine::Button> checkBtn;
    engine::Ref<engine::Node> toGetAwardObj, alreadyGottenObj;

    // Reflection sees just the fields named here, so a new widget field has to be added to this
    // list too.
    BOOST_DESCRIBE_CLASS(RecruitAwardCell, (ZQCell), (), (),
                         (iconSprite, recruitCntLabel, cntLabel, checkBtn, toGetAwardObj, alreadyGottenObj))
};

}  // namespace ZQ
