/*
 * Shows the training list, which waits out of sight to the side and springs into view when the
 * window is enabled. Disabling the window puts it aside again, so the next opening repeats the
 * slide.
 */
#include "game/guide/training/training_ui.h"

#include <algorithm>

#include "data/constant.h"
#include "engine/animation.h"
#include "game/account/accout.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/guide/training/training_controller.h"
#include "game/guide/training/training_guide_index.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {
namespace {

constexpr float listAside = 1200, listAtStart = -36, entryWidth = 310;
constexpr int entriesInView = 4;

}  // namespace

void TrainingUI::Created() {
    Init();
    PutListAside();
    close->clicked.Add(this, &TrainingUI::OnBtnClick);
    help->clicked.Add(this, &TrainingUI::OnBtnClick);
    _traingingCnt = static_cast<int>(scrollView->node()->AllBelow<TrainingGuideIndex>().size());
}

void TrainingUI::PutListAside() {
    if (!scrollView) return;
    const engine::Vec3 place = scrollView->node()->localPosition();
    scrollView->node()->localPosition({listAside, place.y, place.z});
    // The clip offset is the opposite of the x just set, so the clipping area stays in place while
    // the list moves away.
    scrollView->panel()->clipOffset({-listAside, 0});
}

engine::Routine TrainingUI::SlideIn() {
    co_await engine::NextFrame{};
    // With 10 entries and training 7 next, first is 7 - 4 = 3 and the list stops at -36 - 310 * 3
    // = -966. For training 2 the difference is negative, so first becomes 0. A number beyond the
    // last entry is cut to the count.
    const int first = std::max(std::min(Accout::nextTraining(), _traingingCnt) - entriesInView, 0);
    const engine::Vec3 place = scrollView->node()->localPosition();
    engine::Spring::Begin(scrollView->node(), {listAtStart - entryWidth * first, place.y, place.z}, 8);
}

void TrainingUI::OnBtnClick() {
    const engine::Button* button = engine::Button::current();
    if (!UIGuideMgr::Allows(button->node()->name())) return;
    TrainingController& controller = MakeController<TrainingController>();
    if (button == close) {
        controller.OnClose();
        HideUI();
    } else {
        MakeController<HelpWindowController>().OpenHelpWindow(Constant::TRAINING_TITLE, Constant::TRAINING_HELP);
    }
    // Without a callback this only finishes the guide's step, if it matches the training that is
    // due. Both buttons get here.
    controller.OnTrainingBtnClick(nullptr);
}

}  // namespace ZQ
