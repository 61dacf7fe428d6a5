#pragma once
#include <memory>

#include "game/core/ui/base_ui_controller.h"
#include "game/shop/offers/new_recharge_model.h"

namespace ZQ {

class NewRechargeUI;

// Awards for rising totals of top-ups, one target after the other.
class NewRechargeController : public BaseUIController {
public:
    static inline std::shared_ptr<NewRechargeController> instance;
    static constexpr const char* New_Recharge_Panel = "NewRechargePanel";

    void RequestFirstData() override { _model->SendGetNewRechargeInfo(); }
    bool inited() const override { return _model->answered(); }
    void Clear(bool clearInstance) override;  // the target outlasts a battle

    NewRechargeModel* model() const { return _model.get(); }
    void SetUserCostRMB(int amount);  // what a purchase has cost

    void AttempOpenNewRechargeUI(UIBaseWindow* lastWindow);
    void OnModelGetCallback();

private:
    const std::shared_ptr<NewRechargeModel> _model = std::make_shared<NewRechargeModel>(*this);
    engine::Ref<NewRechargeUI> _rechargeUI;
};

}  // namespace ZQ
