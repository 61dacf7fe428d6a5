#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// A dot for one page of a window.
class SelectPage : public ZQCell {
public:
    engine::Ref<engine::Node> selectTips, unSelectTips;

    bool isSelected() const { return selectTips->active(); }
    void isSelected(bool value) {
        selectTips->active(value);
        unSelectTips->active(!value);
    }

private:
    BOOST_DESCRIBE_CLASS(SelectPage, (ZQCell), (selectTips, unSelectTips), (), ())
};

}  // namespace ZQ
