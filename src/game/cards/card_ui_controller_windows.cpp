// Opens, redraws and clears the windows of the cards.
#include <initializer_list>

#include "base/text.h"
#include "data/constant.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/portrait_cell.h"
#include "game/cards/collection/cards_panel_ui.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/hero/card_info_panel.h"
#include "game/cards/hero/promote_btn.h"
#include "game/cards/skills/skill_card_info_panel.h"
#include "game/core/ui/ui_manager.h"
#include "game/guild/consortia_controller.h"
#include "game/guild/hub/consortia_ui.h"
#include "game/shop/shop_controller.h"
#include "game/shop/window/shop_panel.h"

namespace ZQ {
namespace {

// Opens the card windows, passes redraws and focus changes on to them, and takes them down. The
// openers go through UIManager::OpenOrShow with a member that keeps the window, and stop if it
// fails; after that they fill the window and set where it leads back to. The collection also needs
// the card list: AttemptOpenCardUI requests it when it is not there, and ShowCardUI opens the
// window when the reply comes. GuildWindow and ShopWindow give null while their controller does
// not exist, and the openers pass that on as the window to go back to.
UIBaseWindow* GuildWindow() {
    return ConsortiaController::instance ? ConsortiaController::instance->consortiaUI() : nullptr;
}

UIBaseWindow* ShopWindow() { return ShopController::instance ? ShopController::instance->shopPanel() : nullptr; }

}  // namespace

void CardUIController::Clear(bool clearInstance) {
    // Dropped, not booked: BookSkillUpgrade would take gold and redraw windows that are about to
    // go. The empty value also ends the loop of AnimateSkillUpgrade.
    _skillUpgrade.reset();
    _isUpgrading = false;
    // Comes before the windows are destroyed, because it runs the stored callback, which works on
    // the hero window's button.
    ResetRefreshCoroutine();
    _lastClickCell = nullptr;
    _lastClickPromoteBtn = nullptr;
    if (_cardsPanelUI) _cardsPanelUI->DestroyUI();
    if (_cardInfoUI) _cardInfoUI->DestroyUI();
    if (_skillCardInfoUI) _skillCardInfoUI->Clear();
    // Stays last: instance may hold the last reference to this controller, so no member may be
    // used after it.
    if (clearInstance) ClearInstance(instance);
}

// ---- The collection

void CardUIController::AttemptOpenCardUI(UIBaseWindow* lastWindow) {
    _boxToCard = false;
    _lastWindow = lastWindow;
    if (getCardDataSuccess()) return OpenCardUI();
    // Noted before the request goes out, so that the reply finds it in ShowCardUI whenever it
    // comes.
    _opening = AwaitedOpening::Here();
    GetDataFromServer();
}

void CardUIController::OpenCardUI() {
    // Asked before OpenOrShow, which fills the member. A window that is merely shown again keeps
    // its tiles, and CreateCards runs for a new one alone.
    const bool isNew = !_cardsPanelUI;
    if (!UIManager::OpenOrShow(_cardsPanelUI, Str(Constant::UI_CARD_PATH, CardsPanelUI::CARD_PANEL_PREFABL_NAME)))
        return;
    if (isNew) _cardsPanelUI->CreateCards(CardType::HeroCard);
    // Reached only after a successful opening, so a failure leaves the player with the window he
    // came from.
    if (_lastWindow) _lastWindow->HideUI();
}

void CardUIController::RefresCardhUI() {
    for (UIBaseWindow* window : std::initializer_list<UIBaseWindow*>{_cardsPanelUI, _cardInfoUI, _skillCardInfoUI})
        if (window) window->DataChanged();
    if (BattleGroupController::instance) BattleGroupController::instance->RefreshWindows();
}

// ---- A hero

void CardUIController::OpenCardInfoUI(const std::shared_ptr<ServerCard>& card, UIBaseWindow* lastWindow,
                                      bool isShowNextBtn, UIBaseWindow* topWindow) {
    // A card without a table row cannot be shown, so nothing changes, neither the flags nor an
    // open window.
    if (!card || !card->sdCard()) return;
    _isShowNextAndLastBtn = isShowNextBtn;
    needSwitchToMasterCardBlueFocus = true;
    const bool isNew = !_cardInfoUI;
    if (!isNew) _cardInfoUI->InitServerCard(card, nullptr);  // else the former hero would say his line
    if (!UIManager::OpenOrShow(_cardInfoUI, Str(Constant::UI_CARD_PATH, CardInfoPanel::CARD_INFO_PREFAB_NAME))) return;
    if (isNew) _cardInfoUI->InitServerCard(card, nullptr);
    _cardInfoUI->SetBackWindow(lastWindow, topWindow);
}

void CardUIController::OpenCardInfoUIFromCardUI(const std::shared_ptr<ServerCard>& card) {
    // Browsing to the next and last hero is offered from the collection alone; the guild and the
    // shop pass false.
    OpenCardInfoUI(card, _cardsPanelUI, true, nullptr);
}

void CardUIController::OpenCardInfoUIFromConsortiaUI(const std::shared_ptr<ServerCard>& card, UIBaseWindow* topWindow) {
    OpenCardInfoUI(card, GuildWindow(), false, topWindow);
}

void CardUIController::OpenCardInfoUIFromBuyCardUI(const std::shared_ptr<ServerCard>& card) {
    OpenCardInfoUI(card, ShopWindow(), false, nullptr);
}

void CardUIController::RefreshServerCardInfoUI(const std::shared_ptr<ServerCard>& card, const SDCard* row) {
    if (_cardInfoUI) _cardInfoUI->InitServerCard(card, row);
}

void CardUIController::RefreshSDCardInfoUI(const SDCard* row) {
    if (_cardInfoUI && row) _cardInfoUI->InitSDCard(*row);
}

void CardUIController::OnShowSkillInfo(BattlePressedBtns* cell, bool isVisible) {
    if (_cardInfoUI) _cardInfoUI->OnShowSkillInfo(cell, isVisible);
}

void CardUIController::SetSkillInfoUnVisible() {
    if (_cardInfoUI) _cardInfoUI->SetSkillInfoUnVisible();
}

// One cell has the focus at a time. Going from cell A to cell B darkens A, lights B and gives
// true; B again gives false with no redraw. No former cell is known at first or after Clear, hence
// the test. Promote buttons follow the same rule below with a memory of their own.
bool CardUIController::SwitchBlueFocus(PortraitCell* cell) {
    if (_lastClickCell == cell) return false;
    if (_lastClickCell) _lastClickCell->SetBlueFocusVisible(false);
    cell->SetBlueFocusVisible(true);
    _lastClickCell = cell;
    return true;
}

bool CardUIController::CheckNeedAndSwitchBlueFocus(PromoteBtn* button) {
    if (_lastClickPromoteBtn == button) return false;
    if (_lastClickPromoteBtn) _lastClickPromoteBtn->SetBlueFocus(false);
    button->SetBlueFocus(true);
    _lastClickPromoteBtn = button;
    return true;
}

// ---- A skill card

void CardUIController::OpenSkillInfoPanel(const std::shared_ptr<ServerCard>& card, UIBaseWindow* lastWindow,
                                          UIBaseWindow* topWindow) {
    if (!card || !card->sdCard()) return;
    BookSkillUpgrade();  // of a window that has not finished closing
    const std::string path = Str(Constant::UI_SKILL_CARD_PATH, SkillCardInfoPanel::SKILL_CARD_INFO_PREFAB_NAME);
    if (!UIManager::OpenOrShow(_skillCardInfoUI, path)) return;
    // A window that is shown again may still carry clips and counters of the former card, so they
    // are closed before the new card is filled in.
    _skillCardInfoUI->CloseAllAnims();
    _skillCardInfoUI->InitCard(card);
    _skillCardInfoUI->SetBackWindow(lastWindow, topWindow);
    // Opening the window counts as looking at the card. It comes after the checks, so a failed
    // opening keeps the mark.
    DeleteCardFromNewList(card->cardID());
}

void CardUIController::OpenSkillInfoPanelFromCardUI(const std::shared_ptr<ServerCard>& card) {
    OpenSkillInfoPanel(card, nullptr, nullptr);
}

void CardUIController::OpenSkillInfoPanelFromConsortiaUI(const std::shared_ptr<ServerCard>& card,
                                                         UIBaseWindow* topWindow) {
    OpenSkillInfoPanel(card, GuildWindow(), topWindow);
}

void CardUIController::OpenSkillInfoPanelFromBuyCardPanel(const std::shared_ptr<ServerCard>& card) {
    OpenSkillInfoPanel(card, ShopWindow(), nullptr);
}

}  // namespace ZQ
