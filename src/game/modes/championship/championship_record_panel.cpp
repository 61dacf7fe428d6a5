/*
 * Lists the recorded championship battles as pooled rows and shows a note when there are none.
 * Refresh rebuilds the rows from the record controller's model, while RefreshVote updates only the
 * likes of rows already shown.
 */
#include "game/modes/championship/championship_record_panel.h"

#include "base/text.h"
#include "game/core/ui/ui_manager.h"
#include "game/profile/record_controller.h"
#include "game/profile/records/record_model.h"
#include "game/profile/records/tv_cell.h"

namespace ZQ {

void ChampionshipRecordPanel::Created() { back->clicked.Add(this, &ChampionshipRecordPanel::OnBackClick); }

void ChampionshipRecordPanel::Refresh() {
    cellList.Clear();
    if (const auto records = RecordController::instance) {
        for (const Protocol::TVHistory& entry : records->model().championShipList())
            if (TVCell* row = cellList.Add(Str(Constant::UI_RECORD_PATH, TVCell::RECORD_PANEL), recordGrid->node()))
                row->InitData(entry);
    }
    recordGrid->Reposition();
    // Decided by the rows really made, so the note also appears when there is no record
    // controller.
    noBattleLogObj->active(cellList.empty());
}

void ChampionshipRecordPanel::RefreshVote(int recordId) {
    for (TVCell* row : cellList)
        if (row && row->GetRecoredId() == recordId) row->RefreshLikeNum();
}

void ChampionshipRecordPanel::OnBackClick() {
    CloseUI();
    // The panel lies inside another window, so its parent becomes the current UI again.
    UIManager::SetCurrentUI(node()->parent());
}

}  // namespace ZQ
