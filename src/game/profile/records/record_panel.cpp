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
    nextGrad->clicked.Add(this, [this] { TurnGrade(1); });
    previousGrad->clicked.Add(this, [this] { TurnGrade(-1); });
    if (RecordController::instance) RefreshUI();
}

void RecordPanel::RefreshUI() { OnRecordBtnClick(); }

void RecordPanel::OnBackClick() {
    CloseUI();
    RecordController::instance->OnClose();
}

void RecordPanel::OnRecordBtnClick() {
    recordTg->on(true);
    windowLable->text(IDSHelper::GetText("IDS_SelfRecord_Btn"));
    Refresh();
}

void RecordPanel::OnTvBtnClick() {
    tvTg->on(true);
    windowLable->text(IDSHelper::GetText("IDS_TV_Btn"));
    RecordController::instance->SendGetTVList(Accout::grade());
}

void RecordPanel::TurnGrade(int step) {
    constexpr int highestGrade = 8;
    const int grade = RecordController::instance->model().currentGrade() + step;
    if (step > 0 ? grade <= highestGrade : grade >= 1) RecordController::instance->SendGetTVList(grade);
}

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
    recordScrollView->ToStart();
}

void RecordPanel::RefreshTv() {
    const RecordModel& model = RecordController::instance->model();
    const auto list = model.tvDic().find(model.currentGrade());
    if (!tvTg->on() || list == model.tvDic().end()) return;  // the player has moved on while a list was on its way
    ClearRows();
    for (const Protocol::TVHistory& entry : list->second)
        if (TVCell* row = _tvRows.Add(Str(Constant::UI_RECORD_PATH, TVCell::RECORD_PANEL), tvGrid->node()))
            row->InitData(entry);
    titleLable->text(IDSHelper::GetText(Str("IDS_OneVersesOne", model.currentGrade())));
    noTVObj->active(_tvRows.empty());
    tvGrid->Reposition();
    tvScrollView->ToStart();
}

void RecordPanel::RefreshVote(int recordId) {
    for (const auto& row : _tvRows)
        if (row->GetRecoredId() == recordId) row->RefreshLikeNum();
}

}  // namespace ZQ
