/*
 * Runs the limited offer: its window, its purchase and its end. A purchase through
 * SendBuyLimitActivity is paid when its reply arrives, while one for money is reported by an event
 * that the constructor subscribes to. Both routes hand out the awards and meet in
 * DissapearCallback, which also serves the model when the time runs out or a different offer
 * arrives.
 */
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/core/on_reply.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/offers/condition_purchase_ui.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "net/messages/activity.h"
#include "net/messages/purchase_report.h"

namespace ZQ {

ConditionPurchaseController::ConditionPurchaseController()
    : _conditionPurchaseModel(std::make_shared<ConditionPurchaseModel>(*this)) {
    EventMgr::instance->RegisterAction(EventName::BuyRMBLimitActivitySucess, this,
                                       &ConditionPurchaseController::BuyRMBLimitActivitySuccessCakkback);
}

// A partial clear closes the window but keeps the offer and its timer. A full one also gives back
// the subscription, and drops the instance last because that can release this object.
void ConditionPurchaseController::Clear(bool clearInstance) {
    if (_conditionPurchaseUI) _conditionPurchaseUI->DestroyUI();
    if (!clearInstance) return;
    if (EventMgr::instance)
        EventMgr::instance->UnRegisterAction(EventName::BuyRMBLimitActivitySucess, this,
                                             &ConditionPurchaseController::BuyRMBLimitActivitySuccessCakkback);
    _conditionPurchaseModel->End();
    ClearInstance(instance);
}

bool ConditionPurchaseController::panelIsOpen() const {
    return _conditionPurchaseUI && _conditionPurchaseUI->running();
}

void ConditionPurchaseController::OpenConditionPurchaseUI() {
    const std::string path = Str(Constant::UI_CONDITION_PATH, ConditionPurchaseUI::CONDITIONPURCHASE_PREFAB_NAME);
    if (!UIManager::OpenOrShow(_conditionPurchaseUI, path)) return;
    // Together with the offer's data this makes the model's hasOpened true, so a later reply for
    // the same offer does not ask for the popup again.
    MainUIPopupController::instance->popUpConditionUI = true;
    // Without content the window would have no button to close it.
    if (!_conditionPurchaseUI->CreateConditionContent(*this)) _conditionPurchaseUI->DestroyUI();
}

void ConditionPurchaseController::SendBuyLimitActivity(int activityId) {
    PomeloMsgSender::SendBuyLimitActivity(activityId,
                                          OnReply(this, &ConditionPurchaseController::SendBuyLimitActivityCallback));
}

// Price and currency are taken from the reply, not from the model's fields.
void ConditionPurchaseController::SendBuyLimitActivityCallback(const Bought& reply) {
    ShopHelper::Pay(static_cast<CostType>(reply.costType), reply.cost);
    DissapearCallback();
    CommondAwardHelper::HandleCommondAward(reply.awardList, nullptr);
}

void ConditionPurchaseController::BuyRMBLimitActivitySuccessCakkback(const PurchaseReport& report) {
    CommondAwardHelper::HandleCommondAward(report.awardList, nullptr);
    DissapearCallback();
    if (ShopController::instance && ShopController::instance->isProcessingBuyCommodity())
        ShopController::instance->RecoveryBuyCommodity();
}

void ConditionPurchaseController::DissapearCallback() {
    ZQLogger::Log(LogModule::Debug, "DissapearTimeComed");
    // The data ends before the event goes out, so listeners that react to the refresh find
    // hasConditionData false.
    _conditionPurchaseModel->End();
    if (_conditionPurchaseUI) _conditionPurchaseUI->DestroyUI();
    EventMgr::instance->TriggerAction(EventName::MainUIConditionPurchaseRefresh);
}

}  // namespace ZQ
