#include "game/cards/cells/upgrade_progress.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/cards/card_rows.h"

namespace ZQ {

void UpgradeProgress::Show(const SDCard& row, int copies) {
    const bool enough = ShowCopies(row, copies);
    flowLightObj->active(enough && Accout::gold() >= row.UpgradeGoldCost);
}

bool UpgradeProgress::ShowCopies(const SDCard& row, int copies) {
    const bool top = IsTopLevel(row);
    const bool enough = !top && copies >= row.UpgradeCardCost;
    redObj->active(top);
    greenObj->active(enough);
    blueSprite->node()->active(!top && !enough);
    if (!top && !enough) blueSprite->fill(static_cast<float>(copies) / static_cast<float>(row.UpgradeCardCost));
    countLabel->text(top ? IDSHelper::GetText("IDS_Top_Level") : Str(copies, " / ", row.UpgradeCardCost));
    return enough;
}

void UpgradeProgress::ShowGlowByGold(const SDCard& row) { flowLightObj->active(Accout::gold() >= row.UpgradeGoldCost); }

}  // namespace ZQ
