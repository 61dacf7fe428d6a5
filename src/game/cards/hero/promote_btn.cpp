/*
 * Shows one form of a hero on a button and, on a tap, has the card controller move the blue focus
 * and redraw the window.
 */
#include "game/cards/hero/promote_btn.h"

#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"

namespace ZQ {

void PromoteBtn::Init(const std::string& sdCardID) {
    _sdCard = SDCard::GetElement(sdCardID);
    node()->active(_sdCard != nullptr);
    if (!_sdCard) return;
    icon->spriteName(_sdCard->Portrait);
    cardName->text(IDSHelper::GetText(_sdCard->Name));
    raritySprite->spriteName(PortraitFrameSprite(_sdCard->Rarity));
}

void PromoteBtn::SetBlueFocus(bool isVisible) { blueFocus->node()->active(isVisible); }

void PromoteBtn::OnClick() {
    CardUIController& cards = *CardUIController::instance;
    // When the controller refuses, the tap ends here: the flag, the skill text and the form on
    // show stay untouched.
    if (!cards.CheckNeedAndSwitchBlueFocus(this)) return;
    // From now on a redraw keeps the focus where the player has put it.
    cards.needSwitchToMasterCardBlueFocus = false;
    cards.SetSkillInfoUnVisible();
    cards.RefreshSDCardInfoUI(_sdCard);
}

}  // namespace ZQ
