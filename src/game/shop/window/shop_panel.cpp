/*
 * Runs the shop window: ShopController holds the chosen tab, and the panel lists its wares as
 * pooled cells in one grid. RefreshUI settles which tab is valid, rebuilds the tab buttons if
 * needed and ends in ListTab, which clicks on tabs and filters also reach. ListTab empties and
 * refills the grid, and _listedTab tells it whether filter and scroll place may stay. A change of
 * balance takes a shorter path: it refreshes the cells in place, and the purchase windows that are
 * open.
 */
#include "game/shop/window/shop_panel.h"

#include <algorithm>
#include <utility>

#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/effects/gold_fly_effect_helper.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/core/widgets/price_label.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/purchase/buy_box_panel.h"
#include "game/shop/purchase/buy_card_panel.h"
#include "game/shop/purchase/buy_gold_panel.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/window/shop_box_cell.h"
#include "game/shop/window/shop_card_cell.h"
#include "game/shop/window/shop_diamond_cell.h"
#include "game/shop/window/shop_gold_cell.h"
#include "game/shop/window/shop_props_cell.h"
#include "game/shop/window/shop_sale_promotion_cell.h"
#include "game/shop/window/shop_toogle_btn.h"
#include "net/messages/activity.h"

namespace ZQ {
namespace {

// Centre and size. The card tab leaves room for its filters.
constexpr Rect cardRegion{65.7f, -38.6f, 1162.1f, 610}, otherRegion{65.7f, -13.3f, 1162.1f, 658.6f};

// The panel relies on this controller being there; the sale and card controllers are tested before
// use.
ShopController& Shop() { return *ShopController::instance; }

bool HasSale() {
    return SalePromotionController::instance && SalePromotionController::instance->CheckShopIfHasSalePromotion();
}

// The default filter. A card without a collected row passes, so cards the player lacks are listed
// too.
bool IsNoMercenary(const ShopCardModel& card) {
    const SDCard* row = CollectedCardRow(card.cardID);
    return !row || !CardHelper::IsMercenaryCard(row->Id);
}

// Null when the player does not hold the card, so the filters built on it list held cards alone.
const SDCard* HeldRow(const ShopCardModel& card) {
    const auto held =
        CardUIController::instance ? CardUIController::instance->GetServerCardByCid(card.cardID) : nullptr;
    return held ? held->sdCard() : nullptr;
}

bool IsHeldSkill(const ShopCardModel& card) {
    const SDCard* row = HeldRow(card);
    return row && IsSkillCard(*row);
}

// Skills are sorted out before the hero table is asked, and mercenaries are left out even if the
// seat fits.
bool IsHeldHeroOfSeat(const ShopCardModel& card, int seat) {
    const SDCard* row = HeldRow(card);
    const SDHeroCard* hero = row && !IsSkillCard(*row) ? SDHeroCard::GetElement(row->Id) : nullptr;
    return hero && hero->Seat == seat && IsNoMercenary(card);
}

// A negative offset lies left of the centre, a positive one right.
engine::Vec3 BesideScreenCentre(float units) {
    return UIRootManager::screenMiddle() + engine::Vec3(units * UIRootManager::pixelsPerUnit(), 0, 0);
}

}  // namespace

void ShopPanel::Created() {
    Init();
    // These five tabs stand in the panel from the start; that of the packs is hooked up where it
    // is created.
    for (engine::Button* button : {cardBTN, propsBtn, boxBTN, goldBTN, diamondBtn})
        button->clicked.Add(this, &ShopPanel::OnTabClick);
    AttachFilters();
    popUpList->changed.Add(this, &ShopPanel::OnPopupBtnClick);
    refreshBTN->clicked.Add(this, &ShopPanel::OnRefreshClick);
    helpBtn->clicked.Add(this, &ShopPanel::OnHelpClick);
    backBtn->clicked.Add(this, &ShopPanel::OnBackClick);
    Accout::OnGoldChanged.Add(this, [this] {
        RefreshGameinfo();
        VirtualCoinChangeAllShopCellsRefresh();
        OnGoldChangedRefreshBuyPanel();
    });
    Accout::OnDiamondChanged.Add(this, [this] {
        RefreshGameinfo();
        VirtualCoinChangeAllShopCellsRefresh();
        OnDiamondChangedRefreshBuyPanel();
    });
}

void ShopPanel::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    // OnBackClick closes these cameras under the same condition.
    if (Shop().shopItemTable() == ShopItemTable::Box) BoxSceneMgr::instance->OpenShopBoxCameras();
}

