// PENDING(shop): bodies that are not written yet, so that callers link.
#include "game/shop/fund/growth_fund_controller.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/offers/new_recharge_controller.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

// The model receives a reference to a controller that is still being constructed, so the ShopModel
// constructor may keep the reference but must not count on members initialized after _shopModel.
ShopController::ShopController() : _shopModel(std::make_shared<ShopModel>(*this)) {}
ShopController::~ShopController() = default;
// The box panels are cleared in both cases. With true the shared instance is cleared as well, and
// that comes last, so the panels are dealt with while instance is still set. Keep work on members
// above that line.
void ShopController::Clear(bool clearInstance) {
    ClearBoxOpenPanels();
    if (clearInstance) ClearInstance(instance);
}
void ShopController::AttemptOpenShopUI(UIBaseWindow*, ShopItemTable, bool, UIBaseWindow*) {}
void ShopController::HideUI() {}
void ShopController::ShowUI() {}
void ShopController::GetShopInfo(bool, Action) {}
void ShopController::OpenBuyCardPanel(std::shared_ptr<ShopCardModel>, ShopCardCell*, UIBaseWindow*, UIBaseWindow*) {}
void ShopController::OpenGoShopPanel(BuyType, UIBaseWindow*, UIBaseWindow*) {}
void ShopController::OpenRedundantUI() {}
bool ShopModel::CheckNeedRequestNextRefreshTime() { return true; }

void SalePromotionController::AttempReSendSalePromotion() {}
bool SalePromotionController::CheckShopIfHasSalePromotion() const { return false; }
void SalePromotionController::OpenFirstRechargeUI() {}

bool ConditionPurchaseController::panelIsOpen() const { return false; }
void ConditionPurchaseController::OpenConditionPurchaseUI() {}
void ConditionPurchaseModel::GetConditionPurchaseData(bool) {}
long long ConditionPurchaseModel::leftTime() const { return 0; }
void ConditionPurchaseModel::ShowLeftTime(engine::Label*) const {}

void NewRechargeController::AttempOpenNewRechargeUI(UIBaseWindow*) {}
void GrowthFundController::AttempOpenGrowthFundUI() {}

}  // namespace ZQ
