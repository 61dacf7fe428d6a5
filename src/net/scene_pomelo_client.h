#pragma once
#include "net/custom_pomelo_client.h"
#include "net/messages/look_up.h"

namespace ZQ {

// The connection for everything outside battles. It also finds the gates, for itself and the fight connection.
class ScenePomeloClient final : public CustomPomeloClient {
public:
    ScenePomeloClient() : CustomPomeloClient(PomeloClientType::SceneServer) {}

private:
    using Gates = Protocol::ServerResponseInterFace::Version::VersionHandler::GetGateServer;

    void GetGateIP() override;
    void GetConnectorIP() override;
    void RegisterDisconnect() override { ReportClosing(); }

    static void WriteGateServetToLocal(const Gates& gates);
};

}  // namespace ZQ
