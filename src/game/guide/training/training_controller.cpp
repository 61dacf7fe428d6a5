/*
 * Remembers which training the player chose and sends him into its battle. If the guide's current
 * step led to that training, the step is reported first and the battle starts with the reply;
 * otherwise it starts at once.
 */
#include "game/guide/training/training_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/training/training_ui.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {

void TrainingController::OpenTrainingUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    if (!UIManager::OpenOrShow(_trainingUI, Str(Constant::UI_TRAINING_PATH, TrainingUI::TRAINING_PANEL_NAME))) return;
    // The earlier window is hidden only once the list is open, so a failed opening leaves the
    // player where he was.
    if (lastWindow) lastWindow->HideUI();
}

void TrainingController::OnTrainingModelClick(const std::string& trainingIndex, const std::string& battleID) {
    // Both ids must be stored before the state changes, because GuideBattleState reads them from
    // this controller after it is entered.
    _battleGuideIndex = trainingIndex;
    _battleGameType = battleID;
    OnTrainingBtnClick(EnterGuideBattle);
}

void TrainingController::OnTrainingBtnClick(std::function<void()> callback) {
    if (UIGuideMgr::instance && CheckGuideMatchTraining())
        UIGuideMgr::instance->FinishGuide(std::move(callback));
    else if (callback)
        callback();
}

bool TrainingController::CheckGuideMatchTraining() {
    const GuideName step = UIGuideMgr::CurrentStep();
    // The step must fit the training that is due: secondbattle matches while next is 2, but no
    // longer when it is 3.
    const int next = Accout::nextTraining();
    return (step == GuideName::secondbattle && next == 2) || (step == GuideName::thirdbattle && next == 3) ||
           (step == GuideName::forthbattle && next == 4);
}

void TrainingController::EnterGuideBattle() { GameStateController::instance->SetNextState(GameStateType::GuideBattle); }

void TrainingController::Clear(bool clearInstance) {
    if (_trainingUI) _trainingUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
