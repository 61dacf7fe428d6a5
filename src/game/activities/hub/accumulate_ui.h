/*
 * A panel that has pooled tier cells but keeps no model itself, so Refresh must be called again
 * after a change to the data.
 */
#pragma once
#include "game/activities/hub/accumulate_activity_cell.h"
#include "game/core/pool/pooled_cells.h"

namespace ZQ {

// The tiers of one accumulate activity.
class AccumulateUI : public engine::Component {
public:
    static constexpr const char* UI_NAME = "AccumulatePanel";

    void Refresh(const std::shared_ptr<AccumulateModel>& model, int count);

private:
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::Node> emptyNote;
    PooledCells<AccumulateActivityCell> _accumulateActivityCellLists;

    BOOST_DESCRIBE_CLASS(AccumulateUI, (), (), (), (grid, emptyNote))
};

}  // namespace ZQ
