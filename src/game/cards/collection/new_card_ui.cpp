/*
 * Presents a new card with its portrait, frame and texts, plays a sound on creation, and on
 * confirmation brings back the window that Init was given.
 */
#include "game/cards/collection/new_card_ui.h"

#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/server_card.h"
#include "game/core/audio/audio_mgr.h"
#include "game/rewards/boxes/box_open_panel.h"

namespace ZQ {

void NewCardUI::Created() {
    confirmBTN->clicked.Add(this, &NewCardUI::OnConfirm);
    if (AudioMgr::instance) AudioMgr::instance->PlayAudio(Constant::NEW_CARD_MUSIC_ID, node()->position());
}

void NewCardUI::Init(UIBaseWindow* lastWindow, const ServerCard& serverCard) {
    _lastWindow = lastWindow;
    const SDCard* row = serverCard.sdCard();
    // _lastWindow is already stored, so OnConfirm finds its way back even for a card without a
    // row.
    if (!row) return;
    portrait->spriteName(row->Portrait);
    frame->spriteName(CardFrameSprite(row->Rarity));
    nameLabel->text(IDSHelper::GetText(row->Name));
    desLabel->text(IDSHelper::GetText(row->Describe));
}

void NewCardUI::OnConfirm() {
    DestroyUI();
    if (!_lastWindow) return;
    _lastWindow->ShowUI(true);
    // A box window has two more steps to take; for other windows the cast gives null.
    if (auto* box = dynamic_cast<BoxOpenPanel*>(_lastWindow.get())) {
        box->SetOtherCardsCanClick();
        box->ReSetNewCard();
    }
}

}  // namespace ZQ
