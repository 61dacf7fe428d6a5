/*
 * Sets a card's present level beside its next one, with the gold that the step costs. InitCard
 * finds both rows and fills the labels, for a hero with life and attack as well, and then shows
 * the matching group of properties. OnCancel leads back to the window set as the last one.
 */
#include "game/cards/collection/upgrade_card_panel.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/widgets/tint.h"

namespace ZQ {

void UpgradeCardPanel::Created() {
    Init();
    cancleBTN->clicked.Add(this, &UpgradeCardPanel::OnCancel);
}

void UpgradeCardPanel::InitCard(const SDCard& sdCard) {
    _sdCard = &sdCard;
    nextLevelSDCard = CardUIController::GetNextLevelSDCard(sdCard);
    // At the top level there is no next row, and the Refresh methods read it without a test.
    if (!nextLevelSDCard) return;
    if (IsSkillCard(sdCard))
        RefreshSkillCard();
    else
        RefreshHeroCard();
    SwitchPropertyVisible(sdCard.CardType);
}

void UpgradeCardPanel::SwitchPropertyVisible(int cardType) {
    const bool isSkill = static_cast<CardType>(cardType) == CardType::SkillCard;
    heroPropertyObj->active(!isSkill);
    skillPropertyGrid->node()->active(isSkill);
}

void UpgradeCardPanel::RefreshSkillCard() {
    nameLabel->text(IDSHelper::GetText(_sdCard->Name));
    bIconSprite->spriteName(_sdCard->Portrait);
    bLevelLabel->text(Str(_sdCard->Level));
    aIconSprite->spriteName(nextLevelSDCard->Portrait);
    aLevelLabel->text(Str(nextLevelSDCard->Level));
    costLabel->text(Str(_sdCard->UpgradeGoldCost));
}

void UpgradeCardPanel::RefreshHeroCard() {
    RefreshSkillCard();  // a hero has all of that, too
    const SDHeroCard* before = SDHeroCard::GetElement(_sdCard->Id);
    const SDHeroCard* after = SDHeroCard::GetElement(nextLevelSDCard->Id);
    if (!before || !after) return;
    bLifeabel->text(Str(before->HpFull));
    bAttackLabel->text(Str(before->AttackBase));
    aLifeabel->text(Str(after->HpFull));
    aAttackLabel->text(Str(after->AttackBase));

    // The collection is asked by card number, since a row's id stands for one level of the card. A
    // card that isn't held counts as lacking copies.
    const auto held = CardUIController::instance->GetCollectedCardElement(CardNumberOf(_sdCard->Id));
    const bool hasCopies = held && held->cardCnt() >= _sdCard->UpgradeCardCost;
    // Copies and gold must both suffice: at a cost of 20 copies and 1000 gold, 20 copies with 900
    // gold still give grey.
    SetGrey(upgradeBG, IsTopLevel(*_sdCard) || !hasCopies || Accout::gold() < _sdCard->UpgradeGoldCost);
}

void UpgradeCardPanel::OnCancel() {
    // Set before the last window is shown, so it finds the flag while it comes up.
    CardUIController::instance->needSwitchToMasterCardBlueFocus = true;
    if (_lastWindow) _lastWindow->ShowUI(true);
    CloseUI();
}

}  // namespace ZQ
