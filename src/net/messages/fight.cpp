/*
 * Hands the battle requests and the server's pushes to Register in one call. They come from three
 * handler groups and the push namespace, which is why two namespaces are opened here. Pushes are
 * listed like requests, although they declare no Reply.
 */
#include "net/messages/fight.h"

#include "net/registry.h"

namespace ZQ {

void RegisterFightMessages() {
    using namespace Protocol::ServerInterFace;
    using namespace Protocol::ServerPushInterface;
    Register<GameConnector::EntryHandler::EnterMatchQueue, GameConnector::EntryHandler::EnterFightAreaAfterInvited,
             GameConnector::EntryHandler::ReconnectFightArea, Fight::FightHandler::Ready,
             Fight::FightHandler::StartFight, Fight::FightHandler::Fight, Fight::FightHandler::EndFight,
             Fight::FightHandler::GetActionsHistory, Fight::FightHandler::RecallOnAllPlayersReadyMessage,
             Match::MatchHandler::CancelMatch, OnAllPlayersReady, OnKeyFrame, OnMatched, OnGameOver, OnAdd, OnLeave,
             OnMainStateChanged>();
}

}  // namespace ZQ
