#pragma once
#include "engine/animation.h"
#include "game/core/ui/ui_language_helper.h"
#include "game/core/ui/zq_cell.h"
#include "game/shop/shop_types.h"

namespace ZQ {

// A tab of the shop. The sale tab is made while there is a sale, and stands first.
class ShopToogleBTN : public ZQCell {
public:
    static constexpr const char* SHOP_TOOGLE_PANEL_NAME = "ShopToogleBTN";

    ShopItemTable shopItemTable = ShopItemTable::Default;

    void SetIndex();
    void Refresh();  // its captions
    void PlayEnterAnim();
    void ResetAnimPosition();

private:
    engine::Ref<UILanguageHelper> grayLabel, lightLabel;
    engine::Ref<engine::Animator> animator;
    engine::Vec3 toogleDefaultX{0};  // where the part that moves rests

    BOOST_DESCRIBE_CLASS(ShopToogleBTN, (ZQCell), (shopItemTable), (), (grayLabel, lightLabel, animator))
};

// One that stands in the shop's layout.
class ShopFixedToogleBTN : public ShopToogleBTN {
    BOOST_DESCRIBE_CLASS(ShopFixedToogleBTN, (ShopToogleBTN), (), (), ())
};

}  // namespace ZQ
