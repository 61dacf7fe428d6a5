/*
 * Keeps one list of awards, and the window to return to, until ItemAwarController shows them.
 */
#pragma once
#include "game/core/ui/ui_base_window.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {

// Awards that wait until a box has been seen.
class ItemAwardModel {
public:
    // Replaces what was held before and does not append to it, so an earlier list must be shown
    // first.
    void HoldAwardItemData(ItemAwardList list, UIBaseWindow* lastWindow) {
        _awardItems = std::move(list);
        _lastWindow = lastWindow;
    }
    void ClearHoldedAward() { HoldAwardItemData({}, nullptr); }
    const ItemAwardList& awardItems() const { return _awardItems; }
    UIBaseWindow* lastWindow() const { return _lastWindow; }

private:
    ItemAwardList _awardItems;
    engine::Ref<UIBaseWindow> _lastWindow;
};

}  // namespace ZQ
