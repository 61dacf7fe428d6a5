/*
 * Keeps one client per connection type in a single static Connections, and routes each operation
 * to it. ConnectServer makes the client on first use and gives it the server lists known by then;
 * the other calls only look it up and do nothing, or report Disconneted, when there is none.
 * SendMsg finds the route, which decides the connection, writes the body and passes a shared
 * PomeloMsg to the client. Clear destroys the clients, so a pointer from GetPomeloClient must not
 * be kept across it.
 */
#include "net/pomelo_statue_mgr.h"

#include <map>

#include "base/log.h"
#include "base/zq_logger.h"
#include "net/battle_pomelo_client.h"
#include "net/message.h"
#include "net/message_mapper.h"
#include "net/msg_recver.h"
#include "net/net_host.h"
#include "net/pomelo_msg.h"
#include "net/registry.h"
#include "net/scene_pomelo_client.h"

namespace ZQ {
namespace {

struct Connections {
    std::map<PomeloClientType, std::unique_ptr<CustomPomeloClient>> byType;
    std::vector<ServerAddress> versionServers, gateServers;
};

Connections& All() {
    static Connections connections;
    return connections;
}

// VersionServer has no class here and gives null, which makes ConnectServer return false.
CustomPomeloClient* GeneratePomeloClient(PomeloClientType type) {
    std::unique_ptr<CustomPomeloClient> client;
    if (type == PomeloClientType::FightServer) client = std::make_unique<BattlePomeloClient>();
    if (type == PomeloClientType::SceneServer) client = std::make_unique<ScenePomeloClient>();
    if (!client) return nullptr;
    if (type == PomeloClientType::SceneServer) client->SetVersionConfig(All().versionServers);  // the other asks none
    client->SetGateConfig(All().gateServers);
    // The map owns the client from here on; the caller gets a plain pointer.
    return (All().byType[type] = std::move(client)).get();
}

}  // namespace

bool PomeloStatueMgr::ConnectServer(PomeloClientType type, std::function<void(const PomeloResult&)> callback) {
    CustomPomeloClient* client = GetPomeloClient(type);
    if (!client) client = GeneratePomeloClient(type);
    return client && client->Connect(std::move(callback));
}

void PomeloStatueMgr::Disconnect(PomeloClientType type, const std::string& reason) {
    if (CustomPomeloClient* client = GetPomeloClient(type)) client->Disconnect(reason);
}

void PomeloStatueMgr::DisconnectAll(const std::string& reason) {
    for (const auto& [type, client] : All().byType) client->Disconnect(reason);
}

SendHandle PomeloStatueMgr::SendMsg(std::string_view name, const void* message,
                                    std::function<void(const void* reply)> callback) {
    // Made before anything can fail, so that the handle returned has a message behind it even when
    // nothing is sent.
    const auto msg = std::make_shared<PomeloMsg>();
    const auto drop = [&] {
        msg->Lose();
        return SendHandle(msg, false);
    };
    const Route* route = FindRoute(name);
    if (!route) {
        EngineLog("message is not registered: ", name);
        return drop();
    }
    // Taken from the route's name, not from the caller. For example, a scene route without flags
    // is dropped while that connection is down, one with Resend goes on to the client, and a fight
    // route is not held up by the scene's state.
    const PomeloClientType type = route->connection();
    if (type == PomeloClientType::SceneServer && !IsServerConnected() &&
        !(route->flags & (Protocol::Resend | Protocol::WhileDown)))
        return drop();
    CustomPomeloClient* client = GetPomeloClient(type);
    if (!client) {
        ZQLogger::LogError(LogModule::Pomelo, "pomelo client is null with type ", EnumName(type));
        return drop();
    }
    msg->route = route;
    msg->body = WriteRequest(*route, message);
    msg->callback = std::move(callback);
    // Copied at the time of sending, so the message stays tied to this account if the player
    // changes later.
    msg->numberID = NetHost::instance->player().numberID;
    // A client that turns the message down leads to the same end as an unknown route: the message
    // is lost and the handle says so.
    return client->SendMsg(msg) ? SendHandle(msg, true) : drop();
}

CustomPomeloClient* PomeloStatueMgr::GetPomeloClient(PomeloClientType type) {
    const auto found = All().byType.find(type);
    return found == All().byType.end() ? nullptr : found->second.get();
}

PomeloClientState PomeloStatueMgr::GetPomeloCliemtState(PomeloClientType type) {
    const CustomPomeloClient* client = GetPomeloClient(type);
    // A connection that was never made counts as disconnected, so callers need not ask for the
    // client first.
    return client ? client->state() : PomeloClientState::Disconneted;
}

void PomeloStatueMgr::SetClientState(PomeloClientType type, PomeloClientState state) {
    if (CustomPomeloClient* client = GetPomeloClient(type)) client->SetPomeloClientState(state);
}

bool PomeloStatueMgr::IsServerConnected() {
    return GetPomeloCliemtState(PomeloClientType::SceneServer) == PomeloClientState::Connected;
}

void PomeloStatueMgr::SetVersionServer(std::vector<ServerAddress> servers) {
    All().versionServers = std::move(servers);
}

void PomeloStatueMgr::SetGateServer(std::vector<ServerAddress> servers) {
    All().gateServers = std::move(servers);
    // Clients take their own list when they are made, so the existing ones have to be told.
    for (const auto& [type, client] : All().byType) client->SetGateConfig(All().gateServers);
}

void PomeloStatueMgr::ClearConnectorIP() {
    for (const auto& [type, client] : All().byType) client->ClearConnectorIP();
}

void PomeloStatueMgr::Clear() {
    // Destroys the clients and forgets both server lists. The queue is cleared after them, so that
    // it also loses what they add while they go.
    All() = {};
    if (PomeloMsgRecver::instance) PomeloMsgRecver::instance->Clear();
}

}  // namespace ZQ
