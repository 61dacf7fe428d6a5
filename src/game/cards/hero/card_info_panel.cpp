/*
 * Shows one hero, steps to its neighbours, and leads to the upgrade and the shop. InitServerCard
 * takes the card and the row to show, and RefreshServerCard draws them: ShowUpgrade goes first,
 * because InitSDCard hands canUpgrade on to the property page. InitSDCard can also be called
 * alone, to change only the form. Taps arrive in OnBtnClick, which asks the guide, lets Perform
 * act and then moves the guide on.
 */
#include "game/cards/hero/card_info_panel.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/cards/card_offers.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/skill_cell.h"
#include "game/cards/display_stage_mgr.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/price_label.h"
#include "game/core/widgets/tint.h"
#include "game/core/widgets/ui_button_shield_helper.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/shop/shop_types.h"

namespace ZQ {

void CardInfoPanel::Created() {
    Init();
    // skillBtn and propertyBtn have no case in Perform: through this handler their tap only hides
    // the skill text and moves the guide on.
    for (const auto& button :
         {upgrade, lastCardBTN, nextCardBTN, helpButton, addGold, addDiamond, goToShop, backBTN, skillBtn, propertyBtn})
        button->clicked.Add(this, &CardInfoPanel::OnBtnClick);
    Accout::OnGoldChanged.Add(this, [this] { OnGoldChanged(); });
    Accout::OnDiamondChanged.Add(this, [this] { OnDiamondChanged(); });
}

void CardInfoPanel::Enabled() {
    // The stage still remembers its card after Disabled, so the same figure comes back without
    // being spawned again.
    if (DisplayStageMgr::instance) DisplayStageMgr::instance->ResumeCamera();
}

// Also behind the shop, which may never lead back here.
void CardInfoPanel::Disabled() {
    if (DisplayStageMgr::instance) DisplayStageMgr::instance->CloseCamera();
}

int CardInfoPanel::cardID() const { return _serverCard ? _serverCard->cardID() : -1; }

// ---- Drawing

void CardInfoPanel::InitServerCard(const std::shared_ptr<ServerCard>& serverCard, const SDCard* exactSDCard) {
    // A row that is given wins over the card's own. With neither, the window keeps what it showed
    // before.
    const SDCard* row = exactSDCard ? exactSDCard : serverCard->sdCard();
    if (!row) return;
    // Compares pointers: the very object from the collected list counts, not another one with the
    // same number.
    _isCollected = std::ranges::count(CardUIController::instance->collectedCards(), serverCard) > 0;
    RefreshAccoutInfo();
    _serverCard = serverCard;
    _sdCard = row;
    RefreshServerCard();
}

// In the form that is shown. An upgrade's new level waits until its effect is over.
void CardInfoPanel::RefreshUI() {
    if (!_serverCard || CardUIController::instance->isUpgrading()) return;
    // _sdCard is set wherever _serverCard is, so the first test covers both. The number comes from
    // the form on show and the level from the held card; if no row is found, InitServerCard falls
    // back to the card's own.
    InitServerCard(_serverCard, CardUIController::GetSDCardElement(CardNumberOf(_sdCard->Id), _serverCard->level()));
}

void CardInfoPanel::RefreshServerCard() {
    ShowUpgrade();
    level->text(Str(_serverCard->level()));
    InitSDCard(*_sdCard);
    promoteTag->Init(_serverCard);
    talentTag->Init(_serverCard);
    CardUIController::instance->DeleteCardFromNewList(_serverCard->cardID());
}

void CardInfoPanel::ShowUpgrade() {
    const bool top = IsTopLevel(*_sdCard);
    progress->Show(*_sdCard, _serverCard->cardCnt());
    // Read back from the object that Show has just switched, so Show has to run first.
    canUpgrade = progress->greenObj->active();
    SetGrey(upgrade, !canUpgrade);
    costObj->active(!top);
    expObj->active(!top);
    exp->text(top ? "" : CardUIController::instance->NextLevelExpText(*_sdCard, _serverCard->level()));
    ShowGoldCost();
}

void CardInfoPanel::ShowGoldCost() {
    if (IsTopLevel(*_sdCard))
        goldCostLabel->text("");
    else
        PriceLabel::ShowGold(goldCostLabel, _sdCard->UpgradeGoldCost);
}

void CardInfoPanel::InitSDCard(const SDCard& card) {
    _sdCard = &card;
    cardName->text(IDSHelper::GetText(card.Name));
    // ShowCharacter turns the camera on, which a window that is not running must not do.
    if (DisplayStageMgr::instance && running())
        characterRenderTex->texture(
            DisplayStageMgr::instance->ShowCharacter(ConvertHelper::ConvertToInt(card.Id), "", "idle"));
    cardPropertyTag->InitCard(card, canUpgrade);
    skillPageTag->Init(card);
    ShowNeighbourButtons();
    // Each redraw hides the effect, so ShowUpgradeEffect has to be called after it.
    upgradeEffectObj->active(false);
    iconSprite->spriteName(card.IconName);
    rarityLabel->text(RarityName(card.Rarity));
}

void CardInfoPanel::ShowNeighbourButtons() {
    const CardUIController& cards = *CardUIController::instance;
    const auto heroes = std::ssize(cards.heroCollectedCards());
    const bool steps = cards.isShowNextAndLastBtn() && _isCollected && heroes > 0;
    // The list does not wrap round. With three heroes, index 0 has only the next button, index 1
    // has both, and index 2 has only the last one.
    const int index = cards.GetCardIndexByIconName(_sdCard->IconName);
    lastCardBTN->node()->active(steps && index != 0);
    nextCardBTN->node()->active(steps && index != heroes - 1);
}

void CardInfoPanel::OnShowSkillInfo(BattlePressedBtns* button, bool isVisible) {
    if (const auto* cell = button->node()->Get<SkillCell>()) {
        skillNameLabel->text(cell->skillName->text());
        descriptionLabel->text(cell->description);
    }
    skillInfoObj->active(isVisible);
}

// ---- The balances

void CardInfoPanel::RefreshAccoutInfo() {
    gold->text(Accout::FormatGold());
    diamond->text(Accout::FormatDiamond());
}

void CardInfoPanel::OnGoldChanged() {
    gold->text(Accout::FormatGold());
    OnCheckCardsFlowEffectObj();
    // The balance may change before a first card is set, hence the test.
    if (_sdCard) ShowGoldCost();
}

void CardInfoPanel::OnDiamondChanged() {
    diamond->text(Accout::FormatDiamond());
    OnCheckCardsFlowEffectObj();
}

void CardInfoPanel::OnCheckCardsFlowEffectObj() {
    if (_sdCard) progress->ShowGlowByGold(*_sdCard);
}

// ---- Buttons

void CardInfoPanel::OnBtnClick() {
    const engine::Button* clicked = engine::Button::current();
    // A copy, because Perform may close the window through OnBack, and the guide needs the name
    // after that.
    const std::string name = clicked->node()->name();
    if (!UIGuideMgr::Allows(name)) return;
    SetSkillInfoUnVisible();
    Perform(clicked);
    UIGuideMgr::Advance(name);
}

void CardInfoPanel::Perform(const engine::Button* clicked) {
    if (clicked == upgrade) return OnUpgradeClick();
    if (clicked == lastCardBTN) return OnGetLastCard();
    if (clicked == nextCardBTN) return OnGetNextCard();
    if (clicked == addDiamond) return OpenShopTab(this, ShopItemTable::Jewel, true);
    if (clicked == addGold) return OpenShopTab(this, ShopItemTable::Gold, true);
    if (clicked == goToShop) return OnGoToShopBtnClick();
    if (clicked == backBTN) return OnBack();
    if (clicked == helpButton)
        MakeController<HelpWindowController>().OpenHelpWindow(Constant::ARMOR_TITLE, Constant::ARMOR_HELP);
}

// Whichever form is shown, it is the held card that rises.
void CardInfoPanel::OnUpgradeClick() {
    CardUIController& cards = *CardUIController::instance;
    const SDCard* master = cards.CheckIsMasterCard(_sdCard->Id) ? _sdCard : cards.GetMasterSDCard(*_sdCard);
    if (!CheckCanUpgrade(master, _serverCard->cardCnt(), this)) return;
    // Locked only after the check, so a refused upgrade leaves the button usable.
    // UpgradeHeroCardCallback unlocks it.
    UIButtonShieldHelper::SetBtnUnTouchable(upgrade);
    // The window may be gone when the callback runs, so it is held by a Ref that is tested first.
    cards.UpgradeHeroCard(_serverCard->cardID(), master, [window = engine::Ref(this)] {
        if (window) window->UpgradeHeroCardCallback();
    });
    if (AudioMgr::instance) AudioMgr::instance->PlayAudio(Constant::UPDATE_CARD_MUSIC_ID, node()->position());
}

void CardInfoPanel::UpgradeHeroCardCallback() { UIButtonShieldHelper::SetBtnTouchable(upgrade); }

// A tap that comes less than `pause` seconds after the last step is none.
void CardInfoPanel::StepToCard(int step, double pause) {
    CardUIController& cards = *CardUIController::instance;
    // Done before the pause is tested, so even a tap that is dropped ends the upgrading state, and
    // RefreshUI draws again.
    cards.isUpgrading(false);
    // With a pause of 0.5, a tap 0.4 seconds after the last one that counted is dropped and does
    // not move the time. A tap that passes moves it even at the end of the list, where no card
    // follows.
    if (engine::Time().now - _lastOrNextClickTime < pause) return;
    _lastOrNextClickTime = engine::Time().now;
    const int index = cards.GetCardIndexByIconName(_sdCard->IconName) + step;
    if (index < 0 || index >= std::ssize(cards.heroCollectedCards())) return;
    // PromoteTag reads this flag while it redraws, so it is set before InitServerCard.
    cards.needSwitchToMasterCardBlueFocus = true;
    cards.ResetRefreshCoroutine();
    // Without a row the neighbour appears in its own form, whatever form was on show here.
    InitServerCard(cards.heroCollectedCards()[index], nullptr);
}

void CardInfoPanel::OnGoToShopBtnClick() { OfferCardInShop(_serverCard->cardID(), this, nullptr); }

void CardInfoPanel::OnBack() {
    CardUIController::instance->isUpgrading(false);
    ShowLastWindow();
    CloseUI();
    // The stage outlives the window. Unless its last id is forgotten, opening the same hero again
    // would return early in ShowCharacter, with the camera off and the node inactive.
    if (DisplayStageMgr* stage = DisplayStageMgr::instance) {
        stage->CloseCamera();
        stage->ResetModelData();
        stage->DisableGameObject();
    }
    CardUIController::instance->ResetRefreshCoroutine();
}

}  // namespace ZQ
