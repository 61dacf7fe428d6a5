#pragma once
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

namespace Protocol {
struct Ranking;
}

// One of the best three of the last season.
class TopRanCell : public ZQCell {
public:
    void Refresh(const Protocol::Ranking& row);

private:
    engine::Ref<engine::Label> rankLabel, nameLabel, interGrationLabel;

    BOOST_DESCRIBE_CLASS(TopRanCell, (ZQCell), (), (), (rankLabel, nameLabel, interGrationLabel))
};

}  // namespace ZQ
