/*
 * Declares the prop cell, the one here with two price labels, for money and for the game's own
 * currencies.
 */
#pragma once
#include <memory>

#include "game/shop/window/shop_cell.h"

namespace ZQ {

struct ShopPropsModel;

class ShopPropsCell : public ShopCell {
public:
    // ShopPanel builds the path from this name, which lacks the s of the class.
    static constexpr const char* SHOP_CELL_NAME = "ShopPropCell";

    void Init(std::shared_ptr<ShopPropsModel> item);
    // Chooses between the price labels and soldOut, so it runs at the end of Init and on each
    // change of balance.
    void Refresh() override;

private:
    void OnBuyClick();

    engine::Ref<engine::Sprite> propIcon, costSprite;
    engine::Ref<engine::Label> propName, desLabel, costWithCurrency, costWithOthers, soldOut;
    engine::Ref<engine::Node> priceTag;  // holds costSprite and costWithOthers
    engine::Ref<engine::Button> buy;
    std::shared_ptr<ShopPropsModel> _model;

    BOOST_DESCRIBE_CLASS(ShopPropsCell, (ShopCell), (), (),
                         (OnBuyClick, propIcon, costSprite, propName, desLabel, costWithCurrency, costWithOthers,
                          soldOut, priceTag, buy))
};

}  // namespace ZQ
