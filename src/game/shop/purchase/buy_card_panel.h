#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/shop/window/shop_card_face.h"

namespace ZQ {

class ShopCardModel;

// Sells copies of one card, one or ten at a time.
class BuyCardPanel : public UIBaseWindow {
public:
    static constexpr const char* BUY_CARD_PANEL_PREFABL_NAME = "BuyCardPanel";

    // The windows are those that the shop leads back to, should the player go there for gold.
    void Init(std::shared_ptr<ShopCardModel> card, UIBaseWindow* lastWindow, UIBaseWindow* topWindow);
    void Refresh();

protected:
    void Created() override;

private:
    void OnBuyOneBtnClick();
    void OnBuyTenBtnClick();
    void Buy(int count, int cost);

    engine::Ref<ShopCardFace> face;
    engine::Ref<engine::Button> buyOneBTN, buyTenBTN, backBTN;
    engine::Ref<engine::Label> nameLabel, oneCardCostLabel, tenCardCostLabel, alreadyBuyCntLabel;
    engine::Ref<engine::Node> canBuyObj, alreadySoldOutSprite;
    std::shared_ptr<ShopCardModel> _model;

    BOOST_DESCRIBE_CLASS(BuyCardPanel, (UIBaseWindow), (), (),
                         (face, buyOneBTN, buyTenBTN, backBTN, nameLabel, oneCardCostLabel, tenCardCostLabel,
                          alreadyBuyCntLabel, canBuyObj, alreadySoldOutSprite))
};

}  // namespace ZQ
