/*
 * Fills in what the steps of both funds show alike, and passes a press of the button on to the
 * subclass's claim.
 */
#include "game/shop/fund/fund_cell.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/shop/fund/fund_tier.h"
#include "game/shop/shop_helper.h"

namespace ZQ {

void FundCell::Created() { getBtn->clicked.Add(this, &FundCell::OnGetAwardBtnClick); }

void FundCell::Show(const FundTier& tier, const char* conditionText, int condition) {
    index = condition;
    tips->text(Format(IDSHelper::GetText(conditionText), condition));
    alreadyGotten->active(tier.alreadyGotten);
    getAwardObj->active(!tier.alreadyGotten);
    ShopHelper::Offer(getBtn, tier.claimable());
}

std::function<void()> FundCell::RenewLater() {
    return [cell = engine::Ref<FundCell>(this)] {
        // Tested when it runs: the reply comes later, and the cell may be gone by then.
        if (cell) cell->Renew();
    };
}

}  // namespace ZQ
