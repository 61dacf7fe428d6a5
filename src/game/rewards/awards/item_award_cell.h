/*
 * Declares the cell that ItemAwardUI fills, numbers and reveals one after the other. Its content
 * node is what hides and shows; the cell itself keeps its place in the grid.
 */
#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"
#include "game/rewards/awards/award_effect.h"

namespace ZQ {

class ItemAwardData;

// One entry of the award window: empty until it is revealed.
class ItemAwardCell : public ZQCell {
public:
    static constexpr const char* ITEM_AWARD_CELL_NAME = "ItemCell";

    void Init(const ItemAwardData& entry);
    void SetIndex(int value) { index = value; }
    void PlayEffect();

protected:
    // A cell that is switched off hides its content, so it does not come back already revealed.
    void Disabled() override { content->active(false); }

private:
    // Static, with a reference in place of `this`, so that the routine can notice that its cell is
    // gone.
    static engine::Routine ShowContent(engine::Ref<ItemAwardCell> cell);
    void PlayAudio();

    engine::Ref<engine::Label> count, nameLabel;
    engine::Ref<engine::Sprite> icon, frameSprite;
    engine::Ref<engine::Node> doubleFlag, content, iconPosition;
    AwardEffect _effect;
    // Kept so that Init can stop a reveal that is still waiting.
    engine::RoutineId _showing = 0;
    bool _isLegend = false;

    BOOST_DESCRIBE_CLASS(ItemAwardCell, (ZQCell), (), (),
                         (count, nameLabel, icon, frameSprite, doubleFlag, content, iconPosition))
};

}  // namespace ZQ