// Also when a battle takes the player away: its packs are no news any more.
void ShopPanel::Disabled() {
    if (const auto sale = SalePromotionController::instance) sale->newShowGradePack(GradePackShowType::Default);
}

void ShopPanel::OnBackClick() {
    Disabled();  // the main screen shows before this one has closed
    ShopHelper::RefreshMainUI();
    // Makes the next RefreshUI rebuild the tabs and list from the top with the default filter. The
    // sort order is not reset.
    ForgetPlace();
    CloseUI();
    ShowLastWindow();
    if (Shop().shopItemTable() == ShopItemTable::Box) BoxSceneMgr::instance->CloseShopBoxCameras();
    for (ShopToogleBTN* tab : Tabs()) tab->ResetAnimPosition();
}

void ShopPanel::OnRefreshClick() { Shop().OpenRefreshConfirmPanel(); }

void ShopPanel::OnHelpClick() {
    if (HelpWindowController::instance)
        HelpWindowController::instance->OpenHelpWindow(Constant::IDS_ShopRarityCard_Title,
                                                       Constant::IDS_ShopRarityCard_Content);
}

// ---- Tabs

void ShopPanel::RefreshUI() {
    // Has to come before the tabs are drawn and listed, or the toggles would mark a tab that is
    // gone.
    if (Shop().shopItemTable() == ShopItemTable::SalePromotion && !HasSale()) Shop().shopItemTable(ShopItemTable::Card);
    // The second test is true when the two disagree: a sale without its button, or a button
    // without a sale.
    if (_listedTab == ShopItemTable::Default || HasSale() == salePromotionToogleBTNs.empty()) CreateShopToogleBTNs();
    for (ShopToogleBTN* tab : Tabs())
        tab->node()->Get<engine::Toggle>()->on(tab->shopItemTable == Shop().shopItemTable());
    RefreshGameinfo();
    PriceLabel::ShowDiamonds(refreshCostLabel, Shop().NextRefreshCost());
    // With no refreshes left the button disappears, though the count of 0 is still written.
    refreshBTN->node()->active(Shop().refreshCnt() > 0);
    refreshLeftCount->text(Str(Shop().refreshCnt()));
    ListTab();
}

void ShopPanel::CreateShopToogleBTNs() {
    salePromotionToogleBTNs.Clear();
    const std::string path = ShopHelper::Path(ShopToogleBTN::SHOP_TOOGLE_PANEL_NAME);
    // No button is made without a sale, and none is set up if the pool gives nothing.
    if (ShopToogleBTN* sale = HasSale() ? salePromotionToogleBTNs.Add(path, toogleGrid->node()) : nullptr) {
        sale->shopItemTable = ShopItemTable::SalePromotion;
        sale->node()->name("SalePromotionToogleBTN");
        sale->node()->Get<engine::Button>()->clicked.Add(this, &ShopPanel::OnTabClick);
        sale->Refresh();
    }
    // The indexes have to be set before Reposition, which lays the tabs out.
    for (ShopToogleBTN* tab : Tabs()) tab->SetIndex();
    toogleGrid->Reposition();
    // The extra tab needs room, so the column starts higher: 604 instead of 530 by default.
    toogleGrid->node()->localPosition(salePromotionToogleBTNs.empty() ? noSalePromotionPos : salePromotionPos);
}

// Read from the grid's node each time, so the tab of the packs is included while it exists.
std::vector<ShopToogleBTN*> ShopPanel::Tabs() const { return toogleGrid->node()->AllBelow<ShopToogleBTN>(true); }

void ShopPanel::PlayShopToogleBTNsAnim() {
    std::vector<ShopToogleBTN*> tabs = Tabs();
    // The tabs enter in the order of their indexes, whatever order the node gives them in.
    std::ranges::sort(tabs, {}, &ZQCell::index);
    CoroutineHelper::StartCoroutineBehaviour(EnterTabs({tabs.begin(), tabs.end()}, toogleAnimInternal));
}

// A coroutine that outlives its caller's frame, so it takes the list by value and needs no panel.
// With the default pause of 0.05 s, the sixth tab starts about 0.25 s after the first.
engine::Routine ShopPanel::EnterTabs(std::vector<engine::Ref<ShopToogleBTN>> tabs, float pause) {
    for (const auto& tab : tabs) {
        // A tab may go during the pauses, so each is tested on its turn.
        if (tab) tab->PlayEnterAnim();
        co_await engine::Seconds{pause};
    }
}

