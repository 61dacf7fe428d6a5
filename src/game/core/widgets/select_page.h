#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// A dot for one page of a window.
class SelectPage : public ZQCell {
public:
    static constexpr const char* SELECT_PAGE_PANEL_NAME = "SelectPage";

    engine::Ref<engine::Node> selectTips, unSelectTips;

    bool isSelected() const { return _isSelected; }
    void isSelected(bool value) {
        _isSelected = value;
        selectTips->active(value);
        unSelectTips->active(!value);
    }

private:
    bool _isSelected = false;

    BOOST_DESCRIBE_CLASS(SelectPage, (ZQCell), (selectTips, unSelectTips), (), ())
};

}  // namespace ZQ
