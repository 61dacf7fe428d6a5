/*
 * Declares the window for buying gold. Init sets the pack and calls Refresh, which reads _model
 * and so cannot be called before it.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct ShopGoldModel;

// Sells one pack of gold.
class BuyGoldPanel : public UIBaseWindow {
public:
    static constexpr const char* BUY_GOLD_PANEL_PREFABL_NAME = "BuyGoldPanel";

    void Init(std::shared_ptr<ShopGoldModel> goldModel);
    void Refresh();

protected:
    void Created() override;

private:
    void OnBuyBtnClick();
    void OnBackClick();

    engine::Ref<engine::Button> buyBTN, backBTN;
    engine::Ref<engine::Label> costLabel, buywhat, getGoldLabel;
    engine::Ref<engine::Sprite> goldSprite;
    std::shared_ptr<ShopGoldModel> _model;

    // Lists the widget fields for Boost.Describe; a field left out is invisible to code that works
    // from the description.
    BOOST_DESCRIBE_CLASS(BuyGoldPanel, (UIBaseWindow), (), (),
                         (buyBTN, backBTN, costLabel, buywhat, getGoldLabel, goldSprite))
};

}  // namespace ZQ
