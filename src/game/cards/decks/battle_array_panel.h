#pragma once
#include <memory>
#include <vector>

#include "game/cards/card_types.h"
#include "game/cards/cells/card_info.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class BattleDebutBase;
class BattlePressedBtns;
class PortraitCell;
class ServerCard;

// Edits one deck: its heroes stand on a stage, and below lie all heroes by seat, or all skill cards. What is chosen
// stands in the controller's tables, which are sent when the window is left.
class BattleArrayPanel : public UIBaseWindow {
public:
    static constexpr const char* BATTLE_ARRAY_PANEL = "BattleArrayPanel";

    void Init(CardType cardType, int groupID);
    void RefreshUI() override;  // edit and tab stay
    void SetBackUI(UIBaseWindow* window) { _lastWindow = window; }
    void Clear();

    void SwitchCharacterDebut(const PortraitCell& cell);
    void SetSameSeatOtherCardBlueFocus(const PortraitCell& cell);
    void SetUnSelectedSkillCellGray(bool isOtherGray);
    void OnShowFirstRechargeAwardInfo(BattlePressedBtns* button, bool pressed);

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    void CreateBattleDebut();
    void CreateDebutSkill();
    void RefreshTab(CardType cardType);
    void RefreshHeroTab();
    void RefreshSkillTab();
    void AddPortrait(const std::shared_ptr<ServerCard>& card, ZQGrid& grid, int index, bool isChosen);
    static int GetSeatGridIndex(const ServerCard& heroCard);  // -1 for what is no hero
    void SetAllPortraitCellNotGray() { SetUnSelectedSkillCellGray(false); }
    void SwitchToggle();
    void RefreshGroupName();
    void OnBtnClick();
    void OnBack();

    engine::Ref<engine::Button> backBtn, helpBtn, heroBtn, skillBtn;
    engine::Ref<engine::Grid> cardGrid;
    std::vector<engine::Ref<ZQGrid>> _grids;  // one for each seat
    engine::Ref<ZQGrid> skillGrid;
    engine::Ref<engine::ScrollView> scrollview;
    engine::Ref<engine::TextureWidget> battleDebutTex;
    engine::Ref<CardInfo> cardInfoUI;
    engine::Ref<engine::Label> groupNameLabel;
    PooledCells<PortraitCell> _cardUIList;
    engine::Ref<BattleDebutBase> _battleDebutBase;
    CardType _tab = CardType::HeroCard;
    int _groupID = -1;

    BOOST_DESCRIBE_CLASS(BattleArrayPanel, (UIBaseWindow), (), (),
                         (backBtn, helpBtn, heroBtn, skillBtn, cardGrid, _grids, skillGrid, scrollview, battleDebutTex,
                          cardInfoUI, groupNameLabel))
};

}  // namespace ZQ
