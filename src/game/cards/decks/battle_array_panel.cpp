/*
 * Runs the window in which a deck is put together: a stage with the heroes, and a tab each for
 * heroes and skill cards. Init picks the deck, prepares the stage and the chosen skill cards, and
 * then draws a tab. The marks on the portraits come from the temporary choices in
 * BattleGroupController, so they outlast a change of tab. The back button has that controller save
 * the deck before the window is hidden.
 */
#include "game/cards/decks/battle_array_panel.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/pointer.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/portrait_cell.h"
#include "game/cards/decks/battle_debut_base.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/on_press_helper.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {

void BattleArrayPanel::Created() {
    UIBaseWindow::Init();
    for (const auto& button : {backBtn, helpBtn, heroBtn, skillBtn})
        button->clicked.Add(this, &BattleArrayPanel::OnBtnClick);
}

// A new stage has its camera on.
void BattleArrayPanel::Enabled() {
    // The window can be enabled before Init has made the stage.
    if (_battleDebutBase) _battleDebutBase->OpenCameras();
}

void BattleArrayPanel::Disabled() {
    if (_battleDebutBase) _battleDebutBase->CloseCameras();
}

void BattleArrayPanel::Clear() {
    // The stage was created without a parent, so it isn't part of this window's node and is
    // cleared on its own.
    if (_battleDebutBase) _battleDebutBase->Clear();
    DestroyUI();
}

// RefreshTab comes last, because it draws the marks from choices that must belong to this deck by
// then.
void BattleArrayPanel::Init(CardType cardType, int groupID) {
    _groupID = groupID;
    CreateBattleDebut();
    CreateDebutSkill();
    RefreshTab(cardType);
}

void BattleArrayPanel::CreateBattleDebut() {
    // The stage and its texture are set up once and kept; its Init runs each time, since the deck
    // may be another one.
    if (!_battleDebutBase) {
        _battleDebutBase =
            ZQLoader::Instantiate(Str(Constant::UI_BATTLEARRAY_PATH, BattleDebutBase::BATTLE_DEBUT_MODEL))
                ->Get<BattleDebutBase>();
        battleDebutTex->texture(_battleDebutBase->rendertexture);
    }
    _battleDebutBase->Init(_groupID);
}

void BattleArrayPanel::CreateDebutSkill() {
    // A reference, so this changes the controller's own set. Without the clearing, cards of the
    // deck edited before would stay chosen.
    std::set<int>& chosen = BattleGroupController::instance->tempSelectedSkillCardsDic;
    chosen.clear();
    // With no skill cards for this deck the set stays empty.
    if (const ServerCardsByNumber* skills = CardUIController::instance->cardsModel().getGroupSkillDic(_groupID))
        for (const auto& [cardID, card] : *skills) chosen.insert(cardID);
}

void BattleArrayPanel::RefreshGroupName() {
    if (const auto* group = CardUIController::instance->cardsModel().CreatedGroup(_groupID))
        groupNameLabel->text(IDSHelper::GetText(group->groupNickname()));
}

// ---- The tabs

void BattleArrayPanel::RefreshTab(CardType cardType) {
    // Stored first, since RefreshUI picks the tab by it. The scrolling happens here and not in
    // RefreshUI, so a plain refresh keeps the player's place.
    _tab = cardType;
    RefreshUI();
    scrollview->ToStart();
}

void BattleArrayPanel::RefreshUI() {
    _cardUIList.Clear();
    SwitchToggle();
    RefreshGroupName();
    if (_tab == CardType::SkillCard)
        RefreshSkillTab();
    else
        RefreshHeroTab();
}

void BattleArrayPanel::SwitchToggle() {
    (_tab == CardType::SkillCard ? skillBtn : heroBtn)->node()->Get<engine::Toggle>()->on(true);
}

// First in its column stands who had the seat when the deck was opened: no portrait moves while the player chooses.
void BattleArrayPanel::RefreshHeroTab() {
    // From seat index to card number, as chosen at the moment; the deck below is the stored one.
    const std::map<int, int>& seated = BattleGroupController::instance->tempSelectedHeroCardsDic;
    const ServerCardsByNumber* deck = CardUIController::instance->cardsModel().getGroupHeroDic(_groupID);
    for (const auto& card : CardUIController::instance->heroCollectedCards()) {
        const int seat = GetSeatGridIndex(*card);
        // Leaves out cards without a hero row, which give -1, and seats that have no grid.
        if (seat < 0 || seat >= std::ssize(_grids)) continue;
        const bool isSeated = seated.contains(seat) && seated.at(seat) == card->cardID();
        // If the deck holds card 7 and the player has now chosen 9 for that seat, 7 keeps index 0
        // and 9 gets the mark at index 1.
        AddPortrait(card, *_grids[seat], deck && deck->contains(card->cardID()) ? 0 : 1, isSeated);
    }
    for (const auto& grid : _grids) grid->Reposition();
    // The pooled cells serve both tabs, and the skill tab may have left them grey.
    SetAllPortraitCellNotGray();
    cardGrid->Reposition();
}

