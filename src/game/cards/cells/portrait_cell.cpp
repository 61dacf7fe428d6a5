/*
 * Shows a card's portrait and decides what a tap on it means. Outside the deck editor a tap moves
 * the blue focus here and shows the card's details. Inside it, the blue focus marks the chosen
 * cards: skill cards toggle, while a hero is handed to BattleGroupController as the choice. The
 * focus widget itself holds that state, so it has to change together with the controller's
 * selection.
 */
#include "game/cards/cells/portrait_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/tint.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {

void PortraitCell::Created() { btn->clicked.Add(this, &PortraitCell::OnPortraitClick); }

void PortraitCell::Init(const std::shared_ptr<ServerCard>& shown) {
    card = shown;
    // An empty card or one without a row leaves the old picture, but the null row makes taps do
    // nothing.
    _sdCard = card ? card->sdCard() : nullptr;
    if (!_sdCard) return;
    node()->name(_sdCard->IconName);
    portrait->spriteName(_sdCard->Portrait);
    if (cardName) cardName->text(IDSHelper::GetText(_sdCard->Name));
    level->text(Str(_sdCard->Level));
    frameSprite->spriteName(PortraitFrameSprite(_sdCard->Rarity));
}

bool PortraitCell::GetBlueFocusVisible() const { return blueFocus->node()->active() && blueFocus->enabled(); }

void PortraitCell::SetBlueFocusVisible(bool isVisible) { blueFocus->node()->active(isVisible); }

void PortraitCell::SetSpriteGray(bool isGray) {
    SetGrey(frameSprite, isGray);
    SetGrey(iconSprite, isGray);
}

void PortraitCell::OnPortraitClick() {
    if (!_sdCard) return;
    if (!BattleGroupController::instance || !BattleGroupController::instance->isInBattleArrayUI) return ShowInDetail();
    const std::string name = btn->node()->name();
    if (!UIGuideMgr::Allows(name)) return;
    // Choosing a hero lets the guide go on in any case, whereas a skill card refused for lack of
    // room returns before the guide advances.
    if (!IsSkillCard(*_sdCard))
        ChooseHero();
    else if (!ToggleSkillCard())
        return;
    UIGuideMgr::Advance(name);
}

void PortraitCell::ShowInDetail() {
    CardUIController& cards = *CardUIController::instance;
    // When the controller refuses the switch, neither the flag nor the shown details change.
    if (!cards.SwitchBlueFocus(this)) return;
    cards.needSwitchToMasterCardBlueFocus = true;
    cards.RefreshServerCardInfoUI(card, nullptr);
}

// False when the deck has no room for it.
bool PortraitCell::ToggleSkillCard() {
    BattleGroupController& decks = *BattleGroupController::instance;
    const bool wasChosen = GetBlueFocusVisible();
    // Room matters just for adding; removing a card from a full deck must stay possible.
    if (!wasChosen && decks.hasAllSkillCards()) {
        NoteController::ShowNote("IDS_SkillCard_Enough");
        return false;
    }
    if (wasChosen)
        decks.tempSelectedSkillCardsDic.erase(card->cardID());
    else
        decks.tempSelectedSkillCardsDic.insert(card->cardID());
    SetBlueFocusVisible(!wasChosen);
    // Asked again after the change: the last free place greys the unchosen cells, and giving one
    // up clears the grey.
    decks.SetUnSelectedSkillCellGray(decks.hasAllSkillCards());
    return true;
}

void PortraitCell::ChooseHero() {
    // A second tap does not undo the choice of a hero, unlike with skill cards.
    if (GetBlueFocusVisible()) return;
    SetBlueFocusVisible(true);
    BattleGroupController::instance->SwitchBattleArrayCell(this);
}

}  // namespace ZQ
