#include "net/messages/fight.h"

#include "net/registry.h"

namespace ZQ {

void RegisterFight() {
    using namespace Protocol::ServerInterFace;
    Register<GameConnector::EntryHandler::EnterFightAreaAfterInvited, GameConnector::EntryHandler::ReconnectFightArea,
             Fight::FightHandler::Ready, Fight::FightHandler::RecallOnAllPlayersReadyMessage>();
}

}  // namespace ZQ
