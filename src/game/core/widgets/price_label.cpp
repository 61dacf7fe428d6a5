#include "game/core/widgets/price_label.h"

#include "base/text.h"
#include "engine/widget.h"
#include "game/account/accout.h"

namespace ZQ {

void PriceLabel::ShowGold(engine::Label* label, int price) { Show(label, price, Accout::gold() >= price); }

void PriceLabel::ShowDiamonds(engine::Label* label, int price) { Show(label, price, Accout::diamond() >= price); }

void PriceLabel::Show(engine::Label* label, int price, bool canPay) {
    label->text(Str(price));
    label->colour(canPay ? Colour{1, 1, 1, 1} : Colour{1, 0, 0, 1});
}

}  // namespace ZQ
