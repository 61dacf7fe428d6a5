#include "net/messages/look_up.h"

#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace;
using Version::VersionHandler::GetGateServer;

// One server for all: every way leads back to it. Without `host` the client keeps no list of gates, so that another
// address in its tables works at once.
GetGateServer::Reply NameGate(Session& session, const GetGateServer&) {
    return {Done, {}, 0, {{"127.0.0.1", session.world.port()}}};
}

template <class Request>
typename Request::Reply NameConnector(Session& session, const Request&) {
    return {Done, "127.0.0.1", session.world.port()};
}

}  // namespace

void AnswerLookUp() {
    Handle<GetGateServer>(NameGate, Access::Everyone);
    Handle<Gate::GateHandler::GetSceneConnector>(NameConnector, Access::Everyone);
    Handle<Gate::GateHandler::GetGameConnector>(NameConnector, Access::Everyone);
}

}  // namespace ZQ::Server
