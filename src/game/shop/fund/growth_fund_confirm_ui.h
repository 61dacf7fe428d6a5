#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Asks before the growth fund is bought, and stays until that has succeeded.
class GrowthFundConfirmUI : public UIBaseWindow {
public:
    static constexpr const char* GROWTH_FUND_CONSIRM_PREFAB_NAME = "GrowthFundConfirmUI";

protected:
    void Created() override;
    void RefreshUI() override;  // the discount may end meanwhile

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirmBtn, cancleBtn, closeBtn;
    engine::Ref<engine::Label> contentLabel;
    std::string _question;

    BOOST_DESCRIBE_CLASS(GrowthFundConfirmUI, (UIBaseWindow), (), (), (confirmBtn, cancleBtn, closeBtn, contentLabel))
};

}  // namespace ZQ
