/*
 * Takes the player from the menus into a training battle. OnEnter starts a coroutine that picks
 * the battle and its list of steps, loads the scene, waits for the level and then creates the
 * manager that plays the lesson. The entry number ties the coroutine to one visit to this state.
 */
#include "game/guide/training/guide_battle_state.h"

#include "data/constant.h"
#include "data/tables/general.h"
#include "data/tables/guide.h"
#include "game/account/accout.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/level_load_controller.h"
#include "game/guide/training/guide_game_mgr.h"
#include "game/guide/training/training_controller.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {
namespace {

struct Training {
    std::string battleID, stepListID;
};

// What the guide says of the first battle, else what the player chose.
Training CurrentTraining() {
    if (UIGuideMgr::CurrentStep() == GuideName::firstbattle) {
        const auto& params = SDGuide::GetElement(Accout::guideStep())->paramsList;
        return {SDConstant::GetValue(Constant::GUIDE_1_BATTLEID), params.empty() ? "" : params[0]};
    }
    // Without a controller both ids stay empty.
    const auto list = TrainingController::instance;
    return list ? Training{list->battleGameType(), list->battleGuideIndex()} : Training{};
}

}  // namespace

void GuideBattleState::OnEnter() {
    ScriptedGameMgr::LeaveMenus();
    CoroutineHelper::StartCoroutineBehaviour(WaitLevelLoadFinish(entry()));
}

engine::Routine GuideBattleState::WaitLevelLoadFinish(long long entry) {
    co_await engine::Seconds{0.3f};
    // The state may have been left during the wait, so each wait is followed by this check before
    // anything is loaded or created.
    if (!IsCurrent(entry)) co_return;
    const Training training = CurrentTraining();
    if (!LoadBattleScene(training.battleID)) co_return;
    while (IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    // The loop also ends when the state is left, not only when loading is done; this tells the two
    // apart.
    if (!IsCurrent(entry)) co_return;

    const SDBattleGuideIndex* steps = SDBattleGuideIndex::GetElement(training.stepListID);
    // The manager is created only if the list of steps exists. A missing list and a failed
    // creation both end in LeaveMissingBattle.
    GuideGameMgr* mgr = steps ? GameMgr::Create<GuideGameMgr>(training.battleID) : nullptr;
    if (mgr)
        mgr->LoadLesson(steps->paramsList);
    else
        LeaveMissingBattle();
}

}  // namespace ZQ
