#include "game/core/widgets/price_label.h"

#include "base/text.h"
#include "engine/widget.h"
#include "game/account/accout.h"

namespace ZQ {

void PriceLabel::ShowGold(engine::Label* label, int price) { Show(label, price, Accout::gold() >= price); }

void PriceLabel::ShowDiamonds(engine::Label* label, int price) { Show(label, price, Accout::diamond() >= price); }

void PriceLabel::Show(engine::Label* label, int price, bool canPay) {
    constexpr Colour red{1, 0.36f, 0.3f, 1};  // light enough to be read on a blue button
    label->text(Str(price));
    label->colour(canPay ? Colour{} : red);
}

}  // namespace ZQ
