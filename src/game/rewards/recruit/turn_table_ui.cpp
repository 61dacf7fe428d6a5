/*
 * Hands each award to the cell at its index, then starts the wheel towards the target award.
 */
#include "game/rewards/recruit/turn_table_ui.h"

#include "net/messages/award.h"

namespace ZQ {

bool TurnTableUI::Refresh(const Protocol::RouletteData& rData, std::function<void()> turnFinishedCallback) {
    if (!rData.rouletteAwardList.present()) return false;
    // An award whose index has no cell is skipped; the other cells are still filled.
    for (const Protocol::RouletteAward& award : rData.rouletteAwardList)
        if (award.index >= 0 && award.index < std::ssize(turnList)) turnList[award.index]->Init(award);
    rotaryMgr->StartRotate(rData.targetAward.index, std::move(turnFinishedCallback));
    return true;
}

}  // namespace ZQ
