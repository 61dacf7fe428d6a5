/*
 * Shows one chapter of the academy at a time: its map of stages, its stars, and a mask with the
 * reason when it is locked. Init must come first, as it sets the controller whose model the other
 * methods read. Turning to another chapter changes _currentChapterID and calls RefreshUI, which
 * draws everything from the model. The buttons share one handler that asks the menu guide before
 * acting and tells it afterwards.
 */
#include "game/modes/academy/war_academy_ui.h"

#include <algorithm>

#include "base/format.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/account/main_ui.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_stage_cell.h"

namespace ZQ {

void WarAcademyUI::Created() {
    // The label's own text is the pattern into which ShowLock puts the grade, so it is saved
    // before the first redraw overwrites it.
    _defaultLockStr = lockLabel->text();
    backBtn->clicked.Add(this, [this] {  // the guide never shuts the way back
        CloseUI();
        ShowLastWindow();
    });
    for (engine::Button* button : {helpBtn, leftBtn, rightBtn, goBattleBtn, getStarAwardBtn})
        button->clicked.Add(this, &WarAcademyUI::OnBtnClick);
}

void WarAcademyUI::Init(WarAcademyController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    const WarChapterData* chapter = controller->warAcademyModel()->GetMaxFinishedChapterData();
    _currentChapterID = chapter ? chapter->chapter : 0;
    RefreshUI();
}

// ---- A chapter

void WarAcademyUI::RefreshUI() {
    WarAcademyModel& model = *_controller->warAcademyModel();
    const WarChapterData* chapter = model.GetChapterData(_currentChapterID);
    // The arrows reach as far as the stage table does, so the player can come to a chapter that
    // the server did not send.
    if (!chapter) {
        maskObj->active(true);
        lockLabel->text(IDSHelper::GetText("IDS_Academy_Chapter_Closed"));
        return ZQLogger::LogError(LogModule::Debug, "wcData is null");
    }
    chapterLabel->text(IDSHelper::GetText(chapter->chapterName));
    if (_currentChapterID == model.newUnlockChapter) {
        _controller->OpenBreakThroughUI();
        // Cleared once the effect has started, so that the next redraw of this chapter does not
        // play it again.
        model.newUnlockChapter = -1;
    }
    leftBtn->node()->active(_currentChapterID != 0);
    // With a highest chapter of 3 the arrow is missing in chapter 3. In chapter 0 it stays even if
    // that is the highest, and TurnTo then keeps the player there.
    rightBtn->node()->active(_currentChapterID == 0 || _currentChapterID != model.maxChapterID());
    ShowLock();
    ShowMap(*chapter);
    ShowStars(*chapter);
}

void WarAcademyUI::ShowLock() {
    const WarAcademyModel& model = *_controller->warAcademyModel();
    maskObj->active(!model.CheckIfUnlockChapterInCurrentGrade(_currentChapterID));
    const int grade = model.GetUnlockGrade(_currentChapterID);
    // For an unlock grade of 1 the text names the prologue and the button to the ladder is hidden;
    // for a grade of 4 the text names the 4 and the button stays.
    const bool needsPrologueOnly = grade == 1;
    lockLabel->text(needsPrologueOnly ? IDSHelper::GetText("IDS_First_Finish_Prologue")
                                      : Format(_defaultLockStr, grade));
    goBattleBtn->node()->active(!needsPrologueOnly);
}

void WarAcademyUI::ShowMap(const WarChapterData& chapter) {
    // Compares with the chapter drawn last and stores the new one in the same step. The same
    // chapter keeps its map and just has its cells filled again, unless the map is gone.
    const bool isOther = std::exchange(_mappedChapter, chapter.chapter) != chapter.chapter;
    if (isOther || !_chapterObj) {
        engine::Node::Destroy(_chapterObj);
        _chapterObj = ZQLoader::Instantiate(Str(Constant::UI_TRAINING_PATH, "Chapter", chapter.chapter), mapPlace);
    }
    if (!_chapterObj) return;
    for (WarStageCell* cell : _chapterObj->AllBelow<WarStageCell>()) {
        const auto stage = chapter.warStageDic.find(static_cast<int>(cell->index));
        // A cell whose index the server did not send is left as the map brought it.
        if (stage != chapter.warStageDic.end()) cell->Init(stage->second);
    }
}

void WarAcademyUI::ShowStars(const WarChapterData& chapter) {
    // The test avoids dividing by zero, and the cast keeps the fraction: 6 of 15 stars fill 0.4,
    // where whole numbers would give 0.
    starProcessSprite->fill(chapter.starsLimit > 0 ? static_cast<float>(chapter.totalStars) / chapter.starsLimit : 0);
    starAwardObj->active(chapter.chapter != 0);
    totalStarsLabel->text(Str(chapter.totalStars, "/", chapter.starsLimit));
    limitStarsLabel->text(Str(chapter.starsLimit));
}

// ---- Buttons

void WarAcademyUI::OnBtnClick() {
    const engine::Button* button = engine::Button::current();
    // Copied before the action, which may hide this window; the guide needs the name again at the
    // end.
    const std::string name = button->node()->name();
    if (!UIGuideMgr::Allows(name)) return;
    if (button == helpBtn) {
        MakeController<HelpWindowController>().OpenHelpWindow(Constant::TRAINING_TITLE, Constant::TRAINING_HELP);
    } else if (button == leftBtn) {
        TurnTo(_currentChapterID - 1);
    } else if (button == rightBtn) {
        TurnTo(_currentChapterID + 1);
    } else if (button == getStarAwardBtn) {
        _controller->OpenWarAcademyStarAwardUI(_currentChapterID);
    } else {
        GoToLadder();
    }
    UIGuideMgr::Advance(name);
}

void WarAcademyUI::TurnTo(int chapter) {
    // Keeps the number between 0 and the highest chapter, so a step past either end redraws the
    // same chapter.
    _currentChapterID = std::clamp(chapter, 0, _controller->warAcademyModel()->maxChapterID());
    RefreshUI();
}

void WarAcademyUI::GoToLadder() {
    MainUI* main = MainUI::instance;
    // Asks for the lock of the main window's own match button, so this way to the ladder opens
    // together with that one. The test stands before HideUI, so a refused click leaves the academy
    // in view.
    if (!main || GuideUnlockMgr::Refuses(main->matchBtn->node()->name())) return;
    HideUI();
    main->OnBattleStartClick();
}

}  // namespace ZQ
