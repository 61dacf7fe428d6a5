/*
 * Lets a player below the referral grade enter the code of who invited him, and shows the awards
 * for it. Init has to come before a redraw or a click on the request button, since both use the
 * controller unchecked. A code goes out through the controller, which on success sets the model's
 * flag and then calls back here to redraw and close.
 */
#include "game/activities/codes/newbies_panel.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void NewbiesPanel::Created() {
    closeBtn->clicked.Add(this, &NewbiesPanel::OnBackClick);
    getNewbiesBtn->clicked.Add(this, &NewbiesPanel::OnGetNewbiesClick);
    // The text already in each label is the pattern and is overwritten by the result, so the grade
    // shown is that of the moment of creation.
    for (engine::Label* label : {desLabel, getDesLabel})
        label->text(Format(label->text(), PopularizeController::ReferralGrade()));
}

void NewbiesPanel::Init(PopularizeController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    RefreshUI();
}

void NewbiesPanel::OnShowNewbiesAwardInfo(BattlePressedBtns* btn, bool isVisible) {
    ShowAwardInfo(awardInfoObj, btn, isVisible);
}

void NewbiesPanel::GetNewbiesCallback() {
    inputVirusLabel->value("");
    RefreshUI();
}

void NewbiesPanel::RefreshUI() {
    const PopularizeModel& model = _controller->popularizeModel();
    FillAwardList(*awardList, model.recruitAwardList, TellThrough(&PopularizeController::OnShowNewbiesAwardInfo));
    const bool hasEntered = model.isAlreadyInfectVirus;
    alreadyGetAwardObj->active(hasEntered);
    notGetAwardObj->active(!hasEntered);
}

void NewbiesPanel::OnGetNewbiesClick() {
    // With a referral grade of 30, a player of grade 29 may send a code and one of grade 30 gets
    // the note.
    const int referralGrade = PopularizeController::ReferralGrade();
    if (inputVirusLabel->value().empty())
        NoteController::ShowNote("IDS_VirusCode_Null");
    else if (Accout::grade() < referralGrade)
        _controller->SendGetNewbies(inputVirusLabel->value());
    else
        NoteController::ShowNote(Format(IDSHelper::GetText("IDS_Grade_Beyond"), referralGrade));
}

void NewbiesPanel::OnBackClick() {
    HideUI();
    // The window is only hidden, so without this the old input would still be there at the next
    // opening.
    inputVirusLabel->value("");
}

}  // namespace ZQ
