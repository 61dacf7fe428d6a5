/*
 * Registers the lookup requests for the gate server and the two kinds of connector.
 */
#include "net/messages/look_up.h"

#include "net/registry.h"

namespace ZQ {
using namespace Protocol::ServerInterFace;

void RegisterLookUpMessages() {
    Register<Version::VersionHandler::GetGateServer, Gate::GateHandler::GetSceneConnector,
             Gate::GateHandler::GetGameConnector>();
}

}  // namespace ZQ
