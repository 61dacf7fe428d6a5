/*
 * Lays out one cell for each entry and reveals them at a fixed pace. Refresh fills the cells and
 * starts the routine Reveal, which counts in _playedItemEffectCnt how many have begun. The back
 * button compares that count with the number of cells and closes the window only when they agree.
 */
#include "game/rewards/awards/item_award_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/app/coroutine_helper.h"
#include "game/core/pool/ui_pool.h"
#include "game/rewards/awards/award_rows.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/awards/item_award_cell.h"

namespace ZQ {

void ItemAwardUI::Created() { back->clicked.Add(this, &ItemAwardUI::OnBackClick); }

void ItemAwardUI::Init(ItemAwarController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
}

void ItemAwardUI::Refresh(const ItemAwardList& list) {
    UIPool::DespawnAll(_cellList);
    const std::string path = Str(Constant::UI_TRAVEN_PATH, ItemAwardCell::ITEM_AWARD_CELL_NAME);
    for (const auto& entry : list) {
        auto* cell = UIPool::Spawn<ItemAwardCell>(path, grid);
        if (!cell) break;
        cell->Init(*entry);
        // The size is read before the cell is added, so the first cell gets index 0.
        cell->SetIndex(static_cast<int>(_cellList.size()));
        _cellList.emplace_back(cell);
    }
    PlayerItemEffect();
}

void ItemAwardUI::PlayerItemEffect() {
    const AwardRows rows(static_cast<int>(_cellList.size()));
    grid->perLine = rows.perRow;
    grid->node()->localScale(engine::Vec3(rows.scale));
    grid->Reposition();
    // The old routine must end before the count goes back to 0. Two routines would share the count
    // and reveal the cells at double pace.
    CoroutineHelper::StopCoroutineBehaviour(_reveal);
    _playedItemEffectCnt = 0;
    _reveal = CoroutineHelper::StartCoroutineBehaviour(Reveal(this));
}

engine::Routine ItemAwardUI::Reveal(engine::Ref<ItemAwardUI> window) {
    while (window && window->_playedItemEffectCnt < window->_cellList.size()) {
        // The count rises before the wait. With a pause of 0.15 seconds the third cell starts
        // about 0.3 seconds after the first, and from then on a list of three can be closed.
        if (ItemAwardCell* cell = window->_cellList[window->_playedItemEffectCnt++]) cell->PlayEffect();
        co_await engine::Seconds{window->blinkTime};
    }
}

void ItemAwardUI::OnBackClick() {
    // A tap before the last cell has started does nothing. An empty list has 0 of 0 and can be
    // closed at once.
    if (_playedItemEffectCnt != _cellList.size()) return;
    CoroutineHelper::StopCoroutineBehaviour(_reveal);
    // Back at 0, the count makes a second tap fail the test above, unless the list is empty.
    _playedItemEffectCnt = 0;
    _controller->OnClose();
    ShowLastWindow();
    // Forgotten only after it has been shown. SetBackWindow falls back on this field, so a
    // leftover would be brought back by a later opening that names no window.
    _lastWindow = nullptr;
    CloseUI();
}

// Awards may come while earlier ones still show. The window that those have hidden must return all the same.
void ItemAwardUI::SetBackWindow(UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    UIBaseWindow::SetBackWindow(lastWindow ? lastWindow : _lastWindow.get(), topWindow);
}

}  // namespace ZQ
