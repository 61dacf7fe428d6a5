/*
 * Draws an entry of the training list from the account's progress whenever it is enabled, and
 * passes a click on an unlocked entry to TrainingController.
 */
#include "game/guide/training/training_guide_index.h"

#include "base/text.h"
#include "game/account/accout.h"
#include "game/core/ui/controllers.h"
#include "game/guide/training/training_controller.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {

void TrainingGuideIndex::Enabled() {
    // With nextTraining at 3, entry 2 is finished, entry 3 is open and shows its award, and entry
    // 4 is locked and tinted black.
    _locked = Accout::nextTraining() < battleGuideIndex;
    for (const auto& sprite : sprites) sprite->colour(_locked ? Colour{0, 0, 0, 1} : Colour{1, 1, 1, 1});
    const bool isFinished = battleGuideIndex < Accout::nextTraining();
    finished->active(isFinished);
    award->active(!isFinished);
    unlocked->active(!_locked);
    locked->active(_locked);
}

void TrainingGuideIndex::OnClick() {
    if (UIGuideMgr::Allows(node()->name()) && !_locked)
        MakeController<TrainingController>().OnTrainingModelClick(Str(battleGuideIndex), gameType);
}

}  // namespace ZQ
