/*
 * Reads a prop's display strings from its sdAwardDescription row at each call and stores none in
 * the model; every getter tests the pointer first, so a prop can be listed without a row.
 */
#include "game/shop/models/shop_item_models.h"

#include "data/tables/rewards.h"

namespace ZQ {

std::string ShopPropsModel::iconName() const { return sdAwardDescription ? sdAwardDescription->IconName : ""; }

std::string ShopPropsModel::name() const { return sdAwardDescription ? sdAwardDescription->DisplayName : ""; }

std::string ShopPropsModel::description() const {
    return sdAwardDescription ? sdAwardDescription->DisplayDescription : "";
}

std::string ShopPropsModel::Frame() const { return sdAwardDescription ? sdAwardDescription->Frame : ""; }

}  // namespace ZQ
