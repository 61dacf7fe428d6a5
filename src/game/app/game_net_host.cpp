/*
 * Carries out the connections' requests by passing them to the game's controllers and windows, and
 * keeps the local server if this game started one. Most methods forward straight to a single
 * instance, which must exist by then. StartServer reports trouble as JSON text and success as an
 * empty string. RestoreGame brings the states and the main screen back after a connection returns.
 */
#include "game/app/game_net_host.h"

#include <map>

#include "base/format.h"
#include "base/json.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/host.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/account/quick_event_listener.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"
#include "game/core/assets/version_update_ui.h"
#include "game/core/dialogs/error_info_box.h"
#include "game/core/dialogs/network_error_ui.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "server/local_server.h"

namespace ZQ {
namespace {

// Builds a JSON object with a title and a content; the file name is put into the content's format.
std::string Notice(const char* title, const char* text, const std::string& file) {
    return ToJson(std::map<std::string, std::string>{{"title", IDSHelper::GetText(title)},
                                                     {"content", Format(IDSHelper::GetText(text), file)}});
}

// Both parameters are taken by value, because the routine outlives the call that started it and
// needs its own copies after the wait.
engine::Routine Run(float seconds, std::function<void()> action) {
    co_await engine::RealSeconds{seconds};
    action();
}

}  // namespace

// The notice is not used here. A server that failed isn't kept, so a later StartServer tries again
// and reports afresh.
GameNetHost::GameNetHost() { StartServer(); }

GameNetHost::~GameNetHost() = default;

// Also when the game that had started it has ended: this one carries on from the same file.
std::string GameNetHost::StartServer() {
    // The device file is checked first; with a fault there, no server is started.
    if (const auto fault = engine::FindDeviceFault(); fault != engine::DeviceFault::None) {
        // Indexed by the value of DeviceFault, so the order must match that enum. The empty first
        // entry stands for None, which never gets here.
        constexpr const char* texts[] = {"", "IDS_Device_File_Damaged", "IDS_Device_File_Unreadable",
                                         "IDS_Device_File_Unwritable"};
        return Notice("IDS_Device_File_Title", texts[static_cast<int>(fault)], engine::DeviceFile());
    }
    // A server that already runs is kept, which makes repeated calls harmless. Still having none
    // after this is no failure: another one serves the game.
    if (!_server) _server = LocalServer::StartWhereMissing();
    if (!_server || !_server->failure()) return {};
    // Takes the failed server out of _server, so the next call starts anew. The failure is copied
    // by value, since the server it belongs to is destroyed at the end of this statement.
    const Server::Store::Failure failure = *std::exchange(_server, nullptr)->failure();
    // Indexed by the failure's reason, so a new reason needs its text at the same position.
    constexpr const char* texts[] = {"IDS_Server_File_InUse", "IDS_Server_File_Damaged", "IDS_Server_File_Newer",
                                     "IDS_Server_File_Unwritable"};
    return Notice("IDS_Server_File_Title", texts[static_cast<int>(failure.reason)], failure.file);
}

// Read from the account at each call, so a changed grade or token shows up in the next one.
NetHost::Player GameNetHost::player() const { return {Accout::numberID(), Accout::grade(), Accout::token()}; }

NetHost::Client GameNetHost::client() const {
    return {std::string(EnumName(CountryAndLanguage::instance->userCountry())),
            std::string(EnumName(GlobalMgr::instance->channel)), QuickEventListener::instance->channelType()};
}

void GameNetHost::SetCountry(const std::string& country) { _country.SetCountry(country); }

void GameNetHost::OpenWaitMsg() { UIManager::OpenWaitMsgUI(); }
void GameNetHost::CloseWaitMsg() { UIManager::CloseWaitMsg(); }
void GameNetHost::ShowNote(const std::string& textId) { NoteController::ShowNote(textId); }

// Needs a CoroutineHelper: without one the routine isn't started and the action never runs.
void GameNetHost::RunAfter(float seconds, std::function<void()> action) {
    CoroutineHelper::StartCoroutineBehaviour(Run(seconds, std::move(action)));
}

void GameNetHost::ShowHttpError(const std::string& route, const std::string& json,
                                std::function<void(const std::string& reply)> callback) {
    // The box gets the request and its callback before it opens.
    ErrorInfoBoxController::instance->HoldHttpSendParameter(route, json, std::move(callback));
    ErrorInfoBoxController::instance->OpenErrorInfoBoxUI("");
}

void GameNetHost::Disconnect(PomeloClientType type, const std::string& reason) {
    GameStateController::instance->Disconnect(type, reason);
}

void GameNetHost::ReloadChannelLogin() { QuickEventListener::instance->QkNeedLoadFromDisk(true); }
void GameNetHost::BeginLogin() { LoginController::instance->BeginLogin(); }
bool GameNetHost::isLoginUIShow() const { return LoginController::instance->isLoginUIShow(); }
bool GameNetHost::isProgressFull() const { return LoginController::instance->isProgressFull(); }
void GameNetHost::ShowAppUpdate(const std::string& address) {
    LoginController::instance->HandleBigVersionUpdate(address);
}
void GameNetHost::ShowResourceUpdate() {
    const std::string path = Str(Constant::UI_LOGIN_PATH, VersionSmallpdateUI::UI_NAME);
    // Opening may yield no window, and then there is nothing to set the prompt on.
    if (auto* window = UIManager::Open<VersionSmallpdateUI>(path, true))
        window->SetPromptNote(IDSHelper::GetText("IDS_NEED_UPDTE_RESROUCES"),
                              IDSHelper::GetText("IDS_Update_Client_Title"));
}
void GameNetHost::ShowServerNotRun(const std::string& message) {
    LoginController::instance->HandleServerNotRun(message);
}
void GameNetHost::ShowLoginFailed() { LoginController::instance->ShowLoginFailedBox(); }

void GameNetHost::ShowNetworkError() {
    UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, NetworkErrorUIInMainUI::UI_NAME), true);
}

void GameNetHost::RestoreGame() {
    GameStateController& states = *GameStateController::instance;
    const auto mainUI = MainUIController::instance;
    // Forced, because asking for the state that is already current would otherwise change nothing.
    // This leaves and enters it again, under a new entry number.
    if (states.curStateType() == GameStateType::Reconneting) states.SetNextState(GameStateType::Reconneting, true);
    if (!mainUI) return;
    // The main screen reconnects at once when its state is current; in other states it is only
    // marked to do so.
    if (states.curStateType() == GameStateType::MainUI)
        mainUI->ReConnect();
    else
        mainUI->SetNeedReconnect();
}

}  // namespace ZQ
