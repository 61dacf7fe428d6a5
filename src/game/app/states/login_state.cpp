/*
 * Takes down what ran before and leads the player to the login. OnEnter closes the connections and
 * asks for the scene, DelayInit clears the controllers a frame later, and BeginAfterIntro waits
 * for the intro before it shows the buttons or logs in by itself. The coroutines carry the number
 * of their entry and end when it is no longer current, so one left over from an earlier entry does
 * not act on a later one. `_inited` marks the point from which OnDisconnect reacts to a loss.
 */
#include "game/app/states/login_state.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/account/login_controller.h"
#include "game/account/login_scene_mgr.h"
#include "game/account/main_ui_controller.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/app/load_ui.h"
#include "game/app/states/main_ui_state.h"
#include "game/core/dialogs/connection_window.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/note_controller.h"
#include "game/match/game_mgr.h"
#include "game/rewards/boxes/box_controller.h"
#include "net/custom_pomelo_client.h"
#include "net/network_helper.h"
#include "net/scene_pomelo_client_helper.h"

namespace ZQ {
namespace {

constexpr const char* backToLogin = "BackToLogin";

// Also false while there is no LoginSceneMgr yet, so waiting for it covers the loading of the
// scene too.
bool IntroHasEnded() { return LoginSceneMgr::instacne && LoginSceneMgr::instacne->loginCharacterInAnimFinished(); }

}  // namespace

void LoginState::OnEnter() {
    // Must come before DisconnectAll, so that the losses it causes do not start a reconnect.
    _inited = false;
    if (LoadUI::instance) LoadUI::instance->DesotryUI();  // it would cover the login
    ConnectionWindow::Close();
    PomeloStatueMgr::DisconnectAll(backToLogin);
    if (ScenePomeloClientHelper::instance)
        ScenePomeloClientHelper::instance->Clear();  // else it would log in by itself
    if (!LoginController::instance) LoginController::instance = std::make_shared<LoginController>();
    // If "Login" is already the current scene, this returns without loading it again, and only the
    // steps around it are repeated.
    LevelLoadController::LoadLevel("Login");
    CoroutineHelper::StartCoroutineBehaviour(DelayInit(entry()));
}

engine::Routine LoginState::DelayInit(long long entry) {
    if (GameMgr::Instance) GameMgr::Instance->DestroyUI();
    // The scene asked for in OnEnter stands only at the end of that frame, so the controllers are
    // cleared after the change and not under the old scene.
    co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    Clear();
    PomeloStatueMgr::ClearConnectorIP();
    CoroutineHelper::StartCoroutineBehaviour(BeginAfterIntro(entry));
}

// RegisterApp also has this run at the end of the program, when some controllers may not exist,
// hence the null checks.
void LoginState::Clear() {
    ZQLogger::Log(LogModule::Debug, "Begin Clear");
    if (const auto popups = MainUIPopupController::instance) popups->ClearPopupState();
    if (const auto mainUI = MainUIController::instance) mainUI->Clear(true);
    if (const auto boxes = BoxController::instance) {
        ZQLogger::Log(LogModule::Debug, "Clear Box Controller");
        boxes->Clear(true);
    }
    ClearControllers();
    MainUIState::ReSetEnterFromBattle();
}

engine::Routine LoginState::BeginAfterIntro(long long entry) {
    while (IsCurrent(entry) && !IntroHasEnded()) co_await engine::NextFrame{};
    if (!IsCurrent(entry)) co_return;
    const auto login = LoginController::instance;
    login->Init();
    _inited = true;
    // Automatic login is off after BackToLogin, so a player who was sent back gets the buttons, as
    // a new player does.
    if (login->isNewPlayer() || !_autoLogin) {
        login->ShowBtnGroup();
    } else {
        login->BeginCheckVesrionAnimation();
        login->LoginWithChceckVersion();
    }
}

void LoginState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    // Recorded ahead of the early return, so the client's state is right even for losses that are
    // otherwise ignored.
    PomeloStatueMgr::SetClientState(pcType, PomeloClientState::Disconneted);
    if (!_inited || error == backToLogin) return;
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        case DisconnectError::AuthError:
        case DisconnectError::ServerMaintaining:
            // These two errors show a note and then the buttons; the two cases below show the
            // buttons alone.
            NoteController::ShowNote(error);
            [[fallthrough]];
        case DisconnectError::DupLogin:
        case DisconnectError::ServerNotRun:
            return LoginController::instance->ShowBtnGroup();
        case DisconnectError::NeedUpdateGateServer:
            // The gate server and the scene client's connect result are emptied before Login is
            // entered again, so that the new attempt does not build on them.
            PomeloStatueMgr::SetGateServer({});
            if (CustomPomeloClient* scene = PomeloStatueMgr::GetPomeloClient(PomeloClientType::SceneServer))
                scene->ClearConnectResult();
            return GameStateController::instance->SetNextState(GameStateType::Login, true);
        default:
            if (error == Constant::autoDisconnectGateReason) return;
            CoroutineHelper::StartCoroutineBehaviour(ReconnectDelay(entry()));
    }
}

engine::Routine LoginState::ReconnectDelay(long long entry) {
    co_await engine::RealSeconds{0.5f};
    // The state may have been left during the half second; going on then would disturb whatever
    // follows the login.
    if (IsCurrent(entry)) LoginController::instance->GoOnAfterLoss();
}

}  // namespace ZQ
