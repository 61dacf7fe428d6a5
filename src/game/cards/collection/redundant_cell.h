#pragma once
#include "game/cards/redundant_card.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// The spare copies of one card, and the gold that they brought.
class RedundantCell : public ZQCell {
public:
    static constexpr const char* REDUNDANTCELL_PREFAB_NAME = "RedundantCell";

    void Init(const RedundantCard& data) { _data = data; }
    void Refresh();

private:
    engine::Ref<engine::Label> countLabel, costLabel;
    engine::Ref<engine::Sprite> iconSprite, frameSprite;
    RedundantCard _data{0, 0, 0};

    BOOST_DESCRIBE_CLASS(RedundantCell, (ZQCell), (), (), (countLabel, costLabel, iconSprite, frameSprite))
};

}  // namespace ZQ
