/*
 * Declares the owner of the limited offer's model and window. RequestFirstData asks for the offer,
 * inited tells when that request has been answered, and the shared instance is where other code
 * finds the controller.
 */
#pragma once
#include <memory>

#include "game/core/ui/base_ui_controller.h"
#include "game/shop/offers/condition_purchase_model.h"

namespace ZQ {

class ConditionPurchaseUI;
struct PurchaseReport;
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct BuyActivityPacks;
}

// The offer that is sold once, for a limited time.
class ConditionPurchaseController : public BaseUIController {
public:
    static inline std::shared_ptr<ConditionPurchaseController> instance;

    ConditionPurchaseController();
    void RequestFirstData() override { _conditionPurchaseModel->LoginGetConditionPurchaseData(); }
    bool inited() const override { return _conditionPurchaseModel->answered(); }
    void Clear(bool clearInstance) override;

    // Ownership stays here; the pointer must not outlive the controller's model.
    ConditionPurchaseModel* conditionPurchaseModel() const { return _conditionPurchaseModel.get(); }
    bool panelIsOpen() const;
    void OpenConditionPurchaseUI();
    void SendBuyLimitActivity(int activityId);
    void DissapearCallback();  // the offer has ended, or is bought

private:
    using Bought = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::BuyActivityPacks;

    void SendBuyLimitActivityCallback(const Bought& reply);
    void BuyRMBLimitActivitySuccessCakkback(const PurchaseReport& report);

    // Shared because the model derives from enable_shared_from_this. The pointer is const and set
    // in the constructor, so it is used without a null check.
    const std::shared_ptr<ConditionPurchaseModel> _conditionPurchaseModel;
    // Empty until the window is first opened, hence the tests before each use.
    engine::Ref<ConditionPurchaseUI> _conditionPurchaseUI;
};

}  // namespace ZQ
