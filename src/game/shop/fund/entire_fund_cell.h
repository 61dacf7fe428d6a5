/*
 * Declares the list cell for one tier of the shared fund, which restarts the shine of its awards
 * whenever it is enabled.
 */
#pragma once
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/ui_list.h"
#include "game/shop/fund/fund_cell.h"

namespace ZQ {

struct FundAward;

// What everybody gets when so many players have bought the growth fund.
class EntireFundCell : public FundCell {
public:
    static constexpr const char* ENTIRE_CELL_PREFAB_NAME = "EntireFundCell";

    void Init(const FundAward& data, DetaiInfoUI* infoBox);
    void Renew() override;

protected:
    void Enabled() override { Start(ShowEffect()); }

private:
    void OnGetAwardBtnClick() override;
    engine::Routine ShowEffect();
    void SwitchEffects(bool on);

    engine::Ref<UIList> awardList;
    // Kept so that Renew can pass it to Init again.
    engine::Ref<DetaiInfoUI> _infoBox;
    // Identifies the tier, both in the model and in the claim request.
    int _requiredBuyCount = 0;

    BOOST_DESCRIBE_CLASS(EntireFundCell, (FundCell), (), (), (awardList))
};

}  // namespace ZQ
