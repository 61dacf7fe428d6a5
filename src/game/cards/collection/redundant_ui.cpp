/*
 * Lists the sold copies that CardUIController has recorded, one cell for each entry. Refresh
 * builds the list anew, and OnConfirm empties the record before closing, so the same sales aren't
 * listed again.
 */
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
    constexpr std::size_t oneLine = 4;  // stands in the middle
    // Four cells get 0.5 and stand in the middle; a fifth changes the pivot to 1.
    scrollView->contentPivot.y = _cellList.size() > oneLine ? 1 : 0.5f;
    scrollView->ToStart();
}

void RedundantUI::OnConfirm() {
    CardUIController::instance->cardsModel().ClearRedundantDic();
    CloseUI();
}

}  // namespace ZQ
