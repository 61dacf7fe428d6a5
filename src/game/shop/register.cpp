/*
 * Hands the shop's controllers, window and cell types, and two developer buttons to the game's
 * registries, so that the rest of the game can reach them. RegisterShop is the only function
 * visible outside and does nothing but register. The button actions run later, when pressed, and
 * find their controller through its static instance pointer. Both buttons share one condition,
 * that the main screen is there.
 */
#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/ui_manager.h"
#include "game/shop/fund/entire_fund_cell.h"
#include "game/shop/fund/grade_fund_cell.h"
#include "game/shop/fund/growth_fund_confirm_ui.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "game/shop/fund/growth_fund_ui.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/offers/condition_purchase_content_ui.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/offers/condition_purchase_ui.h"
#include "game/shop/offers/first_recharge_cell.h"
#include "game/shop/offers/first_recharge_ui.h"
#include "game/shop/offers/new_recharge_content_ui.h"
#include "game/shop/offers/new_recharge_controller.h"
#include "game/shop/offers/new_recharge_ui.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/purchase/buy_box_panel.h"
#include "game/shop/purchase/buy_card_panel.h"
#include "game/shop/purchase/buy_gold_panel.h"
#include "game/shop/purchase/buy_prop_no_count_panel.h"
#include "game/shop/purchase/buy_prop_panel.h"
#include "game/shop/purchase/confirm_panel.h"
#include "game/shop/purchase/go_to_shop_panel.h"
#include "game/shop/shop_controller.h"
#include "game/shop/store/test_store_ui.h"
#include "game/shop/window/grade_pack_box_info_ui.h"
#include "game/shop/window/grade_pack_card_cell.h"
#include "game/shop/window/sale_promotion_item.h"
#include "game/shop/window/shop_box_cell.h"
#include "game/shop/window/shop_card_cell.h"
#include "game/shop/window/shop_diamond_cell.h"
#include "game/shop/window/shop_gold_cell.h"
#include "game/shop/window/shop_panel.h"
#include "game/shop/window/shop_props_cell.h"
#include "game/shop/window/shop_sale_promotion_cell.h"
#include "game/shop/window/shop_toogle_btn.h"
#include "net/messages/activity.h"

namespace ZQ {
namespace {

// The controller is tested before it is asked for its window, so a missing controller and a
// missing window both give false.
bool IsMainScreenOpen() { return MainUIController::instance && MainUIController::instance->mainUI(); }

void ShowFirstRechargeCell() {
    const auto pack = SalePromotionController::instance->salePromotionModel()->Find(SalePromotionType::FirstRecharge);
    // Only the first award is shown. A pack that is absent or has no awards ends here, before a
    // window opens, and this check is also what makes front() valid below.
    if (!pack || pack->awardList().empty()) return;
    const std::string path = Str(Constant::UI_FIRST_RECHARGE_PATH, FirstRechargeCell::FIRST_RECHARGE_CELL_NAME);
    // Opening can yield no cell, so the award is handed over only to one that came up.
    if (auto* cell = UIManager::Open<FirstRechargeCell>(path, false)) cell->Init(pack->awardList().front());
}

}  // namespace

// Called once per registry, this also serves as the list to extend: a new controller, component
// type or developer button of the shop has to be added here.
void RegisterShop() {
    RegisterController<ShopController>();
    RegisterController<SalePromotionController>();
    RegisterController<ConditionPurchaseController>();
    RegisterController<NewRechargeController>();
    RegisterController<GrowthFundController>();

    // The types are template arguments, so their headers must be included above.
    // ShopFixedToogleBTN, ShopCardFace and BoxPreview have no header of their own name there and
    // come in with another one.
    engine::RegisterComponents<ShopPanel, ShopToogleBTN, ShopFixedToogleBTN, ShopCardCell, ShopCardFace, ShopPropsCell,
                               ShopBoxCell, ShopGoldCell, ShopDiamondCell, ShopSalePromotionCell, SalePromotionItem,
                               GradePackBoxInfoUI, GradePackCardCell, BoxPreview>();
    engine::RegisterComponents<BuyCardPanel, BuyBoxPanel, BuyGoldPanel, BuyPropPanel, BuyPropNoCountPanel, ConfirmPanel,
                               GoToShopPanel, TestStoreUI>();
    engine::RegisterComponents<ConditionPurchaseUI, ConditionPurchaseContentUI, NewRechargeUI, NewRechargeContentUI,
                               FirstRechargeUI, FirstRechargeCell>();
    engine::RegisterComponents<GrowthFundUI, GrowthFundConfirmUI, GradeFundCell, EntireFundCell>();

    // The instance is read when the button is pressed, not captured now, so the action uses
    // whichever controller is current at that moment.
    RegisterDeveloperButton(
        "Shop refresh", [] { ShopController::instance->OpenRefreshConfirmPanel(); }, IsMainScreenOpen);
    RegisterDeveloperButton("First top-up cell", ShowFirstRechargeCell, IsMainScreenOpen);
}

}  // namespace ZQ
