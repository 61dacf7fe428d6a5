#pragma once
#include "game/shop/purchase/prop_window.h"

namespace ZQ {

// Sells gold cards and trumpets, as many as the player chooses.
class BuyPropPanel : public PropWindow {
public:
    static constexpr const char* PATH = "Prefab/UI/ShopUI/BuyPropPanel";

protected:
    void Created() override;

private:
    void Refresh() override;
    void ShowStock();
    void Choose(int count);  // within what is left to buy today
    int buyMaxCnt() const;
    void Buy();

    engine::Ref<engine::Button> sub, add, max, buy;
    engine::Ref<engine::Label> tipsLabel, leftDesc, leftNumOrTime, buycntLabel, cost;
    int buyCnt = 1;

    BOOST_DESCRIBE_CLASS(BuyPropPanel, (PropWindow), (), (),
                         (sub, add, max, buy, tipsLabel, leftDesc, leftNumOrTime, buycntLabel, cost))
};

}  // namespace ZQ
