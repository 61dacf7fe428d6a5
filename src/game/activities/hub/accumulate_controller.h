#pragma once
#include "game/account/accout.h"
#include "game/activities/hub/accumulate_model.h"
#include "game/activities/hub/wonderful_activety_base_controller.h"

namespace ZQ {

// What the three accumulate activities share. They differ in the counter of the account that they follow, which the
// server sets and every expense raises.
class AccumulateController : public WonderfulActivetyBaseController {
public:
    using WonderfulActivetyBaseController::WonderfulActivetyBaseController;
    // None for the type of no such activity.
    static std::shared_ptr<AccumulateController> Make(WonderfulActivityType type);

    engine::Node* ShowUI() override;
    std::string GetActiviyName() const override { return _model->data.description; }
    void GetDataFromServer() override;
    void GetDataCallback(const NetworkMsgResponse& response) override;
    bool CheckRedDot() override;

private:
    virtual int counter() const = 0;
    virtual void counter(int value) = 0;
    void OnGetAccumulateAcitivtyCallBack(const AccumulateModel::Activity& reply);

    const std::shared_ptr<AccumulateModel> _model = std::make_shared<AccumulateModel>();
};

class AccumulateCurrencyController : public AccumulateController {
    using AccumulateController::AccumulateController;
    int counter() const override { return Accout::consumRMB(); }
    void counter(int value) override { Accout::consumRMB(value); }
};

class AccumulateDiaomdController : public AccumulateController {
    using AccumulateController::AccumulateController;
    int counter() const override { return Accout::consumDiamond(); }
    void counter(int value) override { Accout::consumDiamond(value); }
};

class AccumulateGoldController : public AccumulateController {
    using AccumulateController::AccumulateController;
    int counter() const override { return Accout::consumGold(); }
    void counter(int value) override { Accout::consumGold(value); }
};

}  // namespace ZQ
