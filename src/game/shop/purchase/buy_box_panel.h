/*
 * Declares the window for buying a box. Init must come before a click on buy or a call of
 * RefreshCostUI, as both read _model.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/shop/window/box_preview.h"

namespace ZQ {

struct ShopBoxModel;

// Sells one box.
class BuyBoxPanel : public UIBaseWindow {
public:
    static constexpr const char* BUY_BOX_PANEL_PREFABL_NAME = "BuyBoxPanel";

    void Init(std::shared_ptr<ShopBoxModel> box);
    void RefreshCostUI();

protected:
    void Created() override;

private:
    void OnBuyBtnClick();
    void OnBackClick();

    engine::Ref<BoxPreview> preview;
    engine::Ref<engine::Button> buyBTN, backBTN;
    engine::Ref<engine::Label> boxCost, levelLabel;
    std::shared_ptr<ShopBoxModel> _model;

    // Boost.Describe sees only the members listed here, so a new widget field has to be added to
    // the list.
    BOOST_DESCRIBE_CLASS(BuyBoxPanel, (UIBaseWindow), (), (), (preview, buyBTN, backBTN, boxCost, levelLabel))
};

}  // namespace ZQ
