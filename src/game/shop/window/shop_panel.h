#pragma once
#include <functional>
#include <vector>

#include "game/cards/card_types.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"
#include "game/shop/shop_types.h"

namespace ZQ {

class ShopCardModel;
class ShopCell;
class ShopModel;
class ShopToogleBTN;

// The shop: tabs at the left, and a grid of what the chosen one sells. The controller knows which one that is.
class ShopPanel : public UIBaseWindow {
public:
    static constexpr const char* SHOP_PANEL_NAME = "ShopPanel";

    void ShowUI(bool setCurrent) override;
    void RefreshUI() override;  // the tab stays, but that of the packs gives way to the cards when there are none
    void PlayShopToogleBTNsAnim();
    void RefreshGameinfo();
    void VirtualCoinChangeAllShopCellsRefresh();

    // The flights credit the amounts.
    void OnFlyDiamondAndGold(int diamondNum, int goldNum);
    void OnFlyDiamondEffect(int num) { FlyDiamonds(num, 0); }
    void OnFlyGoldEffect(int num) { FlyGold(num, 0); }

protected:
    void Created() override;
    void Disabled() override;

private:
    using CardFilter = std::function<bool(const ShopCardModel&)>;

    void CreateShopToogleBTNs();
    std::vector<ShopToogleBTN*> Tabs() const;
    static engine::Routine EnterTabs(std::vector<engine::Ref<ShopToogleBTN>> tabs, float pause);
    void OnTabClick();

    void ListTab();
    void FillGrid(ShopItemTable tab);
    template <class Cell>
    Cell* AddCell();
    template <class Cell, class Items>
    void AddCells(const Items& items);
    void AddCardCells();
    void AddPackCells();
    void ClearGrid();

    void AttachFilters();
    void OnFilterClick(CardFilter isListed);
    void ForgetPlace();
    void OnPopupBtnClick();

    void OnGoldChangedRefreshBuyPanel();
    void OnDiamondChangedRefreshBuyPanel();
    void FlyGold(int amount, float offset);
    void FlyDiamonds(int amount, float offset);
    void OnRefreshClick();
    void OnHelpClick();
    void OnBackClick();

    engine::Ref<ZQGrid> shopGrid, toogleGrid;
    engine::Ref<engine::ScrollView> scrollview;
    engine::Ref<engine::Label> goldText, jewelText, refreshCostLabel, refreshLeftCount, noCardLabel;
    engine::Ref<engine::Sprite> goldSprite, diamondSprite;
    engine::Ref<engine::Button> cardBTN, propsBtn, boxBTN, goldBTN, diamondBtn;
    engine::Ref<engine::Button> warriorBtn, shooterBtn, meatshieldBtn, exportBtn, auxiliaryBtn, flightBtn, heroBtn;
    engine::Ref<engine::Button> skillBtn, wholeBtn, addGoldBtn, addDiamondBtn, refreshBTN, helpBtn, backBtn;
    engine::Ref<engine::Node> classifyObj, noMatchLabel;
    engine::Ref<engine::Node> counter;         // furniture, where one row of wares leaves room
    engine::Ref<engine::PopupList> popUpList;  // its items stand in the order of CardsSortType

    engine::Vec3 noSalePromotionPos{-587, 530, 0}, salePromotionPos{-587, 604, 0};  // of the tabs
    float toogleAnimInternal = 0.05f;
    int salePromotionHeight = 550, salePromotionPerLine = 1, otherHeight = 450, otherPerLine = 4;

    PooledCells<ShopToogleBTN> salePromotionToogleBTNs;
    PooledCells<ShopCell> lastShopCells;
    CardsSortType cardsSortType = CardsSortType::Default;
    ShopItemTable _listedTab = ShopItemTable::Default;  // whose filter and scroll place are kept
    CardFilter _isListed;

    BOOST_DESCRIBE_CLASS(ShopPanel, (UIBaseWindow), (), (),
                         (shopGrid, toogleGrid, scrollview, goldText, jewelText, refreshCostLabel, refreshLeftCount,
                          noCardLabel, goldSprite, diamondSprite, cardBTN, propsBtn, boxBTN, goldBTN, diamondBtn,
                          warriorBtn, shooterBtn, meatshieldBtn, exportBtn, auxiliaryBtn, flightBtn, heroBtn, skillBtn,
                          wholeBtn, addGoldBtn, addDiamondBtn, refreshBTN, helpBtn, backBtn, classifyObj, noMatchLabel,
                          counter, popUpList, noSalePromotionPos, salePromotionPos, toogleAnimInternal,
                          salePromotionHeight, salePromotionPerLine, otherHeight, otherPerLine))
};

}  // namespace ZQ
