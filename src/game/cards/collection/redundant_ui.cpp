#include "game/cards/collection/redundant_ui.h"

#include "base/text.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/collection/redundant_cell.h"

namespace ZQ {

void RedundantUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &RedundantUI::OnConfirm);
}

void RedundantUI::Refresh() {
    _cellList.Clear();
    for (const RedundantCard& sold : CardUIController::instance->redundantCardsDic()) {
        auto* cell = _cellList.Add(Str(Constant::UI_SHOP_PATH, RedundantCell::REDUNDANTCELL_PREFAB_NAME), grid->node());
        if (!cell) break;
        cell->Init(sold);
        cell->Refresh();
    }
    emptyNote->active(_cellList.empty());
    grid->Reposition();
    scrollView->ToStart();

    constexpr std::size_t oneLine = 4;  // stands in the middle
    if (_cellList.size() > oneLine) return;
    const engine::Vec3 down(0, -0.3f * scrollView->panel()->clip().height, 0);
    grid->node()->localPosition(grid->node()->localPosition() + down);
}

void RedundantUI::OnConfirm() {
    CardUIController::instance->cardsModel().ClearRedundantDic();
    CloseUI();
}

}  // namespace ZQ
