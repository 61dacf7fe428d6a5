/*
 * Fills the windows that show which cards were collected and who gave them. The single window has
 * one card panel, the other has two, and each panel looks up its own card. A panel reads the
 * card's state from the collection and the givers from recvedCardInfoDic, so both have to be up to
 * date before Refresh.
 */
#include "game/guild/cards/consortia_recved_card_ui_new.h"

#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/guild/cards/held_card.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaRecvedCardCell_New::Init(const RecvedCardInfoData& data) {
    const ConsortiaMemberData* giver = Consortia().consortiaModel.FindMember(data.giveNumberID);
    // A giver may have left the guild since, in which case a general text stands in for the name.
    nameLabel->text(giver ? giver->nickname : IDSHelper::GetText("IDS_Consortia_Former_Member"));
    cntLabel->text(Str(data.count));
}

void ConsortiaRecvedCardUI_New_CardItemUI::Refresh(int cid) {
    const auto card = HeldCard(cid);
    // A card that is not held is looked up at level 1, so its name and picture can still be shown.
    const SDCard* row = CardUIController::GetSDCardElement(cid, card ? card->level() : 1);
    nameLabel->text(row ? IDSHelper::GetText(row->Name) : "");
    portraitSprite->spriteName(row ? row->IconName : "");
    frameSprite->spriteName(row ? CardFrameSprite(row->Rarity) : "");
    // Progress needs both the held copies and the table row; without either the bar is hidden.
    progress->node()->active(card && row);
    if (card && row) progress->ShowCopies(*row, card->cardCnt());
    totalCntLabel->text(Str(Consortia().consortiaModel.GetTotalRecvedCntByCid(cid)));
    CreateRecvedCardCells(cid);
}

void ConsortiaRecvedCardUI_New_CardItemUI::CreateRecvedCardCells(int cid) {
    // Old cells go first, even if the new card turns out to have no givers, so rows of the former
    // card cannot remain.
    UIPool::DespawnAll(recvedCardCellList);
    const auto& received = Consortia().consortiaModel.recvedCardInfoDic;
    const auto card = received.find(cid);
    if (card == received.end()) return;
    for (const auto& [giver, gifts] : card->second) {
        auto* cell = SpawnConsortiaCell<ConsortiaRecvedCardCell_New>(grid);
        if (!cell) break;
        cell->Init(gifts);
        recvedCardCellList.push_back(cell);
    }
    // Positions the cells once, after all of them have been added.
    grid->Reposition();
}

void ConsortiaRecvedCardUI_New::Created() {
    Init();
    closeBtn->clicked.Add(this, &ConsortiaRecvedCardUI_New::DestroyUIAfterAnimation);
}

void ConsortiaRecvedCardUI_New_ManyCards::Created() {
    Init();
    closeBtn->clicked.Add(this, &ConsortiaRecvedCardUI_New_ManyCards::DestroyUIAfterAnimation);
}

void ConsortiaRecvedCardUI_New_ManyCards::Refresh(int cid1, int cid2) {
    itemUI1->Refresh(cid1);
    itemUI2->Refresh(cid2);
}

}  // namespace ZQ
