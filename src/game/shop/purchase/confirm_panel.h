#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Asks before a new list is bought for diamonds.
class ConfirmPanel : public UIBaseWindow {
public:
    static constexpr const char* CONFIRM_PANEL_NAME = "ConfirmPanel";

    void RefreshUI() override;

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirmBTN, cancleBTN;
    engine::Ref<engine::Label> nextRefreshLabel;

    BOOST_DESCRIBE_CLASS(ConfirmPanel, (UIBaseWindow), (DestroyUI), (), (confirmBTN, cancleBTN, nextRefreshLabel))
};

}  // namespace ZQ
