/*
 * Draws a card's copies against the cost of its next level by switching between three bars.
 * Created first fits the parts to the groove's size; ShowCopies then picks the bar, and
 * ShowGlowByGold builds on that choice.
 */
#include "game/cards/cells/upgrade_progress.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/cards/card_rows.h"

namespace ZQ {

// A layout that gives its copy another size changes only the groove.
void UpgradeProgress::Created() {
    // Parts grow by the difference, not to the groove's size, so their margins stay. For a groove
    // of 260 and parts drawn for 200, each gets 60 wider and the arrows move 30 to the left.
    const auto* groove = node()->Get<engine::Widget>();
    const engine::Vec2 more = engine::Vec2(groove->width(), groove->height()) - drawnFor;
    drawnFor += more;
    for (engine::Node* part :
         {redObj.get(), greenObj.get(), flowLightObj.get(), blueSprite->node(), countLabel->node()}) {
        auto* widget = part->Get<engine::Widget>();
        widget->width(widget->width() + static_cast<int>(more.x));
        widget->height(widget->height() + static_cast<int>(more.y));
    }
    for (engine::Node* arrow : greenObj->children())
        arrow->localPosition(arrow->localPosition() - engine::Vec3(more.x / 2, 0, 0));
}

bool UpgradeProgress::Show(const SDCard& row, int copies) {
    const bool enough = ShowCopies(row, copies);
    ShowGlowByGold(row);
    return enough;
}

bool UpgradeProgress::ShowCopies(const SDCard& row, int copies) {
    const bool top = IsTopLevel(row);
    const bool enough = !top && copies >= row.UpgradeCardCost;
    redObj->active(top);
    greenObj->active(enough);
    blueSprite->node()->active(!top && !enough);
    // Here the cost is above the copies, so with none or more it can't be zero: 5 of 20 fill 0.25.
    if (!top && !enough) blueSprite->fill(static_cast<float>(copies) / static_cast<float>(row.UpgradeCardCost));
    countLabel->text(top ? IDSHelper::GetText("IDS_Top_Level") : Str(copies, " / ", row.UpgradeCardCost));
    return enough;
}

void UpgradeProgress::ShowGlowByGold(const SDCard& row) {
    // Reads the green bar's state, so ShowCopies has to come first.
    flowLightObj->active(greenObj->active() && Accout::gold() >= row.UpgradeGoldCost);
}

}  // namespace ZQ
