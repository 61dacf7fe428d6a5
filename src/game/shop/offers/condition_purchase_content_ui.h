/*
 * Declares the content of the limited offer's window. Init hands it the controller and the parent
 * window, and it keeps no copy of the offer: the methods read it through offer() whenever they
 * need it, so they see the controller's current model.
 */
#pragma once
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class AwardCell;
class ConditionPurchaseController;
class ConditionPurchaseModel;

// The limited offer: its awards, its price and the time that is left.
class ConditionPurchaseContentUI : public UIBaseWindow {
public:
    void Init(ConditionPurchaseController& controller, UIBaseWindow& parent);

protected:
    void Frame() override;

private:
    // Requires Init and a model in the controller; neither is tested here.
    const ConditionPurchaseModel& offer() const;
    void ShowPrice();
    void ShowAwards();
    void OnBuyBtnClick();

    engine::Ref<engine::Button> closeBtn, buyBtn;
    engine::Ref<engine::Sprite> discountSprite, costSprite;
    engine::Ref<engine::Label> leftTimeLabel, diamondTips, goldTips, currencyTips, cost;
    engine::Ref<engine::Node> buyTips, rechargeTips;
    engine::Ref<ZQGrid> grid;
    engine::Ref<DetaiInfoUI> detaiInfoUI;

    ConditionPurchaseController* _controller = nullptr;  // which destroys the window before it goes
    // Closed by closeBtn, and passed to the shop panel when the player can't pay.
    engine::Ref<UIBaseWindow> _parent;
    PooledCells<AwardCell> _cells;

    BOOST_DESCRIBE_CLASS(ConditionPurchaseContentUI, (UIBaseWindow), (), (),
                         (closeBtn, buyBtn, discountSprite, costSprite, leftTimeLabel, diamondTips, goldTips,
                          currencyTips, cost, buyTips, rechargeTips, grid, detaiInfoUI))
};

}  // namespace ZQ
