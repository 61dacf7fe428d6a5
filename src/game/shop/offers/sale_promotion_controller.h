#pragma once
#include <functional>
#include <memory>

#include "game/core/ui/base_ui_controller.h"
#include "game/shop/offers/sale_promotion_model.h"

namespace ZQ {

class FirstRechargeUI;
namespace Protocol {
struct AwardReply;
}

// The packs of the shop's sale tab, and the award for the first top-up.
class SalePromotionController : public BaseUIController {
public:
    static inline std::shared_ptr<SalePromotionController> instance;

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _salePromotionModel->answered(); }
    void Clear(bool clearInstance) override;

    void GetDataFromServer();
    void AttempReSendSalePromotion();  // after a grade rise

    SalePromotionModel* salePromotionModel() const { return _salePromotionModel.get(); }
    const SalePromotionModel::Packs& SalePromotionDic() const { return _salePromotionModel->salePromotionDic(); }
    bool getActivityInfoSucess() const { return _salePromotionModel->getActivitySucess(); }
    bool getGradePackInfoSucess() const { return _salePromotionModel->getGradePackInfoSucess(); }
    bool CheckShopIfHasSalePromotion() const;
    // Not Default: the main window points at a new grade pack, until the shop is closed.
    GradePackShowType newShowGradePack() const { return _salePromotionModel->newShowGradePackType(); }
    void newShowGradePack(GradePackShowType value) { _salePromotionModel->newShowGradePackType(value); }

    FirstRechargeState firstRechargeState() const { return _salePromotionModel->firstRechargeState(); }
    void OpenFirstRechargeUI();
    void AttempSetFirstRechargeState();                              // after every purchase for money
    void SendGetFirstRechargeAward(std::function<void()> callback);  // runs however the claim ends
    void RefreshFirstRechargeUI();

private:
    void SendGetFirstRechargeAwardCallback(const Protocol::AwardReply& reply);

    const std::shared_ptr<SalePromotionModel> _salePromotionModel = std::make_shared<SalePromotionModel>();
    engine::Ref<FirstRechargeUI> _firstRechargeUI;
};

}  // namespace ZQ
