#pragma once
#include <memory>
#include <string>

#include "game/cards/server_card.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class DebutCardCell;

// One deck in the list, with a face for each of its states: locked, empty, or with cards.
class BattleCardGroupCell : public ZQCell {
public:
    static constexpr const char* BATTLE_CARD_GROUP_PREFAB = "BattleCardGroupCell";

    void Init(int groupID, UIBaseWindow* parent);

protected:
    void Created() override;

private:
    void SwitchGroupState();
    // Each does nothing for a deck in a state that it is not for.
    void CreateDebutCardCells();
    void RefreshDebutState();
    void RefreshNameLabel();
    void ShowUnlockUI();
    void CreateCardCells(const ServerCardsByNumber& cards, ZQGrid& grid);
    void RegisterListerner();
    void OnLimitChange();
    void OnBtnClick();
    void AskToUnlock();
    void ConfirmUnlockCallback();

    engine::Ref<engine::Node> lockObj, openObj, createdObj, debutObj;
    engine::Ref<ZQGrid> heroGrid, skillGrid;
    engine::Ref<engine::Button> unLockBtn, createBtn, editBtn, debutBtn, changeNameBtn;
    engine::Ref<engine::Label> nameLabel, levelTipsLabel, costLabel;
    std::string _defaultLevelTipsStr, _defaultCostStr;  // the forms of the two labels
    PooledCells<DebutCardCell> _debutCardList;
    engine::Ref<UIBaseWindow> _parent;
    int _groupID = -1;
    bool _initRegister = false;

    BOOST_DESCRIBE_CLASS(BattleCardGroupCell, (ZQCell), (), (),
                         (lockObj, openObj, createdObj, debutObj, heroGrid, skillGrid, unLockBtn, createBtn, editBtn,
                          debutBtn, changeNameBtn, nameLabel, levelTipsLabel, costLabel))
};

}  // namespace ZQ