void ShopPanel::OnTabClick() {
    // One handler serves every tab, so the clicked button tells which it is; the tab component
    // must sit on the button's own node.
    const ShopItemTable tab = engine::Button::current()->node()->Get<ShopToogleBTN>()->shopItemTable;
    if (Shop().CheckNeedRequestNextRefreshTime()) Shop().GetShopInfo(false, nullptr);  // the last question was lost
    // Comes after the question above, so that a click on the open tab can still repeat it.
    if (tab == Shop().shopItemTable()) return;
    Shop().shopItemTable(tab);
    ListTab();
}

// ---- The grid

void ShopPanel::ForgetPlace() {
    // Default matches no tab that can be listed, so the next ListTab takes its tab as new and
    // scrolls to the start.
    _listedTab = ShopItemTable::Default;
    _isListed = IsNoMercenary;
    for (engine::Toggle* filter : classifyObj->AllBelow<engine::Toggle>(true)) filter->on(false);
}

// What it has listed already keeps its place.
void ShopPanel::ListTab() {
    const ShopItemTable tab = Shop().shopItemTable();
    const bool isCards = tab == ShopItemTable::Card, isSale = tab == ShopItemTable::SalePromotion;
    // Must run before FillGrid: on the first listing it is what gives _isListed a filter to call.
    if (_listedTab != tab) ForgetPlace();
    scrollview->panel()->clip(isCards ? cardRegion : otherRegion);
    popUpList->node()->active(isCards);
    ClearGrid();
    FillGrid(tab);
    shopGrid->cellHeight = static_cast<float>(isSale ? salePromotionHeight : otherHeight);
    shopGrid->perLine = isSale ? salePromotionPerLine : otherPerLine;
    scrollview->contentPivot = {0, 1};
    shopGrid->Reposition();
    // True for a new tab and after ForgetPlace. A refresh of the same tab keeps the scroll place.
    if (std::exchange(_listedTab, tab) != tab) scrollview->ToStart();
    classifyObj->active(isCards);
    // With the default of 4 in a line, 4 wares show the counter and 5 hide it.
    counter->active(!isSale && !isCards && std::ssize(lastShopCells) <= otherPerLine);
    noCardLabel->node()->active(isCards && Shop().Cards().empty());
    // Leaves the case of a shop without cards to noCardLabel, so the two texts do not show
    // together.
    noMatchLabel->active(lastShopCells.empty() && !(isCards && Shop().Cards().empty()));
}

void ShopPanel::FillGrid(ShopItemTable tab) {
    switch (tab) {
        case ShopItemTable::Card:
            return AddCardCells();
        case ShopItemTable::Props:
            return AddCells<ShopPropsCell>(Shop().ShopPropsModel());
        case ShopItemTable::Box:
            return AddCells<ShopBoxCell>(Shop().BoxModels());
        case ShopItemTable::Gold:
            return AddCells<ShopGoldCell>(Shop().GoldModels());
        case ShopItemTable::Jewel:
            return AddCells<ShopDiamondCell>(Shop().DiamondModels());
        case ShopItemTable::SalePromotion:
            return AddPackCells();
        case ShopItemTable::Default:
            return;
    }
}

// The cell class names its own prefab path through SHOP_CELL_NAME. The result can be null, which
// the callers test.
template <class Cell>
Cell* ShopPanel::AddCell() {
    return lastShopCells.Add<Cell>(ShopHelper::Path(Cell::SHOP_CELL_NAME), shopGrid->node());
}

// For models that come in the order of display. The cells are numbered 0, 1, 2 and so on, and a
// cell that could not be made uses up no number.
template <class Cell, class Items>
void ShopPanel::AddCells(const Items& items) {
    long long position = 0;
    for (const auto& item : items)
        if (Cell* cell = AddCell<Cell>()) {
            cell->Init(item);
            cell->index = position++;
        }
}

void ShopPanel::AddCardCells() {
    for (const auto& card : Shop().Cards())
        if (ShopCardCell* cell = _isListed(*card) ? AddCell<ShopCardCell>() : nullptr) {
            cell->Init(card);
            // After Init, which sets the index to the card's id and would undo the chosen order.
            cell->SortBy(cardsSortType);
        }
}

void ShopPanel::AddPackCells() {
    if (!SalePromotionController::instance) return;
    for (const auto& [type, pack] : SalePromotionController::instance->SalePromotionDic()) {
        // The first-recharge pack has no cell in this grid.
        if (type == SalePromotionType::FirstRecharge) continue;
        if (auto* cell = AddCell<ShopSalePromotionCell>()) {
            cell->Init(pack);
            // Packs stand by the value of their type, so the enum's order decides the layout.
            cell->index = static_cast<int>(type);
        }
    }
}

