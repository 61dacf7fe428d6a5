/*
 * Draws the month's sign-in awards as a grid of cells and passes the player's presses on to the
 * controller. Init stores the controller before the first RefreshUI, because every redraw reads
 * the model through it. A redraw rebuilds all the cells and notes which one is today's; the
 * scrolling and the signing animation both work on that noted cell.
 */
#include "game/activities/sign_in/sign_activity_panel.h"

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/on_press_helper.h"
#include "game/core/widgets/tint.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void SignActivityPanel::Created() {
    close->clicked.Add(this, &SignActivityPanel::OnCloseClick);
    getAward->clicked.Add(this, &SignActivityPanel::OnGetAwardClick);
    helpBtn->OnBtnPress = [this](BattlePressedBtns*, bool isVisible) { OnShowHelperInfo(isVisible); };
    // The texts set on the labels serve as format patterns. They are kept here, before RefreshUI
    // writes over them with filled-in numbers.
    _signDaysStr = signDays->text();
    _monthsStr = monthLabel->text();
}

void SignActivityPanel::Init(SignActivityController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    _rowCount = signGrid->perLine;
    RefreshUI();
    ScrollToToday();
}

void SignActivityPanel::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    ScrollToToday();
}

void SignActivityPanel::RefreshUI() {
    const SignActivityModel& model = _controller->signModel();
    SetTouchable(getAward, model.todayCanSign);
    todayCanSignSpirte->node()->active(model.todayCanSign);
    signDays->text(Format(_signDaysStr, model.signCount));
    monthLabel->text(Format(_monthsStr, model.signMonth));
    signinHeroSprite->spriteName(model.signInHeroIcon);
    signinHeroName->text(IDSHelper::GetText(model.signInHeroName));
    signinHeroDescription->text(IDSHelper::GetText(model.signInHeroDescription));
    FillDays(model);
}

void SignActivityPanel::FillDays(const SignActivityModel& model) {
    _signCellGo.Clear();
    for (const auto& day : model.signData) {
        SignCell* cell = _signCellGo.Add(Str(Constant::UI_TRAVEN_PATH, SignCell::SIGN_CELL_NAME), signGrid->node());
        if (!cell) break;
        // Today is recognised by pointer: todaySignData must be the same object as the entry in
        // signData, not a copy with the same day. A day already signed is not highlighted, but it
        // is still noted below for scrolling.
        cell->Init(*day, day == model.todaySignData && model.todayCanSign);
        // Add has already counted the new cell, so the first one gets index 0.
        cell->index = static_cast<long long>(_signCellGo.size()) - 1;
        if (day == model.todaySignData) _todayCell = cell;
    }
    signGrid->Reposition();
}

void SignActivityPanel::ScrollToToday() {
    constexpr float barOfLine[] = {0, 0, 0.281f, 0.55f, 0.815f, 1};
    scrollView->ToStart();
    if (!_todayCell) return;
    const long long line = (_todayCell->index + _rowCount - 1) / _rowCount;
    scrollviewBar->value(line < std::ssize(barOfLine) ? barOfLine[line] : 0);
}

void SignActivityPanel::PlaySignAnim() {
    if (_todayCell) _todayCell->PlayAnimation();
}

void SignActivityPanel::OnCloseClick() {
    if (_controller->isPlayAnim()) return;
    HideUI();
    _controller->OnClose();
    if (const auto tavern = TavernController::instance) tavern->Refresh();
}

void SignActivityPanel::OnGetAwardClick() {
    if (_controller->isPlayAnim()) return;
    // RefreshUI already makes the button untouchable when today can't be signed; a press that
    // still gets here shows a note instead of sending a request.
    if (_controller->TodayCanSign())
        _controller->Sign();
    else
        NoteController::ShowNote(Constant::SIGN_ALREADY);
}

void SignActivityPanel::OnShowHelperInfo(bool isVisible) {
    helpinfoLabel->text(IDSHelper::GetText("IDS_SignInHelp"));
    helpObj->active(isVisible);
}

void SignActivityPanel::OnShowAwardInfo(BattlePressedBtns* btn, bool isVisible) {
    ShowAwardInfo(awardInfoObj, btn, isVisible);
    awardInfoObj->node()->position(OnPressHelper::GetShowSigninHelperInfoOffset(btn->node()->position()));
}

}  // namespace ZQ
