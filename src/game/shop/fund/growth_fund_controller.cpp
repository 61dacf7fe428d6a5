/*
 * Runs the requests and windows of the two funds. The models hold the data; a window asks here for
 * a purchase or a claim, the reply updates the player's diamonds or the model, and the open
 * windows are refreshed. A claim's callback runs after the model has been told, so that the cell
 * renews from the new state.
 */
#include "game/shop/fund/growth_fund_controller.h"
#include "game/core/on_reply.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/fund/growth_fund_confirm_ui.h"
#include "game/shop/fund/growth_fund_ui.h"
#include "game/shop/shop_helper.h"
#include "net/messages/activity.h"

namespace ZQ {

void GrowthFundController::RequestFirstData() {
    _gradeFundModel->SendGetGradeFundInfo();
    _entireFundModel->SendGetEntireFundInfo();
}

void GrowthFundController::Clear(bool clearInstance) {
    if (_growthFundUI) _growthFundUI->DestroyUI();
    if (_growthFundConfirmUI) _growthFundConfirmUI->DestroyUI();
    // Without clearInstance just the windows go; the models and their data stay for the next
    // opening.
    if (!clearInstance) return;
    _gradeFundModel->Clear();
    ClearInstance(instance);
}

void GrowthFundController::AttempOpenGrowthFundUI() {
    // Read before OpenOrShow, which fills the Ref.
    const bool isNew = !_growthFundUI;
    if (!UIManager::OpenOrShow(_growthFundUI, Str(Constant::UI_GROWTH_FUND_PATH, GrowthFundUI::GROWTHFUND_PREFAB_NAME)))
        return;
    // A window that was already open has its controller and needs no second Init.
    if (isNew) _growthFundUI->Init(*this);
    RequestFirstData();
}

void GrowthFundController::OpenGrowthFundConfirmUI() {
    UIManager::OpenOrShow(_growthFundConfirmUI,
                          Str(Constant::UI_GROWTH_FUND_PATH, GrowthFundConfirmUI::GROWTH_FUND_CONSIRM_PREFAB_NAME));
}

void GrowthFundController::RefreshWindows() {
    if (_growthFundUI) _growthFundUI->DataChanged();
    if (_growthFundConfirmUI) _growthFundConfirmUI->DataChanged();
    ShopHelper::RefreshMainUI();
}

void GrowthFundController::SendBuyGrowthFund() {
    // The price is fixed at sending: if the discount ends before the reply and cost() goes from
    // 500 to 1000, 500 is still what gets deducted.
    PomeloMsgSender::SendBuyGrowthFund(OnReply(this, [this, price = _gradeFundModel->cost()](const auto&) {
        _gradeFundModel->SendBuyGrowthFundCallback(price);
        if (_growthFundConfirmUI) _growthFundConfirmUI->DestroyUI();
        // Asks again for both funds, since the purchase may change what can be claimed.
        RequestFirstData();
    }));
}

void GrowthFundController::SendAcquireGradeFundReturn(int acquireGrade, std::function<void()> callback) {
    const auto onReply = OnReply(this, [this, callback](const auto& response, int grade) {
        SendAcquireGradeFundReturnCallback(response.returnJewel, grade, callback);
    });
    PomeloMsgSender::SendAcquireGradeFundReturn(acquireGrade, onReply);
}

void GrowthFundController::SendAcquireGradeFundReturnCallback(int diamonds, int grade,
                                                              const std::function<void()>& callback) {
    Accout::RaiseDiamond(diamonds);
    // Comes before the callback, which renews the cell from this model: the step must already read
    // as claimed.
    _gradeFundModel->AcquireGradeFundReturnCallback(grade);
    if (callback) callback();

    constexpr int noDescription = -1;
    ShopHelper::ShowAwards({std::make_shared<ItemAwardCurrency>(diamonds, ItemAwardType::Currency,
                                                                Constant::DIAMOND_ICON_NAME, 1, noDescription)},
                           nullptr);
    // Comes last, so that the red dot no longer counts the claimed step.
    RefreshWindows();
}

void GrowthFundController::SendAcquireEntireFundReturn(int requireBuyCount, std::function<void()> callback) {
    const auto onReply = OnReply(this, [this, callback](const auto& response, int count) {
        _entireFundModel->SendAcquireEntireFundReturnCallback(count);
        if (callback) callback();
        CommondAwardHelper::HandleCommondAward(response.awardList, _growthFundUI);
        RefreshWindows();
    });
    PomeloMsgSender::SendAcquireEntireFundReturn(requireBuyCount, onReply);
}

}  // namespace ZQ
