/*
 * Declares the card cell, which leaves picture, name and level to a ShopCardFace and adds price,
 * rarity and stock.
 */
#pragma once
#include <memory>

#include "game/shop/window/shop_card_face.h"
#include "game/shop/window/shop_cell.h"

namespace ZQ {

class ShopCardModel;
enum class CardsSortType;

class ShopCardCell : public ShopCell {
public:
    static constexpr const char* SHOP_CELL_NAME = "ShopCardCell";

    void Init(std::shared_ptr<ShopCardModel> item);
    void Refresh() override;
    // Call it after Init, which puts the index back to the card's id.
    void SortBy(CardsSortType order);  // sets its index

private:
    void OnBuyClick();
    void RefreshCanBuyUI();

    engine::Ref<ShopCardFace> face;
    engine::Ref<engine::Sprite> raritySprite, soldOutSprite;
    engine::Ref<engine::Node> canBuyObj;
    // The row from the last Refresh, null when the card has none.
    const SDCard* sdCard = nullptr;
    std::shared_ptr<ShopCardModel> _model;

    BOOST_DESCRIBE_CLASS(ShopCardCell, (ShopCell), (), (), (OnBuyClick, face, raritySprite, soldOutSprite, canBuyObj))
};

}  // namespace ZQ
