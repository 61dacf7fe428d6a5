#pragma once
#include "game/shop/purchase/prop_window.h"

namespace ZQ {

// Sells one at a time: time keys for diamonds, the diamond card for money.
class BuyPropNoCountPanel : public PropWindow {
public:
    static constexpr const char* PATH = "Prefab/UI/ShopUI/BuyPropNoCountPanel";

protected:
    void Created() override;

private:
    void Refresh() override;
    void Buy();
    void BuyDiamondCard();

    engine::Ref<engine::Node> moonCard, timeKeys;
    engine::Ref<engine::Label> timeKeyCost, moonCardCost, leftDays;
    engine::Ref<engine::Button> buyOthers, buyMonthCard;

    BOOST_DESCRIBE_CLASS(BuyPropNoCountPanel, (PropWindow), (), (),
                         (moonCard, timeKeys, timeKeyCost, moonCardCost, leftDays, buyOthers, buyMonthCard))
};

}  // namespace ZQ
