/*
 * Shows a card for sale and keeps its sold-out state and its place in the sorted grid. Init stores
 * the model and calls Refresh, which lets the face draw the card and uses the row it returns for
 * the rarity art. The purchase limit is asked for on drawing and again on a click.
 */
#include "game/shop/window/shop_card_cell.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/price_label.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

// Rarities 1 to 4 pick a letter, so "card_" with rarity 3 gives "card_p". A missing row or another
// rarity gives an empty name.
std::string SpriteOfRarity(const char* family, const SDCard* row) {
    constexpr std::string_view letters = "cbpo";
    return row && row->Rarity >= 1 && row->Rarity <= 4 ? Str(family, letters[row->Rarity - 1]) : "";
}

}  // namespace

void ShopCardCell::Init(std::shared_ptr<ShopCardModel> item) {
    _model = std::move(item);
    index = _model->cardID;
    Refresh();
}

void ShopCardCell::Refresh() {
    sdCard = face->Show(_model->cardID);
    raritySprite->spriteName(SpriteOfRarity("shop_card_", sdCard));
    face->frameSprite->spriteName(SpriteOfRarity("card_", sdCard));
    PriceLabel::ShowGold(cellCostLabel, ShopCardModel::GetOneCost(_model->cardRarity));
    RefreshCanBuyUI();
}

void ShopCardCell::RefreshCanBuyUI() {
    // Asks for one more copy of this rarity; the buy part and the sold-out mark are exact
    // opposites.
    const bool canBuy = ShopCardModel::CheckIfCanBuyDesignedCnt(_model->cardRarity, 1);
    canBuyObj->active(canBuy);
    soldOutSprite->node()->active(!canBuy);
}

void ShopCardCell::SortBy(CardsSortType order) {
    if (order == CardsSortType::Default) index = _model->cardID;
    if (order == CardsSortType::Rarity) index = static_cast<int>(_model->cardRarity);
    // A card without a row gets -1. The caller has to reposition the grid afterwards, as this sets
    // just the index.
    if (order == CardsSortType::Grade) index = sdCard ? CardUIController::GetGradeBySDCardId(*sdCard) : -1;
}

void ShopCardCell::OnBuyClick() {
    if (ShopCardModel::CheckIfCanBuyDesignedCnt(_model->cardRarity, 1))
        ShopController::instance->OpenBuyCardPanel(_model, nullptr, nullptr);
    else
        NoteController::ShowNote(Constant::IDS_History_ExceedMaxBuyCount);
}

}  // namespace ZQ
