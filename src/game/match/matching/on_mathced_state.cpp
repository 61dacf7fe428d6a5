/*
 * Reports readiness on entry and then waits: success changes nothing, and a failure is shown and
 * logged without leaving the state. The end of the fight server's connection decides what follows:
 * a new search for ReMatch, no change for DupLogin, the arena for the rest.
 */
#include "game/match/matching/on_mathced_state.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/match/matching/match_state.h"
#include "net/messages/fight.h"
#include "net/network_helper.h"

namespace ZQ {

void OnMathcedState::OnEnter() {
    PomeloMsgSender::SendReady([this, entry = entry()](const Protocol::PlainReply& reply) {
        // The entry number was captured at sending, so a reply that arrives after the state was
        // left shows no note.
        if (!IsCurrent(entry) || NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return;
        NoteController::ShowNote(reply.errorMsg);  // the server closes the connection when it has waited long enough
        ZQLogger::LogError(LogModule::Pomelo, reply.errorMsg);
    });
}

void OnMathcedState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    GameState::OnDisconnect(pcType, error);
    if (pcType != PomeloClientType::FightServer) return;
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        case DisconnectError::ReMatch:
            return GameStateController::instance->SetNextState(GameStateType::Match);
        case DisconnectError::DupLogin:
            return;
        default:
            MatchState::ReturnToArena();
    }
}

}  // namespace ZQ
