/*
 * Fills the window in which the player picks a card to request. RefreshUI rebuilds the cells from
 * the model's limits and collected cards, then writes the hint. The cells hold no choice of their
 * own: selected keeps the card number, and each rebuild or tap sets the highlights from it.
 */
#include "game/guild/cards/beg_card_ui.h"

#include <utility>

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/cards/card_types.h"
#include "game/guild/cards/beg_card_cell.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void BegCardUI::Created() {
    Init();
    // The label's initial text is the pattern for the hint, so it has to be read before
    // RefreshTips first overwrites it.
    _detailFormat = detailLabel->text();
    closeBtn->clicked.Add(this, &BegCardUI::CloseUI);
}

void BegCardUI::RefreshUI() {
    UIPool::DespawnAll(list);
    const ConsortiaModel& model = Consortia().consortiaModel;
    const auto info = model.myConsortiaBegCardData();
    using enum RarityType;
    for (const RarityType rarity : {Normal, Rare, epic, legend}) {
        // Without limits for the current grade, or with a limit below 1, a rarity adds no cells;
        // if none adds any, emptyObj shows.
        if (!info || info->LimitOf(rarity).maxBegCount < 1) continue;
        for (const int cid : model.BegCards(rarity)) {
            auto* cell = SpawnConsortiaCell<BegCardCell>(cardGrid);
            if (!cell) break;
            cell->Init(cid, this);
            cell->SetSelectedObjVisible(cid == selected);
            list.push_back(cell);
        }
    }
    emptyObj->active(list.empty());
    cardGrid->Reposition();
    RefreshTips();
}

void BegCardUI::RefreshTips() {
    const auto info = Consortia().consortiaModel.myConsortiaBegCardData();
    if (!info) return detailLabel->text("");
    const int grade = Accout::grade();
    const int normal = info->LimitOf(RarityType::Normal).maxBegCount,
              rare = info->LimitOf(RarityType::Rare).maxBegCount;
    // The two patterns differ: the label's own takes three numbers, each with a space after it,
    // while the text named by detailLabelStr takes plain numbers and the epic limit as a fourth.
    if (info->detailLabelStr.empty())
        detailLabel->text(Format(_detailFormat, Str(grade, ' '), Str(normal, ' '), Str(rare, ' ')));
    else
        detailLabel->text(Format(IDSHelper::GetText(info->detailLabelStr), grade, normal, rare,
                                 info->LimitOf(RarityType::epic).maxBegCount));
}

void BegCardUI::SwitchBegCardCellSelected(BegCardCell* cell) {
    // Tapping the chosen card again drops the choice: with 7 selected, a tap on 7 gives 0 and a
    // tap on 9 gives 9.
    selected = cell->isSelected() ? 0 : cell->cid();
    for (const auto& shown : list) shown->SetSelectedObjVisible(shown->cid() == selected);
}

}  // namespace ZQ
