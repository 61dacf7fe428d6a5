/*
 * Defines three requests with their replies, and a sender for each. The first takes the app
 * version and zone and is answered with gate addresses; the other two are answered with the host
 * and port of a scene or a game connector. Each request struct names its route in InterfaceName
 * and its answer in Reply, and the senders fill the struct and pass it to Send with the callback.
 * They keep no state, so making the lookups in order is up to the caller.
 */
#pragma once
// The way from a version server to a gate and from there to the connectors.

#include "net/message.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::Version::VersionHandler {
struct GetGateServer : PlainReply {
    struct Server {
        std::string host;
        int port = 0;
    };
    std::string host;
    int port = 0;
    List<Server> servers;  // where it is missing, host and port name the only one
};
BOOST_DESCRIBE_STRUCT(GetGateServer::Server, (), (host, port))
BOOST_DESCRIBE_STRUCT(GetGateServer, (PlainReply), (host, port, servers))
}  // namespace ServerResponseInterFace::Version::VersionHandler

namespace ServerResponseInterFace::Gate::GateHandler {
// The reply for the game connector is an alias of this struct, so a field added or renamed here
// changes both replies.
struct GetSceneConnector : PlainReply {
    std::string host;
    int port = 0;
};
BOOST_DESCRIBE_STRUCT(GetSceneConnector, (PlainReply), (host, port))

using GetGameConnector = GetSceneConnector;
}  // namespace ServerResponseInterFace::Gate::GateHandler

namespace ServerInterFace::Version::VersionHandler {
struct GetGateServer {
    static constexpr std::string_view InterfaceName = "version.versionHandler.getGateServer";
    static constexpr auto flags = WhileDown;
    using Reply = ServerResponseInterFace::Version::VersionHandler::GetGateServer;
    std::string appVersion;
    std::string requestZone;  // the player's country
};
// Only the fields listed here are visible through Boost.Describe. A new field must be added to the
// struct and to this list.
BOOST_DESCRIBE_STRUCT(GetGateServer, (), (appVersion, requestZone))
}  // namespace ServerInterFace::Version::VersionHandler

namespace ServerInterFace::Gate::GateHandler {
struct GetSceneConnector {
    static constexpr std::string_view InterfaceName = "gate.gateHandler.getSceneConnector";
    static constexpr auto flags = WhileDown;
    using Reply = ServerResponseInterFace::Gate::GateHandler::GetSceneConnector;
    std::string region;
};
BOOST_DESCRIBE_STRUCT(GetSceneConnector, (), (region))

struct GetGameConnector {
    static constexpr std::string_view InterfaceName = "gate.gateHandler.getGameConnector";
    using Reply = ServerResponseInterFace::Gate::GateHandler::GetGameConnector;
    std::string numberID;
};
BOOST_DESCRIBE_STRUCT(GetGameConnector, (), (numberID))
}  // namespace ServerInterFace::Gate::GateHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// The region is not sent.
inline SendHandle SendGetGateServer(const std::string& /*region*/, const std::string& zone,
                                    const std::string& appVersion,
                                    const ReplyTo<Version::VersionHandler::GetGateServer>& callback) {
    // The braces fill the fields by position, appVersion before requestZone. Both are strings, so
    // a swap would still compile.
    return Send(Version::VersionHandler::GetGateServer{appVersion, zone}, callback);
}

inline SendHandle SendGetSceneServerConnector(const std::string& region,
                                              const ReplyTo<Gate::GateHandler::GetSceneConnector>& callback) {
    return Send(Gate::GateHandler::GetSceneConnector{region}, callback);
}

inline SendHandle SendGetFightServerConnector(int numberID,
                                              const ReplyTo<Gate::GateHandler::GetGameConnector>& callback) {
    // The request carries the id as decimal text: 1234 goes out as "1234".
    return Send(Gate::GateHandler::GetGameConnector{std::to_string(numberID)}, callback);
}

}  // namespace ZQ::PomeloMsgSender
