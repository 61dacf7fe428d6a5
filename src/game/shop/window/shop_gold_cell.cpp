/*
 * Shows an amount of gold that is sold for diamonds, and opens its purchase window on a click.
 */
#include "game/shop/window/shop_gold_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void ShopGoldCell::Init(std::shared_ptr<ShopGoldModel> item) {
    _model = std::move(item);
    goldSprite->spriteName(_model->iconName);
    desLabel->text(IDSHelper::GetText(_model->description));
    goldNumLabel->text(Str(_model->goldOutput));
    Refresh();
}

// Split from Init so that a change of balance redraws the price alone.
void ShopGoldCell::Refresh() { PriceLabel::ShowDiamonds(cellCostLabel, _model->costDiamond); }

void ShopGoldCell::OnBuyClick() { ShopController::instance->OpenBuyGoldPanel(_model); }

}  // namespace ZQ
