#pragma once
#include "engine/widget.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/ui_list.h"

namespace ZQ {

class SalePromotionController;

// What the first top-up brings. Its button leads to the diamonds until there has been one, and claims afterwards.
class FirstRechargeUI : public UIBaseWindow {
public:
    static constexpr const char* FIRST_RECHARGE_PANEL_NAME = "FirstRechargePanel";

    void Init(SalePromotionController& controller);
    void RefreshUI() override;

private:
    void CreatePopularCell();
    void CheckGotoShopPanelUIOrGetAward();

    engine::Ref<engine::Button> closeBtn, getBtn;
    engine::Ref<UIList> awardListUI;
    engine::Ref<engine::Label> multyLabel;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    SalePromotionController* _controller = nullptr;  // which destroys the window before it goes

    BOOST_DESCRIBE_CLASS(FirstRechargeUI, (UIBaseWindow), (), (),
                         (closeBtn, getBtn, awardListUI, multyLabel, awardInfoObj))
};

}  // namespace ZQ
