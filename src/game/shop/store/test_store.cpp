/*
 * Plays a purchase through without money. Buy opens a window with the question, and a yes leads to
 * Take, where the local server credits the goods and Deliver passes its report to the shop or to
 * an event. Buy's early exit, the player's answer and Abandon all end in RecoveryBuyCommodity,
 * which frees the shop for the next purchase.
 */
#include "game/shop/store/test_store.h"

#include "base/event_mgr.h"
#include "base/format.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/offers/new_recharge_controller.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/test_store_ui.h"
#include "net/messages/purchase_report.h"
#include "server/local_server.h"

namespace ZQ {
namespace {

std::string PlayCoins(int price) { return Format(IDSHelper::GetText("IDS_Store_Price"), price); }

// Gold and diamonds of a pack fly in when its box is closed; if a battle takes that away, on the main screen.
ShopController::Action PrepareFlight(const PurchaseReport& report) {
    // The amounts are announced to the account now, while the returned action plays the flight
    // later. The controller may be gone by then, so the action looks it up again.
    const auto awards = ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(report.awardList);
    Accout::PrepareRaiseGold(ProtocolAwardDataConvertHelper::GetGoldAwardData(awards));
    Accout::PrepareRaiseDiamond(ProtocolAwardDataConvertHelper::GetDiamondAwardData(awards));
    return [] {
        if (ShopController::instance) ShopController::instance->openBoxFinishedFlyAnim();
    };
}

}  // namespace

std::optional<std::string> TestStore::LocalPrice(const std::string& productId) const {
    if (const auto price = _prices.find(productId); price != _prices.end()) return PlayCoins(price->second);
    // The limited offer has its own model, so its price is looked up there when SetDefaultPrice
    // was not told of the product.
    const ConditionPurchaseController* limited = ConditionPurchaseController::instance.get();
    if (limited && limited->conditionPurchaseModel()->itunesID == productId)
        return PlayCoins(limited->conditionPurchaseModel()->cost);
    return std::nullopt;
}

bool TestStore::CheckServer() {
    if (!LocalServer::instance)
        NoteController::ShowNote("IDS_Store_NoLocalServer");
    else if (!PomeloStatueMgr::IsServerConnected())
        NoteController::ShowNote("IDS_Store_NotConnected");
    else
        return true;
    return false;
}

void TestStore::Buy(const StoreOrder& order) {
    if (_window) _window->DestroyUI();
    if (CheckServer()) _window = UIManager::Open<TestStoreUI>(ShopHelper::Path(TestStoreUI::NAME), true);
    // Covers both a failed server check and a window that did not open. No answer would come, so
    // the shop is freed here.
    if (!_window) return _shop.RecoveryBuyCommodity();
    // The order is captured by value, because the caller's reference may be gone when the player
    // answers.
    _window->Ask(order, LocalPrice(order.productId).value_or(""), [this, order](bool isTaken) {
        // The server may have gone while the window stood open, and Take uses its instance without
        // a check.
        if (isTaken && CheckServer()) Take(order);
        _shop.RecoveryBuyCommodity();
    });
}

void TestStore::Abandon() {
    if (_window) _window->DestroyUI();
    _shop.RecoveryBuyCommodity();
}

void TestStore::Take(const StoreOrder& order) {
    const PurchaseReport report = LocalServer::instance->Credit(Accout::numberID(), order.productId, order.activityId);
    // A refusal ends here, before any money is counted or goods are delivered.
    if (NoteIfRefused(report)) return;
    CountMoney(report.price);
    Deliver(order.productId, report);
    // Inserted before OnBought, so that a listener asking HasBought already gets true.
    _bought.insert(order.productId);
    OnBought(order.productId);
}

void TestStore::CountMoney(int price) {
    Accout::AddConsumRMB(price);
    if (const auto target = NewRechargeController::instance) target->SetUserCostRMB(price);
    // Comes after AddConsumRMB, so the account already includes this payment.
    if (SalePromotionController::instance) SalePromotionController::instance->AttempSetFirstRechargeState();
}

void TestStore::Deliver(const std::string& productId, const PurchaseReport& report) {
    switch (report.kind) {
        case PurchaseReport::Kind::Diamonds:
            return _shop.OnReceieveBuyDiamond(productId, report.diamonds);
        case PurchaseReport::Kind::DiamondCard:
            _shop.ShowMonthCardAwardList(report);
            return _shop.RefreshShopUI();
        case PurchaseReport::Kind::ActivityPack:
            // PrepareFlight runs before the call, as its argument; just the action it returns
            // waits for later.
            return _shop.SendBuyRMBActivityPacksCallback(report, PrepareFlight(report));
        case PurchaseReport::Kind::GradePack:
            return _shop.SendBuyRMBGradePackCallback(report, PrepareFlight(report));
        case PurchaseReport::Kind::LimitedOffer:
            return EventMgr::instance->TriggerAction(EventName::BuyRMBLimitActivitySucess, report);
    }
}

}  // namespace ZQ
