/*
 * Draws the missions of who invites, and leads to the player's own code and to the entry of
 * another's. Init stores the controller that the redraw and the buttons rely on. Each redraw reads
 * the controller's model afresh, so a changed mission needs no update of a single cell.
 */
#include "game/activities/codes/popularize_panel.h"

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void PopularizePanel::Created() {
    closeBtn->clicked.Add(this, &PopularizePanel::OnBackClick);
    popularizeBtn->clicked.Add(this, &PopularizePanel::OnOwnCodeClick);
    // The controller is read at the click, as it is still null when Created connects the button.
    newbiesBtn->clicked.Add(this, [this] { _controller->AttempNewbiesUI(); });
}

void PopularizePanel::Init(PopularizeController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    RefreshUI();
}

void PopularizePanel::RefreshUI() {
    const PopularizeModel& model = _controller->popularizeModel();
    const std::string path = Str(Constant::UI_POPULARIZE_PATH, PopularizeCell::POPULARIZE_CELL_NAME);
    // The old cells go first, or each redraw would add the missions a second time.
    _popularizeList.Clear();
    for (const PopularizeModel::Virus& mission : model.virusList)
        if (PopularizeCell* cell = _popularizeList.Add(path, popularGrid->node())) cell->Init(mission);
    virusCountLabel->text(Str(model.virusCount));
    emptyNote->active(_popularizeList.empty());
    // Has to follow the loop, as the grid can only arrange cells that are already in it.
    popularGrid->Reposition();
}

void PopularizePanel::OnShowAwardInfo(BattlePressedBtns* btn, bool isVisible) {
    ShowAwardInfo(awardInfoObj, btn, isVisible);
}

void PopularizePanel::OnOwnCodeClick() {
    const int referralGrade = PopularizeController::ReferralGrade();
    // The reverse of the newcomers' check: with a referral grade of 30, grade 29 gets the note and
    // grade 30 goes on to the code.
    if (Accout::grade() < referralGrade)
        return NoteController::ShowNote(Format(IDSHelper::GetText("IDS_Grade_Not_Enough"), referralGrade));
    _controller->AttempOpenPopularizeWindow();
}

void PopularizePanel::OnBackClick() {
    HideUI();
    _controller->OnClose();
}

}  // namespace ZQ
