/*
 * Declares the gold cell, whose price follows the diamond balance.
 */
#pragma once
#include <memory>

#include "game/shop/window/shop_cell.h"

namespace ZQ {

struct ShopGoldModel;

class ShopGoldCell : public ShopCell {
public:
    static constexpr const char* SHOP_CELL_NAME = "ShopGoldCell";

    void Init(std::shared_ptr<ShopGoldModel> item);
    // Needs the model from Init, as it reads the cost there.
    void Refresh() override;

private:
    void OnBuyClick();

    engine::Ref<engine::Sprite> goldSprite;
    engine::Ref<engine::Label> desLabel, goldNumLabel;
    // Shared with the purchase window that OnBuyClick opens.
    std::shared_ptr<ShopGoldModel> _model;

    BOOST_DESCRIBE_CLASS(ShopGoldCell, (ShopCell), (), (), (OnBuyClick, goldSprite, desLabel, goldNumLabel))
};

}  // namespace ZQ
