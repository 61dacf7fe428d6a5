#pragma once

namespace engine {
class Label;
}

namespace ZQ {

// A price is red while the player cannot pay it. Its window draws it again when the balances change. In layouts:
// <sprite style="price tag" icon="gold" priceField="cost"/>, or icon="jewel".
struct PriceLabel {
    static void ShowGold(engine::Label* label, int price);
    static void ShowDiamonds(engine::Label* label, int price);
    static void Show(engine::Label* label, int price, bool canPay);
};

}  // namespace ZQ
