// PENDING(rewards): the bodies. The fields that they need stand in the header; add what is missing there.
#include "game/shop/shop_controller.h"

namespace ZQ {

BoxOpenPanel* ShopController::CreateBoxOpenPanel(Action) { return nullptr; }
BoxOpenPanel* ShopController::CreateBoxOpenPanelWithSeat(int) { return nullptr; }
void ShopController::GetAwardOpenBoxPanel(const std::vector<BoxCard>&, int) {}
void ShopController::GetGameEndOpenBoxPanel(const std::vector<BoxCard>&, int) {}
void ShopController::BuySalePromotionOpenBoxPanel(const std::vector<BoxCard>&, int, int) {}
void ShopController::OpenShopBoxOpenPanel(const std::vector<BoxCard>&, const ShopBoxModel&) {}
void ShopController::SendOpenBox(int, Action) {}
BoxOpenPanel* ShopController::CommonCreateBoxOpenPanel() { return nullptr; }
void ShopController::AttempDequeueFromQueue(BoxOpenPanel*) {}
void ShopController::ClearBoxOpenPanels() {}

}  // namespace ZQ
