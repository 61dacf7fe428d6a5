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
    _detailFormat = detailLabel->text();
    closeBtn->clicked.Add(this, [this] { OnCloseClick(false); });
}

void BegCardUI::Enabled() {
    if (std::exchange(Consortia().isNeedNewCreateBegCardCell, false)) CreateBegCardCells();
    if (std::exchange(Consortia().isNeedRefreshBegCardCell, false)) RefreshBegCardCell();
}

void BegCardUI::CreateBegCardCells() {
    UIPool::DespawnAll(list);
    lastCell = nullptr;
    const auto info = Consortia().consortiaModel.myConsortiaBegCardData();
    for (const auto& [rarity, cards] : Consortia().consortiaModel.canBegCardDic) {
        if (!info || info->LimitOf(rarity).maxBegCount < 1) continue;
        for (const int cid : cards) {
            auto* cell = SpawnConsortiaCell<BegCardCell>(cardGrid);
            if (!cell) break;
            cell->Init(cid, this);
            list.push_back(cell);
        }
    }
    emptyObj->active(list.empty());
    cardGrid->Reposition();
    scrollView->ToStart();
    RefreshTips();
}

void BegCardUI::RefreshTips() {
    const auto info = Consortia().consortiaModel.myConsortiaBegCardData();
    if (!info) return detailLabel->text("");
    const int grade = Accout::grade();
    const int normal = info->LimitOf(RarityType::Normal).maxBegCount,
              rare = info->LimitOf(RarityType::Rare).maxBegCount;
    if (info->detailLabelStr.empty())
        detailLabel->text(Format(_detailFormat, Str(grade, ' '), Str(normal, ' '), Str(rare, ' ')));
    else
        detailLabel->text(Format(IDSHelper::GetText(info->detailLabelStr), grade, normal, rare,
                                 info->LimitOf(RarityType::epic).maxBegCount));
}

void BegCardUI::RefreshBegCardCell() {
    for (const auto& cell : list) cell->Init(cell->cid(), this);
}

void BegCardUI::SwitchBegCardCellSelected(BegCardCell* cell) {
    const bool select = !cell->isSelected();
    if (lastCell) lastCell->SetSelectedObjVisible(false);
    lastCell = cell;
    cell->SetSelectedObjVisible(select);
}

void BegCardUI::OnCloseClick(bool closeDiretly) {
    Consortia().SwitchConsortState();
    if (closeDiretly)
        DestroyUI();
    else
        CloseUI();
}

}  // namespace ZQ
