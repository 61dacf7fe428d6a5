/*
 * Holds the state of the collection window: the pooled tiles of the shown tab, the two grids that
 * they are spread over, and the chosen order. The tab itself is kept in CardUIController, where
 * CreateCards stores it.
 */
#pragma once
#include "engine/lists.h"
#include "game/cards/server_card.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class CardGridUI;
class CardUI;

// The collection: heroes or skill cards, those that the player holds above those that are still missing.
class CardsPanelUI : public UIBaseWindow {
public:
    static constexpr const char* CARD_PANEL_PREFABL_NAME = "CardPanel";

    // Replaces all tiles and scrolls to the start; RefreshUI is the lighter way when the tab
    // stays.
    void CreateCards(CardType cardType);
    void RefreshUI() override;

protected:
    void Created() override;

private:
    CardGridUI* CreateGrid(bool isCollected);
    void SwitchToggle();
    void CreateTiles(const ServerCards& cards, bool isCollected);
    // Const, because it changes the tile's cell and nothing of the panel.
    void SetSortIndex(CardUI& tile) const;
    void Reposition();
    void RefreshMarks();
    void RefreshAccountInfo();
    void OnGoldChanged();
    void OnDiamondChanged();
    void CheckFlowEffects();
    void OnPopupBtnClick();
    void OnBtnClick();
    void OnBack();

    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Button> heroBtn, skillBtn, goldBTN, diamondBTN, back;
    engine::Ref<engine::PopupList> popUpList;
    engine::Ref<engine::Sprite> heroNewTip, skillNewTip;
    engine::Ref<engine::Label> goldLabel, diamondLabel;
    engine::Ref<engine::Table> _cardsTable;
    // Made in Created, so they aren't among the described fields below.
    engine::Ref<CardGridUI> _collectedGrid, _unCollectedGrid;
    PooledCells<CardUI> _cardUIList;  // of the tab that is shown
    // Outlasts a change of tab: new tiles get their index by it.
    CardsSortType _cardsSortType = CardsSortType::Default;

    BOOST_DESCRIBE_CLASS(CardsPanelUI, (UIBaseWindow), (), (),
                         (scrollView, heroBtn, skillBtn, goldBTN, diamondBTN, back, popUpList, heroNewTip, skillNewTip,
                          goldLabel, diamondLabel, _cardsTable))
};

}  // namespace ZQ
