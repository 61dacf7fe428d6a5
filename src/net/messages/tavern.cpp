/*
 * Registers the two sign-in and two tavern requests, named by request and not reply.
 */
#include "net/messages/tavern.h"

#include "net/registry.h"

namespace ZQ {

void RegisterTavernMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<SignInHandler::GetList, SignInHandler::SignInToday, TavernHandler::GetList, TavernHandler::Recruit>();
}

}  // namespace ZQ
