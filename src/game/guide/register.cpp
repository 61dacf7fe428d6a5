/*
 * Makes the guide's parts known to the engine and the game in one call: the components of the
 * overlay, the windows and the training screens, the unlock controller, the state for guide
 * battles, and a developer button that opens the old training.
 */
#include "game/account/main_ui.h"
#include "game/app/game_state_controller.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/ui/controllers.h"
#include "game/guide/guide_end_ui.h"
#include "game/guide/guide_unlock_helper.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/overlay/auto_dialogue_ui.h"
#include "game/guide/overlay/character_display_in_training.h"
#include "game/guide/overlay/guide_small_window.h"
#include "game/guide/overlay/guide_ui.h"
#include "game/guide/overlay/guider_ui.h"
#include "game/guide/skip_tutotrial_window_ui.h"
#include "game/guide/training/guide_battle_state.h"
#include "game/guide/training/training_controller.h"
#include "game/guide/training/training_guide_index.h"
#include "game/guide/training/training_ui.h"
#include "game/guide/training/trainning_game_end_ui.h"

namespace ZQ {

void RegisterGuide() {
    engine::RegisterComponents<GuideUI, GuiderUI, GuideSmallWindow, AutoDialogueUI, CharacterDisplayInTraining,
                               GuideEndUI, SkipTutotrialWindowUI, GuideUnlockHelper>();
    RegisterController<GuideUnlockMgr>();

    engine::RegisterComponents<TrainingUI, TrainingGuideIndex, TrainningGameEndUI>();
    // Ties the state type to its class, so that the controller can be asked for it by type alone.
    GameStateController::Register<GuideBattleState>(GameStateType::GuideBattle);
    // Both lambdas read MainUI::instance when they run and not at registration, since the main UI
    // may not exist yet or may have been replaced by then.
    RegisterDeveloperButton(
        "Old training", [] { MakeController<TrainingController>().OpenTrainingUI(MainUI::instance); },
        [] { return MainUI::instance && MainUI::instance->active(); });
}

}  // namespace ZQ
