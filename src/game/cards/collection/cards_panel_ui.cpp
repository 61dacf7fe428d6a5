/*
 * Fills the collection window with tiles for one card type, held cards in one grid and missing
 * ones in the other. CreateCards builds the tiles of a tab anew, while RefreshUI gives the present
 * tiles new data and moves those whose cards have been collected since. Both go by the card type
 * that CardUIController keeps. Gold and diamond events update the amounts and have the collected
 * tiles check their effect. Created makes the two grids, so it has to run before tiles are added.
 */
#include "game/cards/collection/cards_panel_ui.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "base/system_helper.h"
#include "data/tables/cards.h"
#include "engine/pointer.h"
#include "game/account/accout.h"
#include "game/cards/card_offers.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/card_ui.h"
#include "game/cards/collection/card_grid_ui.h"
#include "game/core/assets/zq_loader.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/shop/shop_types.h"

namespace ZQ {

void CardsPanelUI::Created() {
    Init();
    _collectedGrid = CreateGrid(true);
    _unCollectedGrid = CreateGrid(false);
    // One handler serves all five and tells them apart by Button::current().
    for (const auto& button : {heroBtn, skillBtn, goldBTN, diamondBTN, back})
        button->clicked.Add(this, &CardsPanelUI::OnBtnClick);
    popUpList->changed.Add(this, &CardsPanelUI::OnPopupBtnClick);
    Accout::OnGoldChanged.Add(this, [this] { OnGoldChanged(); });
    Accout::OnDiamondChanged.Add(this, [this] { OnDiamondChanged(); });
}

CardGridUI* CardsPanelUI::CreateGrid(bool isCollected) {
    auto* grid = ZQLoader::Instantiate(Str(Constant::UI_CARD_PATH, CardGridUI::CARD_GRID_NAME), _cardsTable->node())
                     ->Get<CardGridUI>();
    grid->SetCollectedStatue(isCollected);
    return grid;
}

void CardsPanelUI::CreateCards(CardType cardType) {
    CardUIController& cards = *CardUIController::instance;
    // Stored before SwitchToggle, which reads the type back from the controller to light the tab.
    cards.cardType(cardType);
    _cardUIList.Clear();
    SwitchToggle();
    const bool heroes = cardType == CardType::HeroCard;
    CreateTiles(heroes ? cards.heroCollectedCards() : cards.skillCollectedCards(), true);
    CreateTiles(heroes ? cards.heroUnCollectedCards() : cards.skillUnCollectedCards(), false);
    Reposition();
    scrollView->ToStart();
    RefreshMarks();
    RefreshAccountInfo();
}

void CardsPanelUI::CreateTiles(const ServerCards& cards, bool isCollected) {
    for (const auto& card : cards) {
        // Tiles start under the panel's own node and move to their grid below.
        CardUI* tile = _cardUIList.Add(Str(Constant::UI_CARD_PATH, CardUI::CARD_UI_NAME), node());
        if (!tile) return;
        // SetSortIndex reads the card back from the tile, so the tile needs its data first.
        tile->InitCardData(card, isCollected);
        (isCollected ? _collectedGrid : _unCollectedGrid)->AddChild(tile->node());
        SetSortIndex(*tile);
    }
}

void CardsPanelUI::SetSortIndex(CardUI& tile) const {
    const SDCard* row = tile.serverCard()->sdCard();
    if (!row) return;
    // A reference into the tile's cell, so the switch writes there directly. The new order shows
    // after the grid's next Reposition.
    long long& index = tile.node()->Get<ZQCell>()->index;
    switch (_cardsSortType) {
        case CardsSortType::Default:
            index = tile.serverCard()->cardID();
            break;
        case CardsSortType::Rarity:
            index = row->Rarity;
            break;
        case CardsSortType::Grade:
            index = CardUIController::GetGradeBySDCardId(*row);
            break;
    }
}

// Goes over the tiles that exist and makes none, so scroll place and tiles stay. Missing cards
// aren't found in the collected list and keep their tile as it is.
void CardsPanelUI::RefreshUI() {
    const CardUIController& cards = *CardUIController::instance;
    SwitchToggle();
    const ServerCards& collected =
        cards.cardType() == CardType::HeroCard ? cards.heroCollectedCards() : cards.skillCollectedCards();
    bool moved = false;
    for (const auto& tile : _cardUIList) {
        const auto card = FindCard(collected, tile->serverCard()->cardID());
        if (!card) continue;
        // Asked before InitCardData marks the tile as collected; afterwards a newly won card could
        // no longer be told from an old one.
        if (!tile->isCollection()) {
            _collectedGrid->AddChild(tile->node());
            moved = true;
        }
        tile->InitCardData(card, true);
    }
    if (moved) Reposition();
    RefreshMarks();
    RefreshAccountInfo();
}

void CardsPanelUI::SwitchToggle() {
    const auto& tab = CardUIController::instance->cardType() == CardType::HeroCard ? heroBtn : skillBtn;
    tab->node()->Get<engine::Toggle>()->on(true);
}

void CardsPanelUI::Reposition() {
    // The grids go first, so that the table that holds them places them by their new extent.
    _collectedGrid->Reposition();
    _unCollectedGrid->Reposition();
    _cardsTable->Reposition();
}

void CardsPanelUI::RefreshMarks() {
    // Both marks are set whichever tab is open, so the other tab can call for attention, too.
    heroNewTip->node()->active(CardUIController::instance->CheckHeroCardWhetherHasRedDot());
    skillNewTip->node()->active(CardUIController::instance->CheckSkillCardWhetherHasRedDot());
}

void CardsPanelUI::RefreshAccountInfo() {
    OnGoldChanged();
    OnDiamondChanged();
}

void CardsPanelUI::OnGoldChanged() {
    goldLabel->text(Accout::FormatGold());
    CheckFlowEffects();
}

void CardsPanelUI::OnDiamondChanged() {
    diamondLabel->text(Accout::FormatDiamond());
    CheckFlowEffects();
}

void CardsPanelUI::CheckFlowEffects() {
    // Tiles of missing cards are passed over.
    for (const auto& tile : _cardUIList)
        if (tile && tile->isCollection()) tile->CheckFlowEffect();
}

void CardsPanelUI::OnPopupBtnClick() {
    // The place in the list is the number of the sort type, so the items must stand in the order
    // of CardsSortType: the third item gives 2.
    const auto chosen = std::ranges::find(popUpList->items, popUpList->value()) - popUpList->items.begin();
    const auto sort = ConvertHelper::ConvertToEnum<CardsSortType>(static_cast<int>(chosen));
    // exchange stores the new type and hands back the old one; the same choice again leaves the
    // tiles alone.
    if (std::exchange(_cardsSortType, sort) == sort) return;
    for (const auto& tile : _cardUIList) SetSortIndex(*tile);
    // Sorting moves tiles within their grid and leaves their number alone, so the table needs no
    // new layout.
    _collectedGrid->Reposition();
    _unCollectedGrid->Reposition();
}

void CardsPanelUI::OnBtnClick() {
    const engine::Button* clicked = engine::Button::current();
    const std::string name = clicked->node()->name();
    if (!UIGuideMgr::Allows(name)) return engine::ThePointer().Forget(clicked->node());  // nor does a tab light
    if (clicked == heroBtn || clicked == skillBtn) {
        const CardType tab = clicked == heroBtn ? CardType::HeroCard : CardType::SkillCard;
        // A tap on the open tab ends here: no tiles are rebuilt and the guide doesn't advance.
        if (tab == CardUIController::instance->cardType()) return;
        CreateCards(tab);
    } else if (clicked == back) {
        OnBack();
    } else {
        OpenShopTab(this, clicked == goldBTN ? ShopItemTable::Gold : ShopItemTable::Jewel);
    }
    UIGuideMgr::Advance(name);
}

void CardsPanelUI::OnBack() {
    // Done before the window goes, because a hidden one keeps its scroll place for the next time.
    scrollView->ToStart();
    if (SystemHelper::CheckMemoryIsEnough())
        HideUIDirctly();
    else
        DestroyUI();
    // Told in both cases, after the window is hidden or destroyed.
    CardUIController::instance->OnClose();
}

}  // namespace ZQ
