#pragma once
#include <functional>
#include <memory>

#include "game/core/ui/base_ui_controller.h"
#include "game/shop/fund/entire_fund_model.h"
#include "game/shop/fund/grade_fund_model.h"

namespace ZQ {

class GrowthFundConfirmUI;
class GrowthFundUI;

// Two funds in one window: one pays its buyer back at each grade, the other pays everybody as more players buy it.
class GrowthFundController : public BaseUIController {
public:
    static inline std::shared_ptr<GrowthFundController> instance;

    void RequestFirstData() override;
    bool inited() const override { return _gradeFundModel->gradeFundInited(); }
    void Clear(bool clearInstance) override;

    GradeFundModel* gradeFundModel() const { return _gradeFundModel.get(); }
    EntireFundModel* entireFundModel() const { return _entireFundModel.get(); }
    bool HasRedDot() const { return _gradeFundModel->redPortVisible() || _entireFundModel->redPortVisible(); }
    bool allAwardAlreadyGotten() const {
        return _gradeFundModel->allAwardAlreadyGotten() && _entireFundModel->allAwardAlreadyGotten();
    }

    void AttempOpenGrowthFundUI();  // with what is known, and asks
    void OpenGrowthFundConfirmUI();
    void RefreshWindows();  // its own and the main one

    void SendBuyGrowthFund();
    // The callbacks run after a success only.
    void SendAcquireGradeFundReturn(int acquireGrade, std::function<void()> callback);
    void SendAcquireEntireFundReturn(int requireBuyCount, std::function<void()> callback);

private:
    void SendAcquireGradeFundReturnCallback(int diamonds, int grade, const std::function<void()>& callback);

    const std::shared_ptr<GradeFundModel> _gradeFundModel = std::make_shared<GradeFundModel>(*this);
    const std::shared_ptr<EntireFundModel> _entireFundModel = std::make_shared<EntireFundModel>(*this);
    engine::Ref<GrowthFundUI> _growthFundUI;
    engine::Ref<GrowthFundConfirmUI> _growthFundConfirmUI;
};

}  // namespace ZQ
