#pragma once
#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class RedundantCell;

// Lists the spare copies that were turned into gold. The shop opens it.
class RedundantUI : public UIBaseWindow {
public:
    static constexpr const char* REDUNDANT_PREFAB_NAME = "RedundantPanel";  // in Constant::UI_SHOP_PATH

    void Refresh();

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Button> confirmBtn;
    engine::Ref<engine::Node> emptyNote;
    PooledCells<RedundantCell> _cellList;

    BOOST_DESCRIBE_CLASS(RedundantUI, (UIBaseWindow), (), (), (grid, scrollView, confirmBtn, emptyNote))
};

}  // namespace ZQ
