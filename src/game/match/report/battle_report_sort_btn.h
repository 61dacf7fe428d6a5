#pragma once
#include "engine/node.h"

namespace ZQ {

// The arrow on the head of a column.
class BattleReportSortBtn : public engine::Component {
public:
    void SetSortByIncrease() { Point(true); }
    void SetSortByDecrease() { Point(false); }

protected:
    void Created() override { SetSortByDecrease(); }

private:
    void Point(bool upwards) {
        up->active(upwards);
        down->active(!upwards);
    }

    engine::Ref<engine::Node> up, down;

    BOOST_DESCRIBE_CLASS(BattleReportSortBtn, (), (), (), (up, down))
};

}  // namespace ZQ
