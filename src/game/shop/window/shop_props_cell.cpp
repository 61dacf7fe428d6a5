/*
 * Shows a prop that is sold for gold, for diamonds or for money through the store, and opens the
 * purchase window that suits its type. Init fills what stays the same and ends in Refresh, which
 * picks the price to show. A model with an itunesID is one that costs money.
 */
#include "game/shop/window/shop_props_cell.h"

#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/store.h"
#include "net/messages/shop.h"
#include "net/messages/user.h"

namespace ZQ {

void ShopPropsCell::Init(std::shared_ptr<ShopPropsModel> item) {
    _model = std::move(item);
    propIcon->spriteName(_model->iconName());
    propName->text(IDSHelper::GetText(_model->name()));
    desLabel->text(IDSHelper::GetText(_model->description()));
    // Gold and diamonds have an icon; a price in money is shown without the tag that holds it.
    if (_model->costType == CostType::Gold) costSprite->spriteName("gold");
    if (_model->costType == CostType::Diamond) costSprite->spriteName("jewel");
    if (!_model->itunesID.empty())
        costWithCurrency->text(ShopController::instance->store().PriceText(_model->itunesID, _model->costVal));
    Refresh();
}

void ShopPropsCell::Refresh() {
    // Exactly one of three shows: the price tag, the price in money or the sold-out label.
    const bool canBuy = _model->CanBuy(), costsMoney = !_model->itunesID.empty();
    PriceLabel::Show(costWithOthers, _model->costVal, ShopHelper::CanPay(_model->costType, _model->costVal));
    priceTag->active(canBuy && !costsMoney);
    costWithCurrency->node()->active(canBuy && costsMoney);
    soldOut->node()->active(!canBuy);
    // Lit by stock alone. A balance that is too low is passed to the price label and does not dim
    // the button.
    ShopHelper::Light(buy, canBuy);
}

void ShopPropsCell::OnBuyClick() {
    if (!_model->CanBuy()) return NoteController::ShowNote("IDS_AllReadyBought");
    switch (_model->propsType) {
        // These two open the window without a count, the next two the one with a count. Other
        // types do nothing on a click.
        case PropsType::JewelCard:
        case PropsType::TimeKeys:
            return ShopController::instance->OpenBuyPropNoCountUI(_model);
        case PropsType::GoldCard:
        case PropsType::Horn:
            return ShopController::instance->OpenBuyPropCountUI(_model);
        default:
            return;
    }
}

}  // namespace ZQ