void ShopPanel::ClearGrid() {
    // Box cells give up their scenes here, while the list can still reach them.
    for (ShopCell* cell : lastShopCells) cell->releaseScenePrefab();
    lastShopCells.Clear();
}

void ShopPanel::VirtualCoinChangeAllShopCellsRefresh() {
    for (ShopCell* cell : lastShopCells) cell->Refresh();
}

// ---- Filters and order of the cards

void ShopPanel::AttachFilters() {
    // Seats count from 1 in the order of the buttons below: warriorBtn is 1 and heroBtn 7. Moving
    // a button in the list changes what it filters.
    int seat = 0;
    for (engine::Button* filter :
         {warriorBtn, shooterBtn, meatshieldBtn, exportBtn, auxiliaryBtn, flightBtn, heroBtn}) {
        // The capture copies the number, so each button keeps its own seat after the loop goes on.
        const auto isOfSeat = [seat = ++seat](const ShopCardModel& card) { return IsHeldHeroOfSeat(card, seat); };
        filter->clicked.Add(this, [this, isOfSeat] { OnFilterClick(isOfSeat); });
    }
    skillBtn->clicked.Add(this, [this] { OnFilterClick(IsHeldSkill); });
    // Going through ForgetPlace also clears the filter toggles and the scroll place.
    wholeBtn->clicked.Add(this, [this] {
        ForgetPlace();
        ListTab();
    });
}

void ShopPanel::OnFilterClick(CardFilter isListed) {
    // A filter that is already on is not listed again.
    if (engine::Button::current()->node()->Get<engine::Toggle>()->on()) return;
    _isListed = std::move(isListed);
    ListTab();
    // ListTab keeps the place while the tab is the same, but another filter makes another list.
    scrollview->ToStart();
}

void ShopPanel::OnPopupBtnClick() {
    // The position of the chosen item is the enum value, so the second item gives 1.
    const auto chosen = std::ranges::find(popUpList->items, popUpList->value());
    const auto order = static_cast<CardsSortType>(chosen - popUpList->items.begin());
    if (std::exchange(cardsSortType, order) == order) return;
    // Sorting needs new indexes and a new layout, not new cells. On other tabs the cast fails and
    // the cells keep their indexes; the order is kept for the next listing of cards.
    for (ShopCell* cell : lastShopCells)
        if (auto* card = dynamic_cast<ShopCardCell*>(cell)) card->SortBy(order);
    shopGrid->Reposition();
}

// ---- Balances

void ShopPanel::RefreshGameinfo() {
    goldText->text(Accout::FormatGold());
    jewelText->text(Accout::FormatDiamond());
}

void ShopPanel::OnGoldChangedRefreshBuyPanel() {
    // The window may not have been made yet, or may be closed; both cases are passed over.
    if (BuyCardPanel* card = Shop().buyCardPanel(); card && card->running()) card->Refresh();
}

void ShopPanel::OnDiamondChangedRefreshBuyPanel() {
    // Boxes and gold are priced in diamonds, so their windows follow this balance and not that of
    // gold.
    if (BuyBoxPanel* box = Shop().buyBoxPanel(); box && box->running()) box->RefreshCostUI();
    if (BuyGoldPanel* gold = Shop().buyGoldPanel(); gold && gold->running()) gold->Refresh();
    Shop().RenewPropWindows();
}

void ShopPanel::OnFlyDiamondAndGold(int diamondNum, int goldNum) {
    // Diamonds start 75 units left of the centre and gold 75 right, which keeps the two flights
    // apart.
    FlyDiamonds(diamondNum, -75);
    FlyGold(goldNum, 75);
    // Both calls run as soon as the flights have been started, and also when an amount of 0
    // started none.
    Accout::ActullayRaiseDiamond();
    Accout::ActullayRaiseGold();
}

void ShopPanel::FlyGold(int amount, float offset) {
    // Zero or less starts no flight, so callers can pass an amount that was not won.
    if (amount <= 0) return;
    CoroutineHelper::StartCoroutineBehaviour(
        GoldFlyEffectHelper::PlayGoldEffect(goldSprite->node(), BesideScreenCentre(offset), amount));
}

void ShopPanel::FlyDiamonds(int amount, float offset) {
    if (amount <= 0) return;
    CoroutineHelper::StartCoroutineBehaviour(
        GoldFlyEffectHelper::PlayDiamondEffect(diamondSprite->node(), BesideScreenCentre(offset), amount));
}

}  // namespace ZQ
