/*
 * Declares a window that draws one pooled cell for each deck and shows the player's gold and
 * diamonds.
 */
#pragma once
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class BattleCardGroupCell;

// The list of the decks.
class BattleCardGroupUI : public UIBaseWindow {
public:
    static constexpr const char* BATTLE_CARD_GROUP_PREFAB = "BattleCardGroupUI";

    // Rebuilds the whole list, so a cell pointer kept from before must not be used after it.
    void RefreshUI() override;

protected:
    void Created() override;

private:
    void OnGoldChange();
    void OnDiamondChange();
    void OnBtnClick();

    engine::Ref<ZQGrid> grid;
    engine::Ref<engine::Button> backBtn, goldBtn, diamondBtn;
    engine::Ref<engine::Label> goldLabel, diamondLabel;
    PooledCells<BattleCardGroupCell> _groupDic;

    BOOST_DESCRIBE_CLASS(BattleCardGroupUI, (UIBaseWindow), (), (),
                         (grid, backBtn, goldBtn, diamondBtn, goldLabel, diamondLabel))
};

}  // namespace ZQ