void BattleArrayPanel::RefreshSkillTab() {
    const BattleGroupController& decks = *BattleGroupController::instance;
    int index = 0;
    for (const auto& card : CardUIController::instance->skillCollectedCards())
        AddPortrait(card, *skillGrid, index++, decks.tempSelectedSkillCardsDic.contains(card->cardID()));
    // Goes over the finished cells and their marks, so it has to follow the loop.
    SetUnSelectedSkillCellGray(decks.hasAllSkillCards());
    skillGrid->Reposition();
}

void BattleArrayPanel::AddPortrait(const std::shared_ptr<ServerCard>& card, ZQGrid& grid, int index, bool isChosen) {
    PortraitCell* cell = _cardUIList.Add(Str(Constant::UI_CARD_PATH, PortraitCell::PORTRAIT_CELL_NAME), grid.node());
    if (!cell) return;
    cell->Init(card);
    cell->index = index;
    cell->SetBlueFocusVisible(isChosen);
    // Captures nothing: the controller is looked up at the press, so a pooled cell keeps no
    // pointer to this panel.
    cell->node()->Get<BattlePressedBtns>()->OnBtnPress = [](BattlePressedBtns* button, bool pressed) {
        if (const auto decks = BattleGroupController::instance) decks->OnShowFirstRechargeAwardInfo(button, pressed);
    };
}

int BattleArrayPanel::GetSeatGridIndex(const ServerCard& heroCard) {
    const SDHeroCard* hero = HeroRowOf(heroCard.sdCard());
    // Seats count from 1 and grids from 0, so seat 3 gives 2; -1 means no hero.
    return hero ? hero->Seat - 1 : -1;
}

// ---- The portraits

void BattleArrayPanel::SwitchCharacterDebut(const PortraitCell& cell) { _battleDebutBase->SwitchDebutCharacter(cell); }

void BattleArrayPanel::SetSameSeatOtherCardBlueFocus(const PortraitCell& cell) {
    // A seat has room for one hero, so the others of that seat lose their mark. The given cell's
    // own mark isn't touched.
    for (const auto& other : _cardUIList)
        if (other != &cell && GetSeatGridIndex(*other->card) == GetSeatGridIndex(*cell.card))
            other->SetBlueFocusVisible(false);
}

void BattleArrayPanel::SetUnSelectedSkillCellGray(bool isOtherGray) {
    // Once the deck is full, the cards without a mark turn grey; with false all of them get their
    // colour back.
    for (const auto& cell : _cardUIList) cell->SetSpriteGray(isOtherGray && !cell->GetBlueFocusVisible());
}

void BattleArrayPanel::OnShowFirstRechargeAwardInfo(BattlePressedBtns* button, bool pressed) {
    const auto* cell = button->node()->Get<PortraitCell>();
    // A release needs no card data and just hides the info below.
    if (pressed && cell && cell->sdCard()) {
        cardInfoUI->node()->position(OnPressHelper::GetShowHelperInfoOffset(cell->node()->position()));
        cardInfoUI->Init(*cell->sdCard());
    }
    cardInfoUI->node()->active(pressed);
}

// ---- Buttons

void BattleArrayPanel::OnBtnClick() {
    const engine::Button* clicked = engine::Button::current();
    const std::string name = clicked->node()->name();
    if (!UIGuideMgr::Allows(name)) return engine::ThePointer().Forget(clicked->node());  // nor does a tab light
    if (clicked == backBtn) {
        // Saved while the editor is still open; OnBack hides it and resets isInBattleArrayUI.
        BattleGroupController::instance->SaveEditedDeck();
        OnBack();
    } else if (clicked == helpBtn) {
        MakeController<HelpWindowController>().OpenHelpWindow(Constant::BATTLE_ARRAY_TITLE,
                                                              Constant::BATTLE_ARRAY_HELP);
    } else {
        const CardType tab = clicked == heroBtn ? CardType::HeroCard : CardType::SkillCard;
        // The open tab isn't drawn again, and the guide stays at its step.
        if (tab == _tab) return;
        RefreshTab(tab);
    }
    UIGuideMgr::Advance(name);
}

void BattleArrayPanel::OnBack() {
    _battleDebutBase->CloseCameras();
    HideUI();
    if (_lastWindow) _lastWindow->ShowUI(true);
    // Reset last, so the flag is still set while the last window's ShowUI runs.
    BattleGroupController::instance->isInBattleArrayUI = false;
}

}  // namespace ZQ
