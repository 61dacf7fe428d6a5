/*
 * Declares the box cell, which owns a scene between Init and releaseScenePrefab.
 */
#pragma once
#include <memory>

#include "game/shop/window/shop_cell.h"

namespace ZQ {

class Box;
struct ShopBoxModel;

class ShopBoxCell : public ShopCell {
public:
    static constexpr const char* SHOP_CELL_NAME = "ShopBoxCell";

    // Has to come before Refresh and OnBuyClick, which both use _model.
    void Init(std::shared_ptr<ShopBoxModel> item);
    void Refresh() override;
    // ShopPanel calls this before it clears its list of cells; each Init needs one such call after
    // it.
    void releaseScenePrefab() override;

private:
    void OnBuyClick();

    engine::Ref<engine::TextureWidget> boxTexture;
    engine::Ref<engine::Label> boxName, gradeLabel;
    std::shared_ptr<Box> residentBox;  // names its scene
    std::shared_ptr<ShopBoxModel> _model;

    BOOST_DESCRIBE_CLASS(ShopBoxCell, (ShopCell), (), (), (OnBuyClick, boxTexture, boxName, gradeLabel))
};

}  // namespace ZQ
