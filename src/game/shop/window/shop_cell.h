#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// One thing for sale in the shop's grid.
class ShopCell : public ZQCell {
public:
    virtual void releaseScenePrefab() {}  // before it goes back to the pool
    virtual void Refresh() {}             // what depends on the balances and on what has been bought

protected:
    engine::Ref<engine::Label> cellCostLabel;

    BOOST_DESCRIBE_CLASS(ShopCell, (ZQCell), (), (cellCostLabel), ())
};

}  // namespace ZQ
