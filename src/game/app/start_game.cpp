#include "game/app/start_game.h"

#include "base/setting.h"
#include "engine/host.h"
#include "engine/scene.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/app/level_load_controller.h"
#include "game/app/states/login_state.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/register.h"
#include "game/guild/war/union_war_castle_controller.h"
#include "game/guild/war/union_war_map_mgr.h"
#include "game/profile/name/rename_ui.h"

namespace ZQ {

void StartGame(std::unique_ptr<engine::BackEnd> backEnd) {
    RegisterGame();
    engine::Engine::Start(std::move(backEnd));
    engine::LoadScene(Setting("scene", "Start"));
}

void EndGame() {
    engine::Host::Current().quitting();
    LoginState::Clear();
    LoginController::instance = nullptr;
    MainUIPopupController::instance = nullptr;
    UnionWarMapMgr::instance = nullptr;
    UnionWarCastleController::instance = nullptr;
    engine::Engine::Stop();
    PoolMgr::Clear();
    Accout::Forget();
    RenameUI::addRandomChar = false;
    LoginState::SetAutoLogin();
    LevelLoadController::Forget();
}

}  // namespace ZQ
