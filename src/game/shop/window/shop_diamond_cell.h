/*
 * Declares the diamond cell, whose price is a text from the store.
 */
#pragma once
#include <memory>

#include "game/shop/window/shop_cell.h"

namespace ZQ {

struct ShopDiamondModel;

class ShopDiamondCell : public ShopCell {
public:
    static constexpr const char* SHOP_CELL_NAME = "ShopDiamondCell";

    // Sets everything the cell shows. Refresh is not overridden, so a change of balance leaves the
    // cell as it is.
    void Init(std::shared_ptr<ShopDiamondModel> item);

private:
    void OnBuyClick();

    engine::Ref<engine::Sprite> diamondSprite;
    engine::Ref<engine::Label> desLabel, diamondNumLabel, firstChargeLabel, extraFlagLabel;
    // Init sets both flags each time, so a reused cell carries none over.
    engine::Ref<engine::Node> firstChargeFlag, extraFlag;
    std::shared_ptr<ShopDiamondModel> _model;

    BOOST_DESCRIBE_CLASS(ShopDiamondCell, (ShopCell), (), (),
                         (OnBuyClick, diamondSprite, desLabel, diamondNumLabel, firstChargeLabel, extraFlagLabel,
                          firstChargeFlag, extraFlag))
};

}  // namespace ZQ
