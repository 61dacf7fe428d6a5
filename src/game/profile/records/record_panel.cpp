/*
 * Fills a window with one of two lists: the player's own battles, or the featured battles of one
 * grade. The tvTg toggle decides which of them RefreshUI draws. Own battles are drawn at once from
 * what the model holds, while a click on the TV tab or on a grade button only asks the controller
 * for a list, which RefreshTv later draws from the model. Either way the rows of both tabs are
 * cleared first, then one grid is filled and repositioned.
 */
#include "game/profile/records/record_panel.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/profile/record_controller.h"
#include "game/profile/records/record_cell.h"
#include "game/profile/records/record_model.h"
#include "game/profile/records/tv_cell.h"

namespace ZQ {

void RecordPanel::Created() {
    Init();
    back->clicked.Add(this, &RecordPanel::OnBackClick);
    recordBtn->clicked.Add(this, &RecordPanel::OnRecordBtnClick);
    tvBtn->clicked.Add(this, &RecordPanel::OnTvBtnClick);
    nextGrad->clicked.Add(this, &RecordPanel::OnNextGradBtnClick);
    previousGrad->clicked.Add(this, &RecordPanel::OnPreviousGradBtnClick);
}

void RecordPanel::RefreshUI() {
    if (tvTg->on())
        RefreshTv();
    else
        Refresh();
}

void RecordPanel::OnBackClick() {
    CloseUI();
    RecordController::instance->OnClose();
}

void RecordPanel::OnRecordBtnClick() {
    recordTg->on(true);
    windowLable->text(IDSHelper::GetText("IDS_SelfRecord_Btn"));
    Refresh();
    recordScrollView->ToStart();
}

void RecordPanel::OnTvBtnClick() {
    // Set before the list is asked for, because RefreshTv ignores a list while this toggle is off.
    tvTg->on(true);
    windowLable->text(IDSHelper::GetText("IDS_TV_Btn"));
    ShowTvOf(Accout::grade());
}

void RecordPanel::ShowTvOf(int grade) {
    RecordController::instance->SendGetTVList(grade);
    tvScrollView->ToStart();
}

void RecordPanel::OnNextGradBtnClick() {
    constexpr int highestGrade = 8;
    const int grade = RecordController::instance->model().currentGrade();
    // The step starts from the grade in the model: at 7 it asks for 8, at 8 the click does
    // nothing.
    if (grade < highestGrade) ShowTvOf(grade + 1);
}

void RecordPanel::OnPreviousGradBtnClick() {
    const int grade = RecordController::instance->model().currentGrade();
    if (grade > 1) ShowTvOf(grade - 1);
}

// Empties both tabs and hides both messages, so the caller only has to show the message of its own
// tab when no row was made.
void RecordPanel::ClearRows() {
    _ownRows.Clear();
    _tvRows.Clear();
    noBattleLogObj->active(false);
    noTVObj->active(false);
}

void RecordPanel::Refresh() {
    ClearRows();
    for (const Protocol::History1V1& entry : RecordController::instance->model().historyList())
        if (RecordCell* row = _ownRows.Add(Str(Constant::UI_RECORD_PATH, RecordCell::RECORD_PANEL), recordGrid->node()))
            row->InitData(entry);
    noBattleLogObj->active(_ownRows.empty());
    recordGrid->Reposition();
}

void RecordPanel::RefreshTv() {
    const RecordModel& model = RecordController::instance->model();
    const auto list = model.tvDic().find(model.currentGrade());
    if (!tvTg->on() || list == model.tvDic().end()) return;  // the player has moved on while a list was on its way
    titleLable->text(IDSHelper::GetText(Str("IDS_OneVersesOne", model.currentGrade())));
    RefreshTVList(list->second);
}

void RecordPanel::RefreshTVList(const std::vector<Protocol::TVHistory>& entries) {
    ClearRows();
    for (const Protocol::TVHistory& entry : entries)
        if (TVCell* row = _tvRows.Add(Str(Constant::UI_RECORD_PATH, TVCell::RECORD_PANEL), tvGrid->node()))
            row->InitData(entry);
    noTVObj->active(_tvRows.empty());
    tvGrid->Reposition();
}

// The rows read the new number from the model, so a like must be counted there before this call.
// An id that no row has changes nothing.
void RecordPanel::RefreshVote(int recordId) {
    for (const auto& row : _tvRows)
        if (row->GetRecoredId() == recordId) row->RefreshLikeNum();
}

}  // namespace ZQ
