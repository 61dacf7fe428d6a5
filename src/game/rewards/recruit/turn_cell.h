/*
 * Declares the cell that TurnTableUI fills once per award before the wheel starts.
 */
#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

namespace Protocol {
struct RouletteAward;
}

// One place on the wheel.
class TurnCell : public ZQCell {
public:
    // The award is read through a reference, so its forward declaration is enough here.
    void Init(const Protocol::RouletteAward& award);

private:
    engine::Ref<engine::Sprite> raritySprite, frameSprite, iconSprite;
    engine::Ref<engine::Label> numLabel;

    BOOST_DESCRIBE_CLASS(TurnCell, (ZQCell), (), (), (raritySprite, frameSprite, iconSprite, numLabel))
};

}  // namespace ZQ
