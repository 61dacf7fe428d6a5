/*
 * Shows a card to beg for, with its level and copies, and sends the beg. Init stores the card's
 * id, which the buttons read when clicked; selecting is passed to the window.
 */
#include "game/guild/cards/beg_card_cell.h"

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/core/widgets/ui_button_shield_helper.h"
#include "game/guild/cards/beg_card_ui.h"
#include "game/guild/cards/held_card.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void BegCardCell::Created() {
    requestBtn->clicked.Add(this, &BegCardCell::OnRequestClick);
    detailBtn->clicked.Add(this, [this] { Consortia().OpenCardInfoUI(_cid); });
    // The window is null until Init has run.
    selectBtn->clicked.Add(this, [this] {
        if (parent) parent->SwitchBegCardCellSelected(this);
    });
}

void BegCardCell::Init(int cid, BegCardUI* window) {
    _cid = cid;
    parent = window;
    Refresh();
}

void BegCardCell::Refresh() {
    const auto card = HeldCard(_cid);
    const SDCard* row = card ? card->sdCard() : nullptr;
    // Without a held card or its row the cell keeps its former look.
    if (!row) return;
    iconSprite->spriteName(row->IconName);
    frameSprite->spriteName(CardFrameSprite(row->Rarity));
    topFrame->spriteName(Str("cardflag_", row->Rarity));
    cardNameLabel->text(IDSHelper::GetText(row->Name));
    levelLabel->text(Format(IDSHelper::GetText("IDS_Cards_Grade"), card->level()));
    progress->ShowCopies(*row, card->cardCnt());
}

void BegCardCell::OnRequestClick() {
    // Blocked before the request goes out, so a second tap cannot send it again; the callback
    // unblocks it and holds the button, not the cell.
    UIButtonShieldHelper::SetBtnUnTouchable(requestBtn);
    Consortia().SendBegCard(_cid, [button = requestBtn] { UIButtonShieldHelper::SetBtnTouchable(button); });
}

}  // namespace ZQ
