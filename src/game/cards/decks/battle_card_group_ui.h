#pragma once
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class BattleCardGroupCell;

// The list of the decks. Its cells are made once; the controller tells it which of them has changed.
class BattleCardGroupUI : public UIBaseWindow {
public:
    static constexpr const char* BATTLE_CARD_GROUP_PREFAB = "BattleCardGroupUI";

    void CreateBattleCardGroup();
    void RefreshBattleCardGroup(int groupID);  // its cards
    void SendSetDebutCardGroupCallback(int oldDebutGroupID, int newDebutGroupID);
    void SendRenameBattleCardGroupCallback(int groupID);
    void SwitchOperatedGroupState(int groupID);
    void AttempSetOtherLeastGradeCellUnlockBtn();

protected:
    void Created() override;
    void Destroyed() override;

private:
    BattleCardGroupCell* CellOf(int groupID) const;  // or none
    void ClearGroupGrid();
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
