/*
 * Runs the entry to a tower climb: it reports the start to the server, shows the "Load" level,
 * then loads the battle scene for the chosen difficulty and creates its game manager. SetDifficult
 * has to be called before the state is entered, because both the request and the scene depend on
 * it.
 */
#include "game/app/states/tower_climb_state.h"

#include "data/constant.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/level_load_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/modes/tower/tower_climb_game_mgr.h"
#include "net/messages/tower.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

// A difficulty not listed here gets the simple battle.
const std::string& BattleOf(TowerDifficulty difficulty) {
    switch (difficulty) {
        case TowerDifficulty::nightmare:
            return SDConstant::GetValue(Constant::TOWER_CLIMB_NIGHTMARE);
        case TowerDifficulty::difficult:
            return SDConstant::GetValue(Constant::TOWER_CLIMB_DIFFICULT);
        default:
            return SDConstant::GetValue(Constant::TOWER_CLIMB_SIMPLE);
    }
}

}  // namespace

void TowerClimbState::OnEnter() {
    using Reply = Protocol::ServerResponseInterFace::SceneConnector::TowerHandler::StartTower;
    // Loading does not wait for the reply. The handler captures nothing of this state, so it may
    // run after the state is left.
    PomeloMsgSender::SendStartTowerClimb(static_cast<int>(_selectDifficult), [](const Reply& reply) {
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) NoteController::ShowBattleNote(reply.errorMsg);
    });
    LevelLoadController::LoadLevel("Load");
    CoroutineHelper::StartCoroutineBehaviour(WaitLevelLoadFinish(entry()));
    _originGold = Accout::gold();
    _originDiamond = Accout::diamond();
}

engine::Routine TowerClimbState::WaitLevelLoadFinish(long long entry) {
    co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    if (const auto mainUI = MainUIController::instance) mainUI->Clear(false);
    // A copy kept across the waits, so the scene and the manager get the same battle even if
    // another difficulty is set meanwhile.
    const std::string battleID = BattleOf(_selectDifficult);
    if (!LoadBattleScene(battleID)) co_return;
    while (IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    co_await engine::Seconds{0.3f};
    // The loop above also ends when the state is left; this check covers that and the pause.
    if (!IsCurrent(entry)) co_return;
    if (GameMgr::Create<TowerClimbGameMgr>(battleID))
        LevelLoadController::SetLoadFinish();
    else
        LeaveMissingBattle();
}

// Sent however the climb ends, a battle that could not be loaded included.
void TowerClimbState::OnExit() { PomeloMsgSender::SendEndTowerClimb(nullptr); }

}  // namespace ZQ
