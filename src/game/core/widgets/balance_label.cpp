/*
 * Listens to one balance's change event while enabled and removes itself from that same event
 * afterwards, so diamonds must not change in between.
 */
#include "game/core/widgets/balance_label.h"

#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"

namespace ZQ {

void BalanceLabel::Enabled() {
    (diamonds ? Accout::OnDiamondChanged : Accout::OnGoldChanged).Add(this, [this] { Show(); });
    // Changes made while it was disabled were not heard.
    Show();
}

void BalanceLabel::Disabled() { (diamonds ? Accout::OnDiamondChanged : Accout::OnGoldChanged).Remove(this); }

void BalanceLabel::Show() {
    if (auto* label = node()->Get<engine::Label>())
        label->text(diamonds ? Accout::FormatDiamond() : Accout::FormatGold());
}

}  // namespace ZQ
