/*
 * Declares the pooled cell that the milestone window fills for each award.
 */
#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct SDAward;

// One award of a milestone.
class LuckyRecruitItemAwardCell : public ZQCell {
public:
    static constexpr const char* LUCKY_RECRUIT_ITEM_AWARD_CELL_PREFAB_NAME = "LuckyRecruitItemAwardCell";

    // Keeps no pointer to the award; another call draws the cell for another one.
    void Init(const SDAward& award);

private:
    engine::Ref<engine::Label> count;
    engine::Ref<engine::Sprite> icon, frameSprite;

    BOOST_DESCRIBE_CLASS(LuckyRecruitItemAwardCell, (ZQCell), (), (), (count, icon, frameSprite))
};

}  // namespace ZQ
