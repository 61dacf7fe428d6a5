/*
 * Opens the award window for a list of entries, at once or from a list held back earlier. Both
 * ways meet in OpenItemAwardUI, which hands the list on for later if awards cannot be shown now.
 * The held list lives in the model until ShowItemAwardUI has passed it on.
 */
#include "game/rewards/awards/item_awar_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_award_ui.h"

namespace ZQ {

void ItemAwarController::OpenItemAwardUI(const ItemAwardList& list, UIBaseWindow* lastWindow) {
    if (!CommondAwardHelper::CanShowAwards()) return CommondAwardHelper::ShowLater(list);  // the reply came late
    // If the window cannot be opened, the list is dropped here; only the showing is lost, as
    // nothing is booked in this class.
    if (!UIManager::OpenOrShow(_itemAwardUI, Str(Constant::UI_TRAVEN_PATH, ItemAwardUI::ITEM_AWARD_NAME))) return;
    _itemAwardUI->Init(this);
    _itemAwardUI->Refresh(list);
    _itemAwardUI->SetBackWindow(lastWindow, nullptr);
}

void ItemAwarController::OnlyItemAwardOpenItemAwardUI(const ItemAwardList& list, UIBaseWindow* lastWindow) {
    OpenItemAwardUI(list, lastWindow);
}

void ItemAwarController::HoldAwardItemData(ItemAwardList list, UIBaseWindow* lastWindow) {
    _itemAwardModel.HoldAwardItemData(std::move(list), lastWindow);
}

void ItemAwarController::ShowItemAwardUI() {
    OpenItemAwardUI(_itemAwardModel.awardItems(), _itemAwardModel.lastWindow());
    // Clearing comes last, because OpenItemAwardUI reads the held list through a reference and
    // would otherwise find it empty.
    _itemAwardModel.ClearHoldedAward();
}

bool ItemAwarController::panelIsOpen() const { return _itemAwardUI && _itemAwardUI->running(); }

void ItemAwarController::Clear(bool clearInstance) {
    if (clearInstance) CommondAwardHelper::ForgetUnshown();
    if (_itemAwardUI) _itemAwardUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

// Called by the window when the player closes it, before the former window returns. The sign-in
// activity is refreshed only if it exists.
void ItemAwarController::OnClose() {
    if (SignActivityController::instance) SignActivityController::instance->Refresh();
}

}  // namespace ZQ
