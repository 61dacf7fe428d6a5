/*
 * Takes the player of an arranged battle to the fight server in three steps: connect, enter the
 * fight area, report ready. Success of one step starts the next, while OnUpdate counts down beside
 * them and gives up after 20 seconds. The two derived states supply the clock and the window; the
 * sequence itself is shared.
 */
#include "game/app/states/matched_states.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/refusal.h"
#include "game/guild/consortia_controller.h"
#include "game/social/friend_ui_controller.h"
#include "net/messages/fight.h"
#include "net/network_helper.h"

namespace ZQ {

void MatchedState::OnEnter() {
    // Taken before the connection is asked for, so the time spent connecting and entering counts
    // against the 20 seconds too.
    _enterTime = Now();
    PomeloStatueMgr::ConnectServer(PomeloClientType::FightServer, [this](const PomeloResult& result) {
        if (!IsCurrent(entry())) return;
        if (NetworkHelper::CheckPomeloCodeIsServerNotRun(result.code))
            LoginController::instance->HandleServerNotRun(result.errorMsg);
        else if (NetworkHelper::CheckPomeloCodeIsFailed(result.code))
            NoteController::ShowNote(result.errorMsg);
        else
            EnterFightArea();
    });
}

void MatchedState::EnterFightArea() {
    using Reply = Protocol::ServerResponseInterFace::GameConnector::EntryHandler::EnterFightAreaAfterInvited;
    // The entry number is captured when the request goes out. A reply that comes after this entry
    // has ended is dropped and cannot send a ready message for another one.
    PomeloMsgSender::SendEnterFriendMatchChannel(Accout::numberID(), [this, entry = entry()](const Reply& reply) {
        if (!IsCurrent(entry)) return;
        ZQLogger::Log(LogModule::Debug, "OnEnterChannelAfterInviteCallback");
        // A refusal ends the sequence but not the state: the countdown goes on and takes the
        // player back when it runs out.
        if (NoteIfRefused(reply)) return;
        SendReady();
    });
}

void MatchedState::SendReady() {
    using Reply = Protocol::ServerResponseInterFace::Fight::FightHandler::Ready;
    ZQLogger::Log(LogModule::Debug, "SendReady");
    // Success needs no action here; the state goes on waiting. A failure shows its note and
    // likewise leaves the countdown running.
    PomeloMsgSender::SendReady([this, entry = entry()](const Reply& reply) {
        if (IsCurrent(entry) && NetworkHelper::CheckPomeloCodeIsFailed(reply.code))
            NoteController::ShowNote(reply.errorMsg);
    });
}

void MatchedState::OnUpdate() {
    // Entered at 100.0, a clock of 107.5 leaves 12.5 seconds and one of 120.0 leaves 0, which ends
    // the wait. The window is told first, so the last value it gets can be zero or slightly
    // negative.
    const auto left = static_cast<float>(_readyTime - (Now() - _enterTime));
    ShowWaitTime(left);
    if (left > 0) return;
    CloseWindow();
    GameStateController::instance->SetNextState(GameStateType::MainUI);
    // Comes after the next state is chosen. OnDisconnect asks for the same state, so a loss
    // reported on the way leads to the same place.
    PomeloStatueMgr::DisconnectAll("MatchedWaitTimeFinished");
}

void MatchedState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    GameState::OnDisconnect(pcType, error);
    // A timeout has a note of its own here; other reasons are left to the base class, which has
    // already run.
    if (ConvertHelper::ConvertToEnum<DisconnectError>(error) == DisconnectError::ReadyTimeout)
        NoteController::ShowNote(Constant::MATCH_TIMEOUT);
    CloseWindow();  // whatever the reason: the one who was ready is sent away with another
    GameStateController::instance->SetNextState(GameStateType::MainUI);
}

double OnInviteMatchedState::Now() const { return engine::Time().now; }
void OnInviteMatchedState::ShowWaitTime(float seconds) {
    if (const auto friends = FriendUIController::instance) friends->SetWaitTime(seconds);
}
void OnInviteMatchedState::CloseWindow() {
    if (const auto friends = FriendUIController::instance) friends->CloseFriendMatchUI();
}

double OnConsortiaMatchedState::Now() const { return engine::Time().realNow; }
void OnConsortiaMatchedState::ShowWaitTime(float seconds) {
    if (const auto guild = ConsortiaController::instance) guild->SetWaitTime(seconds);
}
void OnConsortiaMatchedState::CloseWindow() {
    if (const auto guild = ConsortiaController::instance) guild->CloseConsortiaVersusUI();
}

}  // namespace ZQ
