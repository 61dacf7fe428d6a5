#pragma once
#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Base of list cells: shown, hidden and destroyed like a window.
class ZQCell : public UIBaseWindow {
public:
    long long index = 0;  // its place in the list: ascending

    BOOST_DESCRIBE_CLASS(ZQCell, (UIBaseWindow), (index), (), ())
};

// Orders cells by their index; a child without a cell keeps its place, equal ones keep their order.
class ZQGrid : public engine::Grid {
protected:
    void Sort(std::vector<engine::Node*>& cells) const override;

    BOOST_DESCRIBE_CLASS(ZQGrid, (engine::Grid), (), (), ())
};

}  // namespace ZQ
