/*
 * Holds the default answer to a lost connection and the test by which late routines learn that
 * their state is over. States that don't override OnDisconnect go back to login, stay put or
 * reconnect, depending on the error text.
 */
#include "game/app/game_state.h"

#include "base/convert_helper.h"
#include "base/event_mgr.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/app/game_state_controller.h"
#include "game/app/global_mgr.h"
#include "game/core/ui/note_controller.h"
#include "net/network_helper.h"
#include "net/pomelo_statue_mgr.h"
#include "net/scene_pomelo_client_helper.h"

namespace ZQ {

void GameState::OnDisconnect(PomeloClientType pcType, const std::string& error) {
    ZQLogger::Log(LogModule::Debug, "Diconnect in networkstata ", error);
    // Returns before the client is marked as disconnected.
    if (error == Constant::autoDisconnectGateReason) return;
    PomeloStatueMgr::SetClientState(pcType, PomeloClientState::Disconneted);
    // Other connections are only marked; just the scene server's loss affects the game.
    if (pcType != PomeloClientType::SceneServer) return;
    switch (ConvertHelper::ConvertToEnum<DisconnectError>(error)) {
        case DisconnectError::DupLogin:
            return GlobalMgr::instance->BackToLogin();
        case DisconnectError::ServerNotRun:
            return;
        case DisconnectError::AuthError:
        case DisconnectError::InvalidVersion:
        case DisconnectError::ServerMaintaining:
            GlobalMgr::instance->BackToLogin();
            // The error text doubles as the id of the note.
            return NoteController::ShowNote(error);
        default:
            if (EventMgr::instance) EventMgr::instance->TriggerAction(EventName::Disconnect);
            if (ScenePomeloClientHelper::instance) ScenePomeloClientHelper::instance->ReconnectDelay(2);
    }
}

bool GameState::IsCurrent(long long entry) const {
    const GameStateController* controller = GameStateController::instance;
    // The pointer alone won't do, as one object serves every entry of its type. A routine begun in
    // entry 7 stops if the state was left and entered again as 9.
    return controller && controller->curState() == this && _entry == entry;
}

}  // namespace ZQ
