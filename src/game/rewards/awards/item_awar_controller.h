#pragma once
#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/awards/item_award_model.h"

namespace ZQ {

class ItemAwardUI;

// The window that shows what the player has just been given. It books nothing.
class ItemAwarController : public BaseUIController {
public:
    static inline std::shared_ptr<ItemAwarController> instance;

    void OpenItemAwardUI(const ItemAwardList& list, UIBaseWindow* lastWindow);  // may be none
    void OnlyItemAwardOpenItemAwardUI(const ItemAwardList& list, UIBaseWindow* lastWindow);
    void HoldAwardItemData(ItemAwardList list, UIBaseWindow* lastWindow);
    void ShowItemAwardUI();  // what is held
    bool panelIsOpen() const;

    void Clear(bool clearInstance) override;
    void OnClose() override;

private:
    ItemAwardModel _itemAwardModel;
    engine::Ref<ItemAwardUI> _itemAwardUI;
};

}  // namespace ZQ
