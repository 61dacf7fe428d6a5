/*
 * Hands the twelve shop and grade pack requests to Register as template arguments, taken from the
 * request namespace, where each is a type of its own and no alias.
 */
#include "net/messages/shop.h"

#include "net/registry.h"

namespace ZQ {

void RegisterShopMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<ShopHandler::GetNewShopList, ShopHandler::BuyCard, ShopHandler::BuyBox, ShopHandler::BuyGold,
             ShopHandler::BuyCommonProp, ShopHandler::BuyGoldTimeCard, ShopHandler::GetRouletteInfo,
             ShopHandler::BuyRoulette, ShopHandler::AcquireRouletteWeekAward, ShopHandler::BuySkin,
             ShopHandler::BuyShopProps, GradePackHandler::GetGradePack>();
}

}  // namespace ZQ
