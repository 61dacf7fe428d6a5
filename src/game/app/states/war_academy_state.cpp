/*
 * Starts a training battle: it leaves the menus, settles which stage is meant, loads that battle's
 * scene and hands the lesson to a new game manager. The stage comes from the guide for a new
 * player's first battle and otherwise from the academy's current choice. Without a lesson the
 * state is left again.
 */
#include "game/app/states/war_academy_state.h"

#include "base/convert_helper.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "data/tables/guide.h"
#include "data/tables/modes.h"
#include "game/account/accout.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/level_load_controller.h"
#include "game/core/assets/zq_loader.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {
namespace {

// Holds copies, so it outlasts a change of the choice during loading. The default one means that
// nothing was chosen.
struct Stage {
    std::string battleID;
    int chapter = 0, stage = 0;
};

// What the guide says of the first battle, else what the player chose.
Stage CurrentStage(bool isFirstBattle) {
    if (isFirstBattle) {
        const auto& place = SDGuide::GetElement(Accout::guideStep())->paramsList;
        // The guide lists chapter, then stage: "1", "2" gives chapter 1, stage 2. A missing entry
        // counts as 0.
        const auto number = [&](std::size_t i) { return i < place.size() ? ConvertHelper::ConvertToInt(place[i]) : 0; };
        return {SDConstant::GetValue(Constant::GUIDE_1_BATTLEID), number(0), number(1)};
    }
    const auto academy = WarAcademyController::instance;
    const WarStageData* chosen = academy ? academy->warAcademyData() : nullptr;
    if (!chosen || !chosen->traning) return {};
    return {chosen->traning->BattleId, chosen->traning->Chapter, chosen->traning->Stage};
}

}  // namespace

void WarAcademyState::OnEnter() {
    ScriptedGameMgr::LeaveMenus();
    CoroutineHelper::StartCoroutineBehaviour(WaitLevelLoadFinish(entry()));
}

engine::Routine WarAcademyState::WaitLevelLoadFinish(long long entry) {
    co_await engine::Seconds{0.3f};
    if (!IsCurrent(entry)) co_return;
    // Read once and kept across the load, so the stage and the extra prefab below agree even if
    // the guide moves on.
    const bool isFirstBattle = Accout::guideName() == "firstbattle";
    const Stage stage = CurrentStage(isFirstBattle);
    if (!LoadBattleScene(stage.battleID)) co_return;
    while (IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;

    if (isFirstBattle) ZQLoader::Instantiate("Prefab/ShaderPreloadInGuide");
    auto* mgr = GameMgr::Create<WarAcademyGameMgr>(stage.battleID);
    // Chapter and stage are set before training() is asked for the lesson.
    if (mgr) mgr->SetWarStageData(stage.chapter, stage.stage);
    if (mgr && mgr->training())
        mgr->LoadLesson(mgr->training()->paramsList);
    else
        LeaveMissingBattle();
}

}  // namespace ZQ
