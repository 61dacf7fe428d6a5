/*
 * Takes the player into the fight server's queue and back out when that fails. OnEnter makes a
 * fresh connection, EnterQueue asks for a place, and a good reply opens the matching panel. The
 * request's data is static, so it can be set before the state exists and its window can still be
 * taken by others. Failed replies go through PomeloConnectFailed, lost connections through
 * OnDisconnect.
 */
#include "game/match/matching/match_state.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"
#include "game/app/states/main_ui_state.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/match/matching/matching_panel_controller.h"
#include "net/messages/fight.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

constexpr const char* enterMatch = "EnterMatch";

}  // namespace

void MatchState::OnEnter() {
    UIManager::OpenWaitMsgUI();
    // Drops an earlier connection first. The reason given here is what OnDisconnect recognises, so
    // this loss isn't taken for a failure.
    PomeloStatueMgr::Disconnect(PomeloClientType::FightServer, enterMatch);
    PomeloStatueMgr::ConnectServer(PomeloClientType::FightServer, [this](const PomeloResult& result) {
        UIManager::CloseWaitMsg();
        if (!IsCurrent(entry())) return;
        if (NetworkHelper::CheckPomeloCodeIsServerNotRun(result.code))
            LoginController::instance->HandleServerNotRun(result.errorMsg);
        else if (NetworkHelper::CheckPomeloCodeIsFailed(result.code))
            PomeloConnectFailed(result.errorMsg);
        else
            EnterQueue();
    });
}

void MatchState::EnterQueue() {
    using Reply = Protocol::ServerResponseInterFace::GameConnector::EntryHandler::EnterMatchQueue;
    // The entry is captured when the request is made, so a reply to a visit that has since ended
    // is dropped.
    const auto onReply = [this, entry = entry()](const Reply& reply) {
        if (!IsCurrent(entry)) return;
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) return PomeloConnectFailed(reply.errorMsg);
        MatchingPanelController& matching = MakeController<MatchingPanelController>();
        matching.ShowMatchPanel(_matchData.returnWindow);
        matching.SetEsTimeAndInterValTips(reply.emtime, reply.ignoreComputeIntegral == 1);
    };
    PomeloMsgSender::SendEnterMatchChannel(Accout::numberID(), _matchData.gameMode, onReply);
}

void MatchState::PomeloConnectFailed(const std::string& error) {
    NoteController::ShowNote(error);
    ZQLogger::LogError(LogModule::Pomelo, error);
    ReturnToArena();
    // The callback is taken out before it is called: it runs once at most, and may itself set new
    // match data. It may also be empty.
    if (const auto failed = std::exchange(_matchData.matchFailCallback, nullptr)) failed();
}

void MatchState::ReturnToArena() {
    GameStateController::instance->SetNextState(GameStateType::MainUI);
    MainUIState::ReOpenMatchUI();
}

void MatchState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    if (error == enterMatch) return;
    GameState::OnDisconnect(pcType, error);
    // The loss of another connection is left to the base class; only the fight server's ends the
    // search.
    if (pcType != PomeloClientType::FightServer) return;
    ZQLogger::LogError(LogModule::Pomelo, error);
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        case DisconnectError::DupLogin:  // the scene connection's loss leads to the login
            return;
        case DisconnectError::AuthError:
            GlobalMgr::instance->BackToLogin();
            return NoteController::ShowNote(error);
        default:
            ReturnToArena();
    }
}

}  // namespace ZQ
