#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/shop/shop_types.h"

namespace ZQ {

// Says what the player is short of, and offers the tab that sells it.
class GoToShopPanel : public UIBaseWindow {
public:
    static constexpr const char* NAME = "GoToShop";

    void Init(BuyType buyType, UIBaseWindow* lastWindow, UIBaseWindow* topWindow);  // where the shop leads back to

protected:
    void Created() override;

private:
    void OnConfirmClick();

    engine::Ref<engine::Label> title;
    engine::Ref<engine::Button> confrim, cancel;
    BuyType _buyType = BuyType::diamond;

    BOOST_DESCRIBE_CLASS(GoToShopPanel, (UIBaseWindow), (DestroyUIAfterAnimation), (), (title, confrim, cancel))
};

}  // namespace ZQ
