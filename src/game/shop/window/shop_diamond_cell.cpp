/*
 * Shows a pack of diamonds with its bonus and store price, and starts the purchase on a click.
 */
#include "game/shop/window/shop_diamond_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/shop/shop_controller.h"
#include "game/shop/store/store.h"

namespace ZQ {

void ShopDiamondCell::Init(std::shared_ptr<ShopDiamondModel> item) {
    _model = std::move(item);
    firstChargeFlag->active(_model->isFirstRecharge);
    firstChargeLabel->text(Str(_model->diamondNum));
    // The first-recharge flag takes precedence, so the two flags do not show together.
    extraFlag->active(!_model->isFirstRecharge && _model->extraNum != 0);
    extraFlagLabel->text(Str(_model->extraNum));
    diamondSprite->spriteName(_model->iconName);
    desLabel->text(IDSHelper::GetText(_model->desc));
    diamondNumLabel->text(Str(_model->diamondNum));
    cellCostLabel->text(ShopController::instance->store().PriceText(_model->itunesID, _model->cost));
}

void ShopDiamondCell::OnBuyClick() {
    ShopController& shop = *ShopController::instance;
    // The model is tested first, so no purchase is begun for a cell that has none.
    if (!_model || !shop.BeginBuyCommodity()) return;
    // With 100 diamonds and an extra of 20, a first recharge gives 100 + 100 = 200, and a later
    // one 100 + 20 = 120.
    const int bonus = _model->isFirstRecharge ? _model->diamondNum : _model->extraNum;
    shop.store().Buy({.productId = _model->itunesID,
                      .name = "IDS_Award_2",
                      .icon = _model->iconName,
                      .diamondNum = _model->diamondNum + bonus});
}

}  // namespace ZQ
