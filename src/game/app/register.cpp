/*
 * Makes this folder's classes known before the game runs: components to the engine, states to
 * GameStateController and services to the table that GlobalMgr draws from. It also hands over the
 * resets that let the game start again in the same process. All of this must be done before
 * GlobalMgr::Started, which leaves out a service whose name is not registered by then.
 */
#include "base/accurate_timer_mgr.h"
#include "base/event_mgr.h"
#include "base/thread_mgr.h"
#include "game/app/boot.h"
#include "game/app/coroutine_helper.h"
#include "game/app/dont_destroy.h"
#include "game/app/game_net_host.h"
#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"
#include "game/app/level_load_controller.h"
#include "game/app/load_scene_root.h"
#include "game/app/load_ui.h"
#include "game/app/login_helper.h"
#include "game/app/random_ui_helper.h"
#include "game/app/start_game.h"
#include "game/app/states/battle_states.h"
#include "game/app/states/login_state.h"
#include "game/app/states/main_ui_state.h"
#include "game/app/states/matched_states.h"
#include "game/app/states/reconnecing_state.h"
#include "game/app/states/tower_climb_state.h"
#include "game/app/states/union_war_states.h"
#include "game/app/states/war_academy_state.h"
#include "game/app/zq_logger_helper.h"
#include "net/http/http_helper.h"
#include "net/ip_mgr.h"
#include "net/scene_pomelo_client_helper.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

// Ties each state type to the class that carries it out. The spellings of the two do not always
// agree, as with InBattle and InBatteState or Reconneting and ReconnecingState, so search for both
// when renaming.
void RegisterStates() {
    using States = GameStateController;
    States::Register<InBatteState>(GameStateType::InBattle);
    States::Register<DisconnectedState>(GameStateType::Disconnected);
    States::Register<LoginState>(GameStateType::Login);
    States::Register<MainUIState>(GameStateType::MainUI);
    States::Register<OnInviteMatchedState>(GameStateType::OnInviteMatched);
    States::Register<RecordState>(GameStateType::Record);
    States::Register<TowerClimbState>(GameStateType::TowerClimbState);
    States::Register<ReconnecingState>(GameStateType::Reconneting);
    States::Register<OnConsortiaMatchedState>(GameStateType::OnConsortiaMatched);
    States::Register<UnionWarState>(GameStateType::UnionWarState);
    States::Register<UnionWarBattleState>(GameStateType::UnionWarBattleState);
    States::Register<WarAcademyState>(GameStateType::WarAcademy);
}

}  // namespace

void RegisterApp() {
    engine::RegisterComponents<DontDestroy, ZQLoggerHelper, CoroutineHelper, Boot, GlobalMgr, GameStateController,
                               LoginHelper, LoadSceneRoot, LoadUI>();
    RegisterStates();
    // Those of base and net, which know nothing of this folder, are registered here.
    RegisterService<AccurateTimerMgr>();
    RegisterService<EventMgr>();
    RegisterService<ThreadMgr>();
    // GlobalMgr asks for "NetHost" but the object made is a GameNetHost, so the name is given here
    // and not taken from the class.
    RegisterService("NetHost", [] { return std::make_shared<GameNetHost>(); });
    RegisterService("HttpHelper", [] { return std::make_shared<HttpHelper>(); });
    RegisterService<IPMgr>();
    RegisterService<ScenePomeloClientHelper>();
    RegisterService<SceneServerTimeMgr>();
    RegisterService<RandomUIHelper>();
    // Runs before the engine stops, while the controllers that it clears may still be in use by
    // the scene.
    OnEnd(LoginState::Clear);
    // BackToLogin may have turned automatic login off; the next start should not inherit that.
    AfterEnd(LoginState::SetAutoLogin);
    // With the old name still on record, the next start would take a scene of that name for loaded
    // and skip it.
    AfterEnd(LevelLoadController::Forget);
}

}  // namespace ZQ
