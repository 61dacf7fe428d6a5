/*
 * Asks the host once whether the Game Center player is authenticated, and has the server check the
 * player's proof when the device delivers it. The server's answer either binds the guest ID to
 * this login or names another account, which is then offered in a window. That offer waits in a
 * routine until the player is on the main screen or in a match. The manager creates itself on
 * first use, on a node of its own.
 */
#include "game/account/platforms/game_center_manager.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "engine/host.h"
#include "game/account/login/login_model.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/account/platforms/accout_replace.h"
#include "game/app/dont_destroy.h"
#include "game/core/ui/ui_manager.h"
#include "game/match/game_mgr.h"
#include "net/messages/login.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

// The main screen counts only while it exists and is active; a running match counts without it.
bool IsPlayerInTheGame() {
    const auto& hub = MainUIController::instance;
    return (hub && hub->mainUI() && hub->mainUI()->active()) || GameMgr::Instance;
}

}  // namespace

GameCenterManager& GameCenterManager::GetInstance() {
    if (!instance) {
        engine::Node* node = engine::Node::Create("_GameCenterManager_");
        node->Add<DontDestroy>();
        instance = node->Add<GameCenterManager>();
    }
    return *instance;
}

void GameCenterManager::Login() {
    // The exchange sets the flag and returns its old value, so the first call sees false and
    // starts the routine, and later calls see true and do nothing.
    if (!std::exchange(_verifyed, true)) Start(AuthenticateUntilAnswered());
}

engine::Routine GameCenterManager::AuthenticateUntilAnswered() {
    ZQLogger::Log(LogModule::Login, "Begin Authenticate");
    _authenticatedCallback = false;
    Authenticate();
    co_await engine::Seconds{4};
    while (!_authenticatedCallback) {
        Authenticate();
        co_await engine::Seconds{1};
    }
}

// A host without Game Center says nothing, which is a no.
void GameCenterManager::Authenticate() {
    HandleAuthenticated(engine::Host::Current().Call({"GameCenter", "Authenticate", {}}) == "true");
}

void GameCenterManager::HandleAuthenticated(bool success) {
    // Set for a refusal as well as for a success: the flag means that an answer came, and the loop
    // that asks again stops on it.
    _authenticatedCallback = true;
    ZQLogger::Log(LogModule::Login, "*** HandleAuthenticated: success = ", success);
}

void GameCenterManager::IOSGameGameCenterVerifySuccess(const std::string& verifyData) {
    ZQLogger::Log(LogModule::Login, "succeess result");
    // The reply may come after this component is gone, so the lambda holds a reference that it
    // tests before use.
    PomeloMsgSender::SendVerifyGamecenter(verifyData, [self = engine::Ref(this)](const auto& reply) {
        ZQLogger::Log(LogModule::Login, "Verify ", reply.code);
        if (self && NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
            self->OnVerifyGamecenterCallback(reply.needReLogin, {reply.gameCenterID, reply.nickname, reply.grade});
    });
}

void GameCenterManager::OnVerifyGamecenterCallback(int needReLogin, const GameCenterNewUserData& player) {
    // The value 1 offers the other account, 0 remembers the guest ID, and anything else changes
    // nothing.
    if (needReLogin == 1) Start(OfferOtherAccount(player));
    if (needReLogin != 0) return;
    ZQLogger::Log(LogModule::Login, "Recv GameCenterID");
    LoginController::instance->loginModel()->RememberGuestID(player.guestID);
}

// The player is taken by value because the routine outlives the reply that the data came from.
engine::Routine GameCenterManager::OfferOtherAccount(GameCenterNewUserData player) {
    while (!IsPlayerInTheGame()) co_await engine::NextFrame{};
    if (auto* window = UIManager::Open<AccoutReplace>(Str(Constant::UI_MAINUI_PATH, "TipsWindow"), true))
        window->SetData(player);
}

}  // namespace ZQ
