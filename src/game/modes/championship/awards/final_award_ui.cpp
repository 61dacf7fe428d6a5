/*
 * Keeps a number of wins with its awards and draws the first two as icon and number. Init replaces
 * both and then calls the virtual Refresh, so a subclass can draw more from the same data.
 */
#include "game/modes/championship/awards/final_award_ui.h"

#include "base/log.h"
#include "base/text.h"
#include "data/tables/rewards.h"
#include "game/account/accout.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/boxes/box.h"

namespace ZQ {

void FinalAwardUI::Init(int winCount, std::vector<ProtocolAwardData> list) {
    _winCount = winCount;
    _list = std::move(list);
    Refresh();
}

void FinalAwardUI::Refresh() {
    if (_list.size() < 2) return;
    ShowCommon(_list[0], iconSprite1, numLabel1);
    ShowCommon(_list[1], iconSprite2, numLabel2);
}

// A box shows as the cards that it holds.
void FinalAwardUI::ShowCommon(const ProtocolAwardData& award, engine::Sprite* sprite, engine::Label* label) {
    if (award.awardType == AwardType::Box) {
        sprite->spriteName("donatecardicon");
        // The box's row depends on the account's grade as well as on the award. Without a row the
        // icon changes but the label keeps its old text.
        if (const SDBox* box = Box::RowOfAward(award.awardDetail, Accout::grade())) label->text(Str(box->Total));
        return;
    }
    const auto look = AwardLook::Described(award.awardDescriptionId);
    if (!look) return EngineLog("No description ", award.awardDescriptionId, " of a final award");
    sprite->spriteName(look->icon);
    label->text(Str(award.awardDetail));
}

}  // namespace ZQ
