/*
 * Fills a fund cell from one tier and keeps that tier's buy count as its key. Renew and the claim
 * button both work from this key, not from the data that was passed in.
 */
#include "game/shop/fund/entire_fund_cell.h"

#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/dan_cell.h"
#include "game/shop/fund/growth_fund_controller.h"

namespace ZQ {

void EntireFundCell::Init(const FundAward& data, DetaiInfoUI* infoBox) {
    _requiredBuyCount = data.requiredBuyCount;
    _infoBox = infoBox;
    Show(data, "IDS_EntireFund_BuyGradeFund_Tips", data.requiredBuyCount);
    FillAwardList(*awardList, data.awardList, TellIn(infoBox));
}

void EntireFundCell::Renew() {
    // The model rebuilds its list with each reply, so the tier is looked up afresh and no pointer
    // to it is kept. If it is gone, the cell stays as it was.
    if (const auto* tier =
            GrowthFundController::instance->entireFundModel()->GetFundAwardBuyRequireCount(_requiredBuyCount))
        Init(*tier, _infoBox);
}

void EntireFundCell::OnGetAwardBtnClick() {
    GrowthFundController::instance->SendAcquireEntireFundReturn(_requiredBuyCount, RenewLater());
}

// The shine of all awards begins together, once the cell has its place.
engine::Routine EntireFundCell::ShowEffect() {
    co_await engine::NextFrame{};
    // Effects already running are put out for a frame, so that they all start again together.
    SwitchEffects(false);
    co_await engine::NextFrame{};
    SwitchEffects(true);
}

void EntireFundCell::SwitchEffects(bool on) {
    for (const DanCell* award : awardList->node()->AllBelow<DanCell>())
        if (award->effect()) award->effect()->active(on);
}

}  // namespace ZQ
