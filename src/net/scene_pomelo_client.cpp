/*
 * Finds out where the connection goes next, in two lookups: the version server names the gates,
 * and a gate names the connector. Each lookup either ends the attempt with DoConnectResult or, in
 * its reply, starts the next connection. A request that is lost goes to the handler from
 * FailWhenLost, so that the attempt does not hang.
 */
#include "net/scene_pomelo_client.h"

#include "base/file_helper.h"
#include "base/json.h"
#include "base/setting.h"
#include "data/constant.h"
#include "net/gate_file.h"
#include "net/net_host.h"
#include "net/network_helper.h"

namespace ZQ {

void ScenePomeloClient::GetGateIP() {
    PomeloMsgSender::SendGetGateServer(Constant::REGION, NetHost::instance->client().country, Constant::APP_VERSION(),
                                       [this](const Gates& reply) {
                                           // A refusal ends the attempt before anything is stored,
                                           // so the gates known so far stay in use.
                                           if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code))
                                               return DoConnectResult({reply.code, reply.errorMsg});
                                           WriteGateServetToLocal(reply);
                                           std::vector<ServerAddress> gates;
                                           for (const Gates::Server& server : reply.servers)
                                               gates.push_back({server.host, server.port});
                                           // A reply without a server list still names one gate in
                                           // its own host and port, so the list handed on has at
                                           // least one entry.
                                           if (gates.empty()) gates.push_back({reply.host, reply.port});
                                           PomeloStatueMgr::SetGateServer(std::move(gates));
                                           // The version server has done its part; its connection
                                           // is closed before the same client turns to a gate.
                                           Disconnect("AutoDisconnect Version Server");
                                           ConnectGateServer();
                                       })
        .OnLost(FailWhenLost());
}

void ScenePomeloClient::GetConnectorIP() {
    using Connector = Protocol::ServerResponseInterFace::Gate::GateHandler::GetSceneConnector;
    PomeloMsgSender::SendGetSceneServerConnector(Constant::REGION, [this](const Connector& reply) {
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) return DoConnectResult({reply.code, reply.errorMsg});
        ConnectConnectorWithIP({reply.host, reply.port});
    }).OnLost(FailWhenLost());
}

void ScenePomeloClient::WriteGateServetToLocal(const Gates& gates) {
    // Without a host there is nothing worth keeping, and a file from an earlier run stays as it
    // is.
    if (gates.host.empty() || !Setting("server").empty()) return;  // the next start may be without that setting
    GateFile file{gates.host, gates.port, LocalNow(), NetHost::instance->client().country};
    for (const Gates::Server& server : gates.servers) file.servers.push_back({server.host, server.port});
    FileHelper::WriteFile(ToJson(file), FileHelper::GetPath(Constant::GATE_FILE_NAME));
}

}  // namespace ZQ
